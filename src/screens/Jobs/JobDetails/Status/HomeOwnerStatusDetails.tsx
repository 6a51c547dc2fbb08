/*
 * Shows a dated line that says whether the member accepted or declined the job. The label comes
 * from the status, and without a label or a response date nothing is drawn.
 */
import type { Lead } from '@/schemas';
import { getFirstName } from '../../rules/getFirstName';
import { isJobAccepted, isJobDeclined } from '../../rules/leadStatus';
import { JobDetailsTimestampedEvent } from './JobDetailsTimestampedEvent';

/** What became of the member's answer. */
export function HomeOwnerStatusDetails({ job }: { job: Lead }) {
  const label = describeAnswer(job);
  if (!label || !job.dateResponded) return null;
  return <JobDetailsTimestampedEvent timestamp={job.dateResponded} label={label} />;
}

/**
 * Other statuses fall through to undefined, which hides the line.
 */
function describeAnswer({ status, consumerName }: Lead) {
  if (isJobAccepted(status)) {
    const homeowner = getFirstName(consumerName) || 'the homeowner';
    return `You accepted the job. We've let ${homeowner} know that you'll be in touch soon`;
  }
  if (isJobDeclined(status)) {
    return 'You declined this job. We will help the homeowner find another tradesperson for their job';
  }
}
