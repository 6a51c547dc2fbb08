import { useState } from 'react';
import type { Review } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';

/** One menu for all review cards of a screen; `ReviewMenu` draws it. */
export function useReviewsListItemMenu() {
  const [lastPressedReview, setLastPressedReview] = useState<Review>();
  const [shown, setShown] = useState<'sheet' | 'report'>();

  function handleMenuPress(review: Review) {
    logEvent(EVENT_TYPE.REVIEWS_OPEN_MENU, { review_id: review.id });
    setLastPressedReview(review);
    setShown('sheet');
  }

  function handleReportReview() {
    logEvent(EVENT_TYPE.REVIEWS_REPORT_CLICKED, { review_id: lastPressedReview?.id });
    setShown('report');
  }

  function handleCancel() {
    logEvent(EVENT_TYPE.REVIEWS_CLOSE_MENU);
    setShown(undefined);
  }

  return {
    lastPressedReview,
    isBottomSheetVisible: shown === 'sheet',
    isReportReviewVisible: shown === 'report',
    handleMenuPress,
    handleReportReview,
    handleCancel,
    handleReportReviewClose: () => setShown(undefined),
  };
}
