import { createTestIds } from '@bwk/style';
import { Separator } from '@/components';
import { Panel, PanelButton } from './Panel';
import { ReviewReport } from './ReviewReport';
import type { useReviewsListItemMenu } from './useReviewsListItemMenu';

type ReviewMenuProps = Omit<ReturnType<typeof useReviewsListItemMenu>, 'handleMenuPress'>;

/** What stands behind a review's menu icon. The report starts afresh at each opening. */
export function ReviewMenu({ lastPressedReview, ...menu }: ReviewMenuProps) {
  if (menu.isBottomSheetVisible) {
    return <BottomSheet onCancel={menu.handleCancel} onReport={menu.handleReportReview} />;
  }
  if (!menu.isReportReviewVisible || !lastPressedReview) return null;
  return <ReviewReport review={lastPressedReview} onClose={menu.handleReportReviewClose} />;
}

const testIds = createTestIds('review-bottom-sheet', {
  REPORT: 'report-review-button',
  CANCEL: 'cancel-button',
});

function BottomSheet({ onCancel, onReport }: { onCancel: () => void; onReport: () => void }) {
  return (
    <Panel
      label="Review options"
      maxWidth={500}
      onClose={onCancel}
      onBack={onCancel}
      testID={testIds.ROOT}
    >
      <PanelButton label="Report review" isLink onPress={onReport} testID={testIds.REPORT} />
      <Separator />
      <PanelButton label="Cancel" onPress={onCancel} testID={testIds.CANCEL} />
    </Panel>
  );
}
