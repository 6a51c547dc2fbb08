/*
 * Decides from lead statuses which tab a job belongs to and whether it is lost.
 */
import type { JBJobSummary, JBLeadSummary } from '@/api';
import { JBLeadStatus } from '@/schemas';

/**
 * Overlaps with `UNAVAILABLE`: a declined or unanswered lead stays in the awaiting tab, whereas
 * `HomeownerClosed` doesn't hold a job there.
 */
const AWAITING = new Set<string>([
  JBLeadStatus.Pending,
  JBLeadStatus.HomeownerAccepted,
  JBLeadStatus.HomeownerDeclined,
  JBLeadStatus.HomeownerDidNotRespond,
]);

const UNAVAILABLE = new Set<string | undefined>([
  JBLeadStatus.HomeownerDeclined,
  JBLeadStatus.HomeownerDidNotRespond,
  JBLeadStatus.HomeownerClosed,
]);

export const isUnavailable = (status?: string) => UNAVAILABLE.has(status);

/** Shares the jobs out between the two tabs. Of a job's leads the last one counts. */
export function splitJobs(all: JBJobSummary[], leads: JBLeadSummary[]) {
  // Filtering comes first, so a later lead with another status doesn't displace an awaiting one.
  const awaitingJobsStatuses = new Map(
    leads.filter(({ status }) => AWAITING.has(status)).map(({ jobId, status }) => [jobId, status]),
  );
  return {
    jobs: all.filter(({ id }) => !awaitingJobsStatuses.has(id)),
    jobsAwaitingResponse: all.filter(({ id }) => awaitingJobsStatuses.has(id)),
    awaitingJobsStatuses,
  };
}
