import { AcceptedStatus, type Lead, LeadStatus } from '@/schemas';

type Status = Lead['status'];

export const isJobOffered = (status: Status) => status === LeadStatus.Offered;

export const isJobAccepted = (status: Status) =>
  status === LeadStatus.Accepted || status === LeadStatus.TentativelyAccepted;

export const isJobDeclined = (status: Status) =>
  status === LeadStatus.Declined || status === LeadStatus.TentativelyDeclined;

type Progress = Pick<Lead, 'status' | 'acceptedStatus'>;

/** Completed and lost are final, so they count only once the server has confirmed the acceptance. */
export const isJobCompleted = ({ status, acceptedStatus }: Progress) =>
  status === LeadStatus.Accepted && acceptedStatus === AcceptedStatus.Completed;

const isJobLost = ({ status, acceptedStatus }: Progress) =>
  status === LeadStatus.Accepted && acceptedStatus === AcceptedStatus.Lost;

type Offer = Pick<Lead, 'status' | 'closed'>;

export const isJobAwaitingAnswer = ({ status, closed }: Offer) => isJobOffered(status) && !closed;

/** The homeowner needs no more quotes, and the member never answered. */
export const isJobClosedUnanswered = ({ status, closed }: Offer) =>
  isJobOffered(status) && !!closed;

/** Steps that a member can't take back, and so is asked to confirm. */
export const isFinalProgress = (acceptedStatus: AcceptedStatus) =>
  acceptedStatus === AcceptedStatus.Completed || acceptedStatus === AcceptedStatus.Lost;

/** Members who chat may say where a job stands before they have accepted it. */
export function canChangeProgress(job: Progress, isChatUser: boolean) {
  if (isJobCompleted(job) || isJobLost(job) || isJobDeclined(job.status)) return false;
  return isJobAccepted(job.status) || isChatUser;
}
