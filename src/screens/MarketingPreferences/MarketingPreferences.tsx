/*
 * Lets a member choose the channels for marketing from Brindlewick and from its partners. The
 * outer component holds the scroll view and the retry counter; the inner one calls the hook and
 * picks the timed-out screen, the error screen, the loader or the form. A toggle travels up from a
 * card with its channel, gains its group in the inner component and goes to the hook, whose new
 * data comes back down. There is no save button, as the hook writes changes by itself.
 */
import { ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  ErrorIllustration,
  ErrorScreen,
  InlineLink,
  Loader,
  SectionBand,
  sendEmail,
  showFailureToast,
  WorkInProgressIllustration,
} from '@/components';
import {
  HOOK_STATE,
  IS_WEB,
  OFFERS_AND_DISCOUNTS_SCREEN,
  PRIVACY_EMAIL,
  PRIVACY_NOTICE_URL,
} from '@/config';
import type { MarketingChannels } from '@/schemas';
import { openInBrowser } from '@/services/device';
import { type Channel, useMarketingPreferences } from './useMarketingPreferences';

/**
 * Sets the order of the rows in both cards. The channel is also the field read from the data, so a
 * misspelt one fails to compile, but a channel left out simply gets no row.
 */
const preferenceOptions: { channel: Channel; label: string }[] = [
  { channel: 'email', label: 'Email' },
  { channel: 'sms', label: 'SMS' },
  { channel: 'phone', label: 'Phone Calls' },
  { channel: 'post', label: 'Post' },
];

/**
 * TOGGLE is shared by all eight switches, four in each of the two cards, so a test has to tell
 * them apart by accessibility label or position.
 */
const testIds = createTestIds('marketing-preferences', {
  TOGGLE: 'toggle',
  PARTNER_LINK: 'partner-link',
  PRIVACY_NOTICE_LINK: 'privacy-notice-link',
  ERROR: 'error-screen',
  TIMED_OUT: 'timed-out-screen',
  EMAIL_LINK: 'email-link',
});

/**
 * The key sits on the inner component, so the scroll view stays mounted through a retry. A press
 * takes the count from 0 to 1, and two presses before the next render still make one retry.
 */
export function MarketingPreferences() {
  // A new key starts both the listener and the request afresh: either may have failed.
  const [attempt, setAttempt] = useState(0);

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      testID={testIds.ROOT}
    >
      <Preferences key={attempt} onRefresh={() => setAttempt(attempt + 1)} />
    </ScrollView>
  );
}

/**
 * The hook has to be called here, below the key: called in the parent, its state would survive a
 * retry.
 */
function Preferences({ onRefresh }: { onRefresh: () => void }) {
  const navigation = useNavigation();
  const { data, hookState, togglePreference } = useMarketingPreferences();

  // Not a final state: the hook keeps listening, and a copy that arrives late replaces this screen
  // with the form.
  if (hookState === HOOK_STATE.TIMED_OUT) return <TimedOut />;
  // The one state that offers a refresh, which discards this component together with its failed
  // request.
  if (hookState === HOOK_STATE.DATA_ERROR) {
    return (
      <ErrorScreen
        ImageUri={ErrorIllustration}
        title={'Oops something\nwent wrong'}
        handleRefresh={onRefresh}
        testID={testIds.ERROR}
      />
    );
  }
  // Covers the time before the first fresh copy. Below this line the data is there, so the cards
  // need no checks of their own.
  if (!data) return <Loader />;

  return (
    <>
      <View style={styles.block}>
        <Typography use="subHeader">Marketing preferences</Typography>
        <Typography>
          Stay up to date with the latest offers we think might benefit you and your business.
        </Typography>
      </View>
      <ChannelsCard
        title="Marketing from Brindlewick"
        channels={data.fromBrindlewick}
        onToggle={channel => togglePreference(channel, 'fromBrindlewick')}
      >
        <Typography use="bodySmall">Choose how you'd like to hear from us.</Typography>
      </ChannelsCard>
      <ChannelsCard
        title="Marketing from partners"
        channels={data.fromThirdParty}
        onToggle={channel => togglePreference(channel, 'fromThirdParty')}
      >
        <Typography use="bodySmall">
          Choose how you'd like to hear from our carefully selected{' '}
          <InlineLink
            onPress={() => navigation.navigate(OFFERS_AND_DISCOUNTS_SCREEN)}
            testID={testIds.PARTNER_LINK}
          >
            partners.
          </InlineLink>
        </Typography>
      </ChannelsCard>
      <View style={[styles.block, !IS_WEB && styles.notice]}>
        <Typography use="labelMedium">Important to know</Typography>
        <Typography use="bodySmall">
          You will continue to receive service communications regarding your membership.
        </Typography>
        <Typography use="bodySmall">
          We collect data to help improve our services for members. Find out how in our{' '}
          <InlineLink
            onPress={() => openInBrowser(PRIVACY_NOTICE_URL).catch(showFailureToast)}
            testID={testIds.PRIVACY_NOTICE_LINK}
          >
            Privacy Notice.
          </InlineLink>
        </Typography>
      </View>
    </>
  );
}

