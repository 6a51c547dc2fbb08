/*
 * Draws the part of a job's page where the member can ask for a review. The hook owns the whole
 * action, so this component just passes on its press handler and busy flag; the outcome is
 * reported in toasts and not in this segment.
 */
import { Button } from '@bwk/kit';
import { createTestIds } from '@bwk/style';
import type { Lead } from '@/schemas';
import { JobDetailsSegment } from '../../parts/JobDetailsSegment';
import { useRequestJobReview } from './useRequestJobReview';

export function JobRequestReview({ job, testID }: { job: Lead; testID: string }) {
  const { requestReview, isRequesting } = useRequestJobReview(job);

  return (
    <JobDetailsSegment
      title="Request a review"
      description="We will ask for a review on your behalf"
      testID={testID}
    >
      <Button
        label="Request review"
        variant="secondary"
        size="small"
        block
        isLoading={isRequesting}
        onPress={requestReview}
        testID={JobRequestReview.testIds.REQUEST_REVIEW_BUTTON}
      />
    </JobDetailsSegment>
  );
}

JobRequestReview.testIds = createTestIds('job-request-review', {
  REQUEST_REVIEW_BUTTON: 'request-review-button',
});
