/*
 * Shows the description form as a screen of its own, or a notice on iPhones too old for its
 * editor. The layout puts the form's pieces on a scrolling page and ties that page to the editor's
 * position, so that it can scroll clear of the keyboard. The strength indicator is built once and
 * placed by width: among the instructions on wider screens, and on phones in a band that slides in
 * from the top while the editor has the focus.
 */
import { Button, TextStrengthBox, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  useDesktopMediaQuery,
  useMobileMediaQuery,
  useMobileSmallScreenMediaQuery,
} from '@bwk/style';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ErrorScreen, FormPage, openExternalLink, WorkInProgressIllustration } from '@/components';
import { config, IS_IOS } from '@/config';
import { systemVersion } from '@/services/device';
import { DescriptionForm, type DescriptionLayoutProps, testIds } from './DescriptionForm';
import { getTextStrength } from './textRules';
import { IDEAL_CHARACTER_LENGTH, PROFILE_DESCRIPTION_DETAILS, TEXT_STRENGTH_PROMPT } from './texts';
import { useScrollAboveKeyboard } from './useScrollAboveKeyboard';

/**
 * Used twice: as the space to keep free when scrolling, and as the distance by which the hidden
 * band is moved up.
 */
const BAND_HEIGHT = 60;

/** The editor's page doesn't run in the web view of these iPhones. */
function isOlderThanIOS137() {
  // An unknown version counts as new enough.
  if (!IS_IOS || !systemVersion) return false;
  // Parts are compared as numbers, so "13.10" is newer than "13.7", and "12.5.1" is too old by its
  // major part alone. A missing or unreadable part becomes NaN, for which each comparison is
  // false: a bare "13" passes as supported.
  const [major = Number.NaN, minor = Number.NaN] = `${systemVersion}`.split('.').map(Number);
  return major < 13 || (major === 13 && minor < 7);
}

/**
 * On an old iPhone the form isn't mounted at all, so its profile isn't requested either.
 */
export const ProfileDescription = () =>
  isOlderThanIOS137() ? <ProfileDescriptionDisabled /> : <DescriptionForm layout={ScreenLayout} />;

function ScreenLayout({
  editor,
  lastSaved,
  saveButton,
  textLength,
  isFocused,
}: DescriptionLayoutProps) {
  const isPhone = useMobileMediaQuery();
  const isDesktop = useDesktopMediaQuery();
  // The two belong together: the ref must go to the scrolling page, and the handler to the view
  // directly around the editor, whose place it reports.
  const [page, onEditorLayout] = useScrollAboveKeyboard(BAND_HEIGHT);
  const strength = <TextStrengthHeader textLength={textLength} />;

  // The floating band comes after the page in order to be drawn over it. It stays mounted without
  // focus, as it could not slide out otherwise.
  return (
    <View style={styles.screen}>
      <FormPage
        ref={page}
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.content, isDesktop && styles.desktopContent]}
        testID={testIds.ROOT}
      >
        <View style={styles.instructions} testID={testIds.INSTRUCTION_SECTION}>
          <Typography use="subHeader">{PROFILE_DESCRIPTION_DETAILS.HEADER}</Typography>
          <Typography use="bodySmall">{PROFILE_DESCRIPTION_DETAILS.DESCRIPTION}</Typography>
          {!isPhone && strength}
        </View>
        {lastSaved}
        <View onLayout={onEditorLayout}>{editor}</View>
        {saveButton}
      </FormPage>
      {isPhone && (
        <Animated.View style={[styles.floating, isFocused && styles.floatingShown]}>
          {strength}
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Shared by both places, so it carries its own padding and background; in the floating band the
 * page scrolls beneath it.
 */
function TextStrengthHeader({ textLength }: { textLength: number }) {
  const isSmallPhone = useMobileSmallScreenMediaQuery();

  return (
    <View style={[styles.band, isSmallPhone && styles.narrowBand]} testID="strength-indicator">
      <TextStrengthBox
        textStrength={getTextStrength(textLength, IDEAL_CHARACTER_LENGTH)}
        emptyPrompt={TEXT_STRENGTH_PROMPT.EMPTY}
        weakestPrompt={TEXT_STRENGTH_PROMPT.WEAKEST}
        weakPrompt={TEXT_STRENGTH_PROMPT.WEAK}
        strongPrompt={TEXT_STRENGTH_PROMPT.STRONG}
        maximumPrompt={TEXT_STRENGTH_PROMPT.MAXIMUM}
      />
    </View>
  );
}

const ProfileDescriptionDisabled = () => (
  <ErrorScreen
    ImageUri={WorkInProgressIllustration}
    style={styles.disabled}
    testID="profile-description-disabled"
  >
    <Typography use="subHeader" isCentred>
      Profile description does not support your device yet
    </Typography>
    <Typography use="bodySmall" isCentred>
      Use our web app, or upgrade to iOS 13.7 or later
    </Typography>
    <Button
      label="View on web"
      onPress={() => openExternalLink(`${config.webAppUrl}/profile/description`)}
    />
  </ErrorScreen>
);

/**
 * `screen` clips the band once it has moved above the top edge. The transition properties are
 * Reanimated's, which is why the band is an `Animated.View`. It ignores touches, so the page below
 * still gets them.
 */
const styles = createTessalStyles(({ palette: { tessal, system }, spacing }) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: tessal.tokenColorPrimaryWhite },
  content: {
    width: '100%',
    maxWidth: spacing(100),
    alignSelf: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(3),
    paddingTop: spacing(2),
    paddingBottom: spacing(6),
  },
  desktopContent: { paddingTop: spacing(10) },
  instructions: { gap: spacing(1), marginBottom: spacing(1) },
  floating: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // With a large font the band is higher than `BAND_HEIGHT`, and would stay partly in view.
    opacity: 0,
    pointerEvents: 'none',
    transform: [{ translateY: -BAND_HEIGHT }],
    transitionProperty: ['transform', 'opacity'],
    transitionDuration: 250,
  },
  floatingShown: { opacity: 1, transform: [{ translateY: 0 }] },
  band: {
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(2),
    borderBottomWidth: 1,
    borderColor: system.tokenLegacyColorBorderDisabled,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  narrowBand: { paddingHorizontal: spacing(2), paddingVertical: spacing(1.5) },
  disabled: {
    gap: spacing(2),
    paddingHorizontal: spacing(2.5),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));
