/*
 * Draws a dated line for a job that closed unanswered, and nothing for other jobs.
 */
import type { Lead } from '@/schemas';
import { isJobClosedUnanswered } from '../../rules/leadStatus';
import { JOB_CLOSED } from '../../texts';
import { JobDetailsTimestampedEvent } from './JobDetailsTimestampedEvent';

export const JobDetailsClosedStatus = ({ job }: { job: Lead }) =>
  isJobClosedUnanswered(job) ? (
    <JobDetailsTimestampedEvent timestamp={job.dateClosed} label={JOB_CLOSED.STATUS} />
  ) : null;
