/*
 * Shows a page that promotes adverts in printed directories and offers two ways to get in touch: a
 * phone call and a form for a call back. The handlers sit outside the component; they log the
 * press and then hand over to the phone or an external link. The screen's width picks the layout:
 * on a phone a button that calls, stacked buttons and bands after the cards, on wider screens the
 * number as text beside the form's button.
 */
import { BulletList, type BulletSegment, Button, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useMobileMediaQuery } from '@bwk/style';
import type { PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  AspectRatioImage,
  ContactType,
  formatPhoneNumber,
  handlePhoneContact,
  openExternalLink,
  SectionBand,
  useLogShown,
} from '@/components';
import { DIRECTORIES_CALLBACK_FORM_URL, TEL_CROSS_SALES } from '@/config';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';

const bold = (value: string): BulletSegment => ({ value, typographyVariant: 'bodyBold' });

/**
 * The outer list holds the bullets, the inner ones the segments of a line. The spaces between
 * segments are part of the bold values: without those in ' over 55 million ', the words 'deliver'
 * and 'directories' would run into the number.
 */
const TRACK_RECORD: BulletSegment[][] = [
  [
    { value: "We've been delivering directories to people's houses for" },
    bold(' more than 20 years'),
  ],
  [
    { value: 'Every year, we deliver' },
    bold(' over 55 million '),
    { value: 'directories to the majority of UK households' },
  ],
  [{ value: 'Households receive directories' }, bold(' multiple times per year')],
];

/**
 * ROOT, which the page uses too, isn't listed here: createTestIds supplies it.
 */
const testIds = createTestIds('advertise-directory', {
  CALL_US_BUTTON: 'call-us-button',
  CALL_US_TEXT: 'call-us-text',
  REQUEST_CALLBACK_BUTTON: 'request-callback-button',
});

function callSales() {
  // Logged before the call is tried, so the event counts presses, whatever comes of them.
  logEvent(EVENT_TYPE.DIRECTORIES_CALL_US);
  void handlePhoneContact(ContactType.call, TEL_CROSS_SALES);
}

function bookCallBack() {
  logEvent(EVENT_TYPE.DIRECTORIES_REQUEST_CALLBACK);
  // void marks the result as unused on purpose: the press handler returns without waiting for the
  // link.
  void openExternalLink(DIRECTORIES_CALLBACK_FORM_URL);
}

export function AdvertiseInADirectory() {
  const isPhone = useMobileMediaQuery();
  // The inset becomes padding of the content, not of the scroll view, so it scrolls along and the
  // end of the page can be moved clear of the screen's edge.
  const { bottom } = useSafeAreaInsets();
  // False on wider screens, which React renders as nothing. One element serves all three places.
  const separator = isPhone && <SectionBand />;

  useLogShown('advertise_directory_viewed');

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.column, { paddingBottom: bottom }]}
      testID={testIds.ROOT}
    >
      <View style={styles.card}>
        <Section title="Advertise in a directory">
          <Typography>
            Our Brindlewick directories can help you to grow your business by putting your trade in
            front of a whole new audience in the areas you want to work.
          </Typography>
        </Section>
        <View style={isPhone ? styles.buttons : styles.contactRow}>
          {isPhone ? (
            <Button
              label="Call us"
              variant="secondary"
              block
              onPress={callSales}
              testID={testIds.CALL_US_BUTTON}
            />
          ) : (
            <Typography testID={testIds.CALL_US_TEXT}>
              {'Call us on '}
              <Strong>{` ${formatPhoneNumber(TEL_CROSS_SALES)}`}</Strong>
              {'  or  '}
            </Typography>
          )}
          <Button
            label="Book a call back"
            variant="tertiary"
            block={isPhone}
            onPress={bookCallBack}
            testID={testIds.REQUEST_CALLBACK_BUTTON}
          />
        </View>
      </View>
      {separator}
      <View style={styles.card}>
        <Section title="Get more leads">
          <Typography>
            Did you know the average trade in a Brindlewick directory receives around 47% of their
            calls from their directory ads?
          </Typography>
          <Typography>
            Our directories are delivered in every season of the year, helping you to keep a steady
            stream of work all year round.
          </Typography>
        </Section>
        <Section title="Beat the competition">
          <Typography>
            We have a limited number of the same trade category in each directory, which means
            <Strong> you'll be competing with much fewer other trades per job</Strong>, than with
            your online membership.
          </Typography>
        </Section>
        <Section title="20 years of success">
          <BulletList list={TRACK_RECORD} />
        </Section>
      </View>
      {separator}
      <View style={styles.card}>
        <Section title="Premium boxes">
          <Typography>
            To get you even more leads, we've introduced a limited number of premium boxes in our
            directories.
          </Typography>
          <Typography>
            We put you at the top of the list for your trade category, giving you a
            <Strong> prime spot in the directory. </Strong>
            We also add your logo and make your ad larger - to help your ad stand out from the
            competition.
          </Typography>
        </Section>
        <View style={styles.banner}>
          <AspectRatioImage
            source={require('@/assets/images/directories/directories-banner.png')}
            aspectRatio={327 / 154}
            resizeMode="contain"
            accessible
            role="img"
            accessibilityLabel="Want your business to stand out?"
          />
        </View>
      </View>
      {separator}
    </ScrollView>
  );
}

/**
 * A const can't be read before its line has run, but the page above uses this one only when it
 * renders, after the whole module has loaded. The same holds for Strong and styles.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <Typography use="subHeader">{title}</Typography>
    {children}
  </View>
);

/**
 * JSX drops a line break between text and a tag, so the space next to bold words often sits inside
 * Strong. Without it, 'which means' and 'you'll' would touch.
 */
const Strong = ({ children }: PropsWithChildren) => (
  <Typography use="bodySemiBold">{children}</Typography>
);

/**
 * The column fills a window up to 800 wide and is centred beyond that: at 1000 it leaves 100 on
 * both sides. The banner does the same within its card, with 500 as its limit.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  page: { backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center' },
  card: { gap: spacing(3), padding: spacing(3) },
  section: { gap: spacing(1.5) },
  buttons: { gap: spacing(1.5) },
  contactRow: { flexDirection: 'row', alignItems: 'center' },
  banner: { width: '100%', maxWidth: 500, alignSelf: 'center' },
}));
