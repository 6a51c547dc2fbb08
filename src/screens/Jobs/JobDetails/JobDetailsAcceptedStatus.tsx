/*
 * Groups the contact details, quote and review sections of an accepted job. The contact details
 * give way when the job is a chat job and the chat screen is registered; the other two sections
 * then stay.
 */
import { createTestIds } from '@bwk/style';
import { CHANNEL_SCREEN } from '@/config';
import { useHasScreen } from '@/navigation';
import type { Lead } from '@/schemas';
import { isJobAccepted } from '../rules/leadStatus';
import { getIsChatJob } from '../rules/leadTags';
import { HomeOwnerContactDetails } from './Contact/HomeOwnerContactDetails';
import { JobDetailsCreateQuote } from './JobDetailsCreateQuote';
import { JobRequestReview } from './ReviewRequest/JobRequestReview';

/** What a member can do for the homeowner of an accepted job. */
export function JobDetailsAcceptedStatus({ job }: { job: Lead }) {
  // Computed before the early return below, so that the hook runs on every render whatever the
  // status.
  const isInChat = useHasScreen(CHANNEL_SCREEN) && getIsChatJob(job);
  if (!isJobAccepted(job.status)) return null;

  return (
    <>
      {!isInChat && <HomeOwnerContactDetails job={job} />}
      <JobDetailsCreateQuote job={job} />
      <JobRequestReview job={job} testID={JobDetailsAcceptedStatus.testIds.REQUEST_REVIEW} />
    </>
  );
}

JobDetailsAcceptedStatus.testIds = createTestIds('job-details-accepted-status', {
  REQUEST_REVIEW: 'request-review',
});