interface ChannelsCardProps {
  /**
   * Also the first half of each switch's accessibility label, as in "Marketing from partners:
   * SMS", because the same four labels appear in both cards.
   */
  title: string;
  /** The line under the title. */
  children: ReactNode;
  /**
   * A channel without a value shows as switched off.
   */
  channels: MarketingChannels;
  /**
   * Gets the channel alone; the card doesn't know which group it shows, and the parent adds that.
   */
  onToggle: (channel: Channel) => void;
}

/**
 * The divider is a top border on each row but the first, so four rows get three lines. The band
 * that sets a card apart is left out on the web.
 */
const ChannelsCard = ({ title, children, channels, onToggle }: ChannelsCardProps) => (
  <>
    {!IS_WEB && <SectionBand />}
    <View style={[styles.block, styles.card]}>
      <Typography use="header" useVariant="title">
        {title}
      </Typography>
      {children}
      <View>
        {preferenceOptions.map(({ channel, label }, index) => (
          <View key={channel} style={[styles.row, index > 0 && styles.divided]}>
            <Typography>{label}</Typography>
            <ToggleSwitch
              isChecked={!!channels[channel]}
              onToggle={() => onToggle(channel)}
              accessibilityLabel={`${title}: ${label}`}
              testID={testIds.TOGGLE}
            />
          </View>
        ))}
      </View>
    </View>
  </>
);

/**
 * Passes no refresh handler, and gives the member other ways to opt out while the preferences
 * can't be shown.
 */
const TimedOut = () => (
  <ErrorScreen
    ImageUri={WorkInProgressIllustration}
    title="We're currently working on this section"
    style={styles.timedOut}
    testID={testIds.TIMED_OUT}
  >
    <View style={styles.optOut}>
      <Typography isMuted isCentred>
        To opt out of marketing communications please email us at{' '}
        <InlineLink onPress={() => sendEmail({ to: PRIVACY_EMAIL })} testID={testIds.EMAIL_LINK}>
          {PRIVACY_EMAIL}
        </InlineLink>
      </Typography>
      <Typography isMuted isCentred>
        You can also unsubscribe directly through the link provided in emails from Brindlewick
      </Typography>
    </View>
  </ErrorScreen>
);

/**
 * The content grows to fill the page, so that on a phone the coloured notice can stretch down to
 * the bottom edge; on the web the column stops at a width of 800.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { backgroundColor: tessal.tokenColorPrimaryWhite },
  content: { flexGrow: 1, width: '100%', maxWidth: IS_WEB ? 800 : undefined, alignSelf: 'center' },
  block: { gap: spacing(1), padding: spacing(3) },
  card: { paddingBottom: spacing(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing(1.75),
  },
  divided: { borderTopWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  notice: { flexGrow: 1, paddingBottom: spacing(6), backgroundColor: tessal.tokenColorLightBlue },
  timedOut: { paddingTop: spacing(3), paddingBottom: spacing(6) },
  optOut: { gap: spacing(2), marginTop: spacing(2), marginHorizontal: spacing(3) },
}));
