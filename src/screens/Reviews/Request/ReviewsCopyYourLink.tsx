import { Button, Skeleton } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { TextInput, View } from 'react-native';
import { copyTextToClipboard } from '@/components';
import { captureException, EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { reviewLink } from '../rules/requests';
import { Section } from './Section';

const REVIEWS_COPY_LINK_HEADER = { WEB: 'Copy your review link', NATIVE: 'Copy your link' };
const REVIEWS_COPY_LINK_SUBHEADER =
  'Copy and paste this link in your emails or messages to your customers';

const TEST_IDS = createTestIds('reviews-copy-your-link', { SKELETON: 'skeleton' });
const fieldTestIds = createTestIds('text-input-with-button', {
  INPUT: 'text-input',
  BUTTON: 'button',
});

function copy(link: string) {
  logEvent(EVENT_TYPE.COPY_REVIEW_LINK);
  copyTextToClipboard(link, { snackbarMessage: 'Link copied to clipboard' }).catch(
    captureException,
  );
}

export function ReviewsCopyYourLink({ isWide = false }: { isWide?: boolean }) {
  const { company } = useCompanyContext();

  if (!company) {
    return (
      <Section
        title={isWide ? undefined : REVIEWS_COPY_LINK_HEADER.NATIVE}
        isWide={isWide}
        testID={TEST_IDS.ROOT}
      >
        <View style={styles.skeleton} testID={TEST_IDS.SKELETON}>
          <Skeleton width={350} height={48} innerStyle={styles.bar} />
          <Skeleton width={350} height={56} innerStyle={styles.bar} />
        </View>
      </Section>
    );
  }

  const link = reviewLink(company.tradeId);
  return (
    <Section
      title={isWide ? REVIEWS_COPY_LINK_HEADER.WEB : REVIEWS_COPY_LINK_HEADER.NATIVE}
      description={REVIEWS_COPY_LINK_SUBHEADER}
      isWide={isWide}
      testID={TEST_IDS.ROOT}
    >
      <TextInputWithButton text={link} onButtonPress={() => copy(link)} />
    </Section>
  );
}

const TextInputWithButton = (props: { text: string; onButtonPress: () => void }) => (
  <View style={styles.field} testID={fieldTestIds.ROOT}>
    {/* Not read-only, as Android would then let nobody select the text. Typing is discarded. */}
    <TextInput
      aria-label="Your review link"
      value={props.text}
      selectTextOnFocus
      showSoftInputOnFocus={false}
      style={styles.input}
      testID={fieldTestIds.INPUT}
    />
    <Button
      label="Copy"
      variant="secondary"
      size="small"
      onPress={props.onButtonPress}
      testID={fieldTestIds.BUTTON}
    />
  </View>
);

const styles = createTessalStyles(({ palette: { tessal, system }, spacing }) => ({
  skeleton: { gap: spacing(1) },
  bar: { maxWidth: '100%' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    padding: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(0.5),
    borderColor: system.tokenLegacyColorBorderDefault,
  },
  input: {
    flex: 1,
    minWidth: 0,
    padding: spacing(1),
    fontFamily: 'openSans_regular',
    color: tessal.tokenColorDarkGrey,
  },
}));
