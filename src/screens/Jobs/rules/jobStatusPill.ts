/*
 * Picks the variant and label of a job's status pill from its lead status, progress, closed flag
 * and source. A status that fits none of the checks yields undefined, so callers must cope with
 * having no pill.
 */
import type { StatusPillV2 } from '@bwk/kit';
import type { ComponentProps } from 'react';
import { AcceptedStatus, type Lead, LeadSource, LeadStatus } from '@/schemas';
import { JOB_CLOSED, JOBS_BOARD_ACCEPTED } from '../texts';
import { isJobAccepted, isJobDeclined } from './leadStatus';

type StatusPill = Required<Pick<ComponentProps<typeof StatusPillV2>, 'variant' | 'label'>>;

export interface JobStatus {
  status?: Lead['status'];
  acceptedStatus?: Lead['acceptedStatus'];
  jobClosed: boolean;
  jobSource?: Lead['source'];
}

const PROGRESS_PILLS: Record<AcceptedStatus, StatusPill> = {
  [AcceptedStatus.Interested]: { variant: 'default', label: 'Interested' },
  [AcceptedStatus.Quoted]: { variant: 'default', label: 'Quoted' },
  [AcceptedStatus.Booked]: { variant: 'default', label: 'Booked' },
  [AcceptedStatus.Completed]: { variant: 'success', label: 'Completed' },
  [AcceptedStatus.Lost]: { variant: 'neutral', label: 'Lost' },
};

/** How a job stands, in a word or two; the first rule that fits decides. */
export function getJobStatusPill(job: JobStatus): StatusPill | undefined {
  // A missing progress counts as Interested, so an accepted job without one still gets a pill.
  const { status, acceptedStatus = AcceptedStatus.Interested, jobClosed, jobSource } = job;

  if (status === LeadStatus.Offered) {
    return jobClosed
      ? { variant: 'neutral', label: JOB_CLOSED.STATUS }
      : { variant: 'primary', label: 'New' };
  }
  // Has to come before the accepted check, which matches as well: a Jobs Board lead that is
  // Accepted and Quoted shows the contact details label, while a TentativelyAccepted one falls
  // through to "Quoted".
  if (jobSource === LeadSource.JobsBoard && status === LeadStatus.Accepted) {
    return { variant: 'default', label: JOBS_BOARD_ACCEPTED.STATUS };
  }
  if (isJobDeclined(status)) return { variant: 'neutral', label: 'Not for me' };
  if (isJobAccepted(status)) return PROGRESS_PILLS[acceptedStatus];
}
