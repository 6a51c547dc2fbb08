/*
 * Draws a banner and lays two empty press areas over it, one for `onPress` and one in the corner
 * for `onDismiss`; the underlined text and the cross beneath them are only pictures of a link and
 * a button. The window's width picks the label and the pair of components with which
 * `TokenisedText` draws it. The banner holds no state of its own, so after a dismissal it stays
 * until the caller stops rendering it.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type ReactNode, useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable';
import { TokenisedText } from '../TokenisedText';
import { Typography } from '../Typography/Typography';

export type GlobalBannerProps = {
  /**
   * Not read here: `GlobalBannerDisplay` uses it as a key, so that another banner mounts afresh.
   */
  id?: string;
  /**
   * Drawn in capitals; an empty string draws no badge.
   */
  badge?: string;
  /** Bold parts stand between "**". */
  primaryLabel: string;
  /** Replaces `primaryLabel` on wide windows. */
  desktopLabel?: string;
  /**
   * When given, the button's text runs on in the same paragraph; otherwise that text stands alone.
   */
  secondaryLabel?: string;
  /**
   * Also the accessible name of the press area. When it is empty, the primary label takes that
   * place without its marks: "Banner **one**" becomes "Banner one".
   */
  buttonText: string;
  onPress: () => void;
  onDismiss: () => void;
  /** Called again for every new function: keep it stable. */
  onViewed?: () => void;
};

type TextProps = { children?: ReactNode };

/**
 * These functions read `styles`, which is defined further down, only when they draw; by then the
 * module has loaded. Standing outside the component, they also stay the same from one drawing to
 * the next.
 */
const narrowLabel = {
  container: ({ children }: TextProps) => (
    <Typography useVariant="bodySMRegular" style={styles.narrowLabel}>
      {children}
    </Typography>
  ),
  bold: ({ children }: TextProps) => (
    <Typography useVariant="bodySMBold" style={styles.narrowLabel}>
      {children}
    </Typography>
  ),
};

/**
 * The wide message is a row that wraps, so its pieces need `flexShrink` to break a long text
 * inside the row instead of running out of it.
 */
const wideLabel = {
  container: ({ children }: TextProps) => (
    <Typography useVariant="subHeadingRegular" style={styles.wideLabel}>
      {children}
    </Typography>
  ),
  bold: ({ children }: TextProps) => (
    <Typography useVariant="subHeadingSemiBold" style={styles.wideLabel}>
      {children}
    </Typography>
  ),
};

export function GlobalBanner({
  badge,
  primaryLabel,
  desktopLabel,
  secondaryLabel,
  buttonText,
  onPress,
  onDismiss,
  onViewed,
}: GlobalBannerProps) {
  // The padding moves the content below the status bar while the background still reaches the
  // window's top edge. The dismiss area is positioned absolutely and ignores that padding, so it
  // takes the same `top` itself.
  const { top } = useSafeAreaInsets();
  // A width of 767 is still narrow, 768 is wide. The hook redraws the banner when the window
  // changes, so turning a device can swap the label.
  const isWide = useWindowDimensions().width > 767;

  // Runs after mounting, so a banner that waits unrendered counts no view.
  useEffect(() => {
    onViewed?.();
  }, [onViewed]);

  return (
    <View style={[styles.banner, { paddingTop: top }]} testID={GlobalBanner.testIds.ROOT}>
      <View style={styles.row}>
        <View style={styles.content}>
          {badge ? (
            <View style={styles.badge}>
              <Typography
                useVariant="labelSMSemiBold"
                style={styles.badgeText}
                testID={GlobalBanner.testIds.BADGE}
              >
                {badge.toUpperCase()}
              </Typography>
            </View>
          ) : null}
          <View
            style={isWide && styles.wideMessage}
            testID={GlobalBanner.testIds.PRIMARY_LABEL_CONTAINER}
          >
            <TokenisedText
              value={isWide ? desktopLabel || primaryLabel : primaryLabel}
              components={isWide ? wideLabel : narrowLabel}
            />
          </View>
          {secondaryLabel ? (
            <Typography
              useVariant="bodySMSemiBold"
              style={styles.secondaryLabel}
              testID={GlobalBanner.testIds.SECONDARY_LABEL}
            >
              {secondaryLabel}{' '}
              <Typography useVariant="bodyMedium" style={styles.link}>
                {buttonText}
              </Typography>
            </Typography>
          ) : (
            <Typography useVariant="bodyMedium" style={styles.link}>
              {buttonText}
            </Typography>
          )}
        </View>
        <View style={styles.cross}>
          <Icon name="cross" size={16} color={palette.tessal.tokenColorLightBlue} />
        </View>
      </View>
      <Pressable
        style={styles.actionArea}
        onPress={() => onPress()}
        role="link"
        accessibilityLabel={buttonText || primaryLabel?.replaceAll('**', '')}
        accessibilityHint={buttonText}
        testID={GlobalBanner.testIds.ACTION_BUTTON}
      />
      <Pressable
        style={[styles.dismissArea, { top }]}
        onPress={() => onDismiss()}
        role="button"
        accessibilityLabel="Dismiss"
        accessibilityHint="Dismiss banner"
        testID={GlobalBanner.testIds.DISMISS_BUTTON}
      />
    </View>
  );
}

GlobalBanner.testIds = createTestIds('kernwell-global-banner', {
  BADGE: 'badge',
  PRIMARY_LABEL_CONTAINER: 'primary-label-container',
  SECONDARY_LABEL: 'secondary-label',
  ACTION_BUTTON: 'action-button',
  DISMISS_BUTTON: 'dismiss-button',
});

/**
 * Both areas can share one level because they don't overlap: the first ends `spacing(10)` from the
 * right edge, the second is `spacing(7)` wide. A press on the strip between them triggers neither.
 */
const ABOVE_CONTENT = 999;

/**
 * `GlobalBannerDisplay` lays a shield over the corner of `dismissArea`; its size is written there
 * separately, so keep the two in step.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  banner: { backgroundColor: tessal.tokenColorNavyBlue },
  row: { flexDirection: 'row', gap: spacing(2), padding: spacing(2) },
  content: { flex: 1, gap: spacing(0.5) },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing(1),
    borderRadius: 45,
    backgroundColor: tessal.tokenColorPrimaryRed,
  },
  badgeText: { fontSize: 10, color: tessal.tokenColorPrimaryWhite },
  narrowLabel: { fontSize: 14, lineHeight: 24, color: tessal.tokenColorPrimaryWhite },
  wideLabel: { flexShrink: 1, color: tessal.tokenColorPrimaryWhite },
  wideMessage: { flexDirection: 'row', flexWrap: 'wrap' },
  secondaryLabel: {
    lineHeight: 20,
    color: tessal.tokenColorPrimaryWhite,
  },
  link: {
    fontSize: 14,
    lineHeight: undefined,
    color: tessal.tokenColorPrimaryWhite,
    textDecorationLine: 'underline',
    textDecorationColor: tessal.tokenColorPrimaryWhite,
  },
  cross: { height: spacing(3), justifyContent: 'center' },
  actionArea: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: spacing(10),
    zIndex: ABOVE_CONTENT,
  },
  dismissArea: {
    position: 'absolute',
    right: 0,
    width: spacing(7),
    height: spacing(7),
    zIndex: ABOVE_CONTENT,
  },
}));
