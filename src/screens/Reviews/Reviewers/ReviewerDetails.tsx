import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  ContactType,
  ErrorScreen,
  handlePhoneContact,
  Loader,
  Separator,
  sendEmail,
  showToast,
} from '@/components';
import type { ScreenRoute } from '@/config';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { ReviewMenu } from '../Report/ReviewMenu';
import { useReviewsListItemMenu } from '../Report/useReviewsListItemMenu';
import { ReviewItem } from '../ReviewItem/ReviewItem';
import { useReviewerDetails } from './useReviewerDetails';

const testIds = createTestIds('reviewer-details-screen', {
  PHONE: 'phone-button',
  EMAIL: 'email-button',
});

function call(phone?: string) {
  if (!phone) return showToast({ type: 'error', text1: 'Not a valid phone number' });
  logEvent(EVENT_TYPE.REVIEWS_REVIEWER_PHONE);
  handlePhoneContact(ContactType.call, phone);
}

function write(email?: string) {
  if (!email) return showToast({ type: 'error', text1: 'Not a valid email' });
  logEvent(EVENT_TYPE.REVIEWS_REVIEWER_EMAIL);
  sendEmail({ to: email });
}

export function ReviewerDetails() {
  const { reviewId } = useRoute<ScreenRoute<'Reviewer Details'>>().params;
  const { reviewer, reviewerDataError } = useReviewerDetails(reviewId);
  const { handleMenuPress, ...menu } = useReviewsListItemMenu();
  const isWide = useDesktopMediaQuery();
  const { bottom } = useSafeAreaInsets();

  if (reviewerDataError) {
    return (
      <ErrorScreen
        title="Reviewer could not be loaded"
        message="Please try again later"
        style={styles.error}
      />
    );
  }
  if (!reviewer) return <Loader />;

  const { firstName, lastName, mobileNumber, phoneNumber, email, postcode, reviews } = reviewer;
  const name = `${firstName} ${lastName}`.trim();
  const phone = mobileNumber || phoneNumber;

  return (
    <>
      <ScrollView
        style={styles.screen}
        contentContainerStyle={[isWide && styles.wideContent, { paddingBottom: bottom }]}
        testID={testIds.ROOT}
      >
        {name !== '' && (
          <Typography use="subHeader" isCentred style={styles.name}>
            {name}
          </Typography>
        )}
        <Typography use="bodySMSemiBold" style={[styles.section, styles.aboveDetails]}>
          Customer details
        </Typography>
        <View style={[styles.details, isWide && styles.wideDetails]}>
          <Detail label="Phone" value={phone} onPress={call} testID={testIds.PHONE} />
          <Separator />
          <Detail label="Email" value={email} onPress={write} testID={testIds.EMAIL} />
          <Separator />
          <Detail label="Postcode" value={postcode} />
        </View>
        <Typography use="bodySMSemiBold" style={[styles.section, isWide && styles.aboveDetails]}>
          Reviews
        </Typography>
        {reviews.map(review => (
          <ReviewItem key={review.id} review={review} onMenuPress={handleMenuPress} />
        ))}
      </ScrollView>
      <ReviewMenu {...menu} />
    </>
  );
}

interface DetailProps {
  label: string;
  value?: string;
  onPress?: (value?: string) => void;
  testID?: string;
}

function Detail({ label, value, onPress, testID }: DetailProps) {
  const lines = (
    <>
      <Typography use="labelRegular" style={styles.label}>
        {label}
      </Typography>
      <Typography use="bodySemiBold" style={[styles.value, onPress && styles.link]}>
        {value}
      </Typography>
    </>
  );

  if (!onPress) return <View style={styles.detail}>{lines}</View>;
  return (
    <Pressable role="button" onPress={() => onPress(value)} style={styles.detail} testID={testID}>
      {lines}
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  error: { backgroundColor: tessal.tokenColorPrimaryWhite },
  screen: { backgroundColor: tessal.tokenColorLightBlue },
  wideContent: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  name: { marginHorizontal: spacing(3), marginTop: spacing(3) },
  section: {
    marginHorizontal: spacing(3),
    marginTop: spacing(3),
    color: tessal.tokenColorBlueGrey,
  },
  aboveDetails: { marginBottom: spacing(1) },
  details: {
    paddingHorizontal: spacing(3),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  wideDetails: { borderWidth: 1, borderRadius: spacing(1.5) },
  detail: { paddingVertical: spacing(1.5) },
  label: { color: tessal.tokenColorBlueGrey },
  value: { minHeight: spacing(3) },
  link: { color: tessal.tokenColorSystemLinkBlue },
}));
