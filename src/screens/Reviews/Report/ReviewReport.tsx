import { Icon, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds, palette, spacing } from '@bwk/style';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  CancelChangesModal,
  hideToast,
  type LeaveGuard,
  Separator,
  showToast,
  useSingleAction,
} from '@/components';
import type { Review } from '@/schemas';
import { Panel, PanelButton } from './Panel';
import { ReportContent } from './ReportContent';
import { type ReportType, useReportReviews } from './useReportReviews';

interface ReviewReportProps {
  review: Review;
  onClose: () => void;
}

const testIds = createTestIds('review-report', {
  SUCCESS: 'success-content',
  CLOSE: 'success-content-close-success-button',
});

export function ReviewReport({ review, onClose }: ReviewReportProps) {
  const { submitReport } = useReportReviews(review.id);
  const [submittedType, setSubmittedType] = useState<ReportType>();
  const [comment, setComment] = useState('');
  const leaveGuard = useRef<LeaveGuard>(null);
  const close = () => leaveGuard.current?.askBefore(onClose);
  const aboveSubmitButton = useSafeAreaInsets().bottom + spacing(12);

  const [submit, isLoading] = useSingleAction((type: ReportType) => {
    // The toast of a failed attempt would lie over the success of this one.
    hideToast();
    return submitReport(type, review.companyId, comment).then(
      () => setSubmittedType(type),
      () => {
        const subject = type === 'Reply' ? 'reply' : 'report';
        showToast({
          type: 'error',
          text1: `Unable to submit ${subject}, please try again`,
          bottomOffset: aboveSubmitButton,
        });
      },
    );
  });

  return (
    <>
      <Panel label="Report" maxWidth={600} isCentredOnTablets onBack={close} testID={testIds.ROOT}>
        {submittedType ? (
          <SuccessContent selectedOption={submittedType} onClose={onClose} />
        ) : (
          <ReportContent
            isLoading={isLoading}
            showOnlyRightOfReplyOption={review.processingReport}
            comment={comment}
            onCommentChange={setComment}
            onSubmit={submit}
            onClose={close}
          />
        )}
      </Panel>
      {/* Not in the panel, whose effects stop beneath another screen: the comment must stay guarded. */}
      <CancelChangesModal
        ref={leaveGuard}
        hasDataChanged={comment !== '' && !submittedType}
        isSaving={isLoading}
        parentScreenName="review_report"
      />
    </>
  );
}

const SuccessContent = (props: { selectedOption: ReportType; onClose: () => void }) => (
  <View testID={testIds.SUCCESS}>
    <View style={styles.success} role="alert">
      <Icon name="check-circle-fill" size={36} color={palette.tessal.tokenColorSystemGreen} />
      <Typography use="subHeader" isCentred>
        {props.selectedOption === 'Reply' ? 'Reply submitted' : 'Report submitted'}
      </Typography>
      <Typography use="bodySmall" isCentred>
        Our Reviews team will review your report in the next 72 hours
      </Typography>
    </View>
    <Separator />
    <PanelButton label="Close" onPress={props.onClose} testID={testIds.CLOSE} />
    <TapShield />
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  success: { alignItems: 'center', gap: spacing(1), padding: spacing(3) },
}));
