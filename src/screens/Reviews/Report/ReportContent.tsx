import { Button, Icon, RadioButton, RadioGroup, TextArea, TextLink, Typography } from '@bwk/kit';
import { TapShield, useBackAction } from '@bwk/kit/overlay';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { NavBackIcon, openExternalLink, Spinner } from '@/components';
import { IS_WEB, REVIEWS_POLICY_URL } from '@/config';
import type { ReportType } from './useReportReviews';

interface Reason {
  label: string;
  value: ReportType;
}

const rightOfReplyOption: Reason = { label: "I'd like to reply to this review", value: 'Reply' };
const options: Reason[] = [
  { label: 'Harassment or Abuse', value: 'Harassment' },
  { label: 'This review is inappropriate', value: 'Inappropriate' },
  { label: "I don't know this person", value: 'UnknownPerson' },
  { label: 'I believe this review is fake', value: 'FakeReview' },
  rightOfReplyOption,
  { label: 'Other', value: 'Other' },
];

const testIds = createTestIds('review-report-content', { BUTTON: 'continue-submit-button' });
const headerTestIds = createTestIds('review-report-header', { BACK: 'back' });

interface ReportContentProps {
  isLoading: boolean;
  showOnlyRightOfReplyOption: boolean;
  comment: string;
  onCommentChange: (comment: string) => void;
  onSubmit: (type: ReportType) => void;
  onClose: () => void;
}

/** First the reason, then the comment or the reply. */
export function ReportContent({
  isLoading,
  showOnlyRightOfReplyOption,
  comment,
  onCommentChange,
  onSubmit,
  onClose,
}: ReportContentProps) {
  const [step, setStep] = useState<'first' | 'second'>('first');
  const [reason, setReason] = useState<Reason>();
  const confirmedReason = step === 'second' ? reason : undefined;
  // On the second page the back key leads to the first, in place of closing the dialog.
  useBackAction(step === 'second', isLoading ? onClose : () => setStep('first'));

  function choose(value: string) {
    setReason(options.find(option => option.value === value));
    onCommentChange('');
  }

  return (
    <View style={styles.form} testID={testIds.ROOT}>
      <ReviewReportHeader
        showBackButton={step === 'second'}
        onGoBackPress={() => setStep('first')}
        onClosePress={onClose}
      />
      {isLoading ? (
        <Spinner style={styles.spinner} />
      ) : (
        <>
          <ScrollView
            key={step}
            nestedScrollEnabled
            showsVerticalScrollIndicator={false}
            keyboardDismissMode="interactive"
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <Typography use="subHeader">Report this review</Typography>
            <Typography use="bodySmall">
              Help our Reviews team understand what's wrong with this review
            </Typography>
            {confirmedReason ? (
              <SecondStep
                reason={confirmedReason}
                comment={comment}
                onCommentChange={onCommentChange}
              />
            ) : (
              <RadioGroup
                accessibilityLabel="Report this review"
                options={showOnlyRightOfReplyOption ? [rightOfReplyOption] : options}
                value={reason?.value}
                onChange={choose}
              />
            )}
          </ScrollView>
          <View style={styles.footer}>
            <Button
              label={confirmedReason ? 'Submit' : 'Continue'}
              variant="secondary"
              size="small"
              block
              isDisabled={confirmedReason ? !comment : !reason}
              onPress={() =>
                confirmedReason ? onSubmit(confirmedReason.value) : setStep('second')
              }
              testID={testIds.BUTTON}
            />
            <View style={styles.policy}>
              <Typography use="labelRegular">{'Read our '}</Typography>
              <TextLink
                label="Reviews Policy"
                variant="small"
                hitSlop={8}
                onPress={() => openExternalLink(REVIEWS_POLICY_URL)}
              />
            </View>
          </View>
        </>
      )}
      {/* A double tap on "Continue" would press "Submit", which takes its place. */}
      <TapShield key={step} />
    </View>
  );
}

interface HeaderProps {
  showBackButton: boolean;
  onGoBackPress: () => void;
  onClosePress: () => void;
}

const ReviewReportHeader = ({ showBackButton, onGoBackPress, onClosePress }: HeaderProps) => (
  <View style={styles.header} testID={headerTestIds.ROOT}>
    <View style={styles.corner}>
      {showBackButton && (
        <NavBackIcon onPress={onGoBackPress} style={styles.back} testID={headerTestIds.BACK} />
      )}
    </View>
    <Typography use="pageHeader">Report</Typography>
    <Pressable
      role="button"
      aria-label="Close"
      hitSlop={12}
      onPress={onClosePress}
      style={styles.corner}
    >
      <Icon name="cross" size={24} />
    </Pressable>
  </View>
);

interface SecondStepProps {
  reason: Reason;
  comment: string;
  onCommentChange: (comment: string) => void;
}

function SecondStep({ reason, comment, onCommentChange }: SecondStepProps) {
  const isReply = reason === rightOfReplyOption;
  const label = isReply ? 'Your reply' : 'Additional comments';

  return (
    <>
      <RadioButton isChecked label={reason.label} />
      <Typography use="bodyRegular">{label}</Typography>
      <TextArea
        label={label}
        hideLabel
        hideFocusBorder
        multiline
        placeholder={isReply ? 'Add reply' : 'Add comments'}
        // The "Continue" that led here has lost the focus, being "Submit" now and disabled.
        autoFocus={IS_WEB && comment === ''}
        value={comment}
        onChangeText={onCommentChange}
        containerStyle={styles.comment}
        inputStyle={styles.commentInput}
      />
    </>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  form: { flexShrink: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(2),
  },
  corner: { width: 24, height: 24 },
  back: { marginLeft: 0 },
  spinner: { alignSelf: 'center', marginVertical: spacing(10) },
  content: { gap: spacing(1), paddingHorizontal: spacing(3) },
  comment: { height: 150 },
  commentInput: { height: '100%' },
  footer: { gap: spacing(1.5), paddingHorizontal: spacing(3), paddingVertical: spacing(2) },
  policy: { flexDirection: 'row', justifyContent: 'center' },
}));
