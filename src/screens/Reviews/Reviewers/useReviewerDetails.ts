import { reviewDocument, useFirestoreDocument } from '@/services/firestore';
import { useUserContext } from '@/session';
import { convertReviewToReviewer } from '../rules/reviewers';

/** The writer of one review, live. */
export function useReviewerDetails(reviewId?: string) {
  const { companyId } = useUserContext();
  const [review, isLoading] = useFirestoreDocument({
    ...reviewDocument(companyId, reviewId),
    enabled: companyId !== undefined && Boolean(reviewId),
  });

  return {
    reviewer: review && convertReviewToReviewer(review),
    // A review that doesn't exist gives neither data nor an error.
    reviewerDataError: !isLoading && !review,
  };
}
