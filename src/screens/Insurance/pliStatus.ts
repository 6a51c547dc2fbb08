import { DocStatusType } from '@bwk/kit';
import { startOfDay } from 'date-fns/startOfDay';
import { type PLI, PliStatus } from '@/schemas';

/** A policy still holds on the day of its expiry. */
const hasInsuranceExpired = ({ policyExpiryDate }: PLI, now: Date): boolean =>
  !policyExpiryDate || policyExpiryDate < startOfDay(now);

/** What the member is told about the insurance. A review outranks the member's own answers. */
export function getPliStatus(pli: PLI | undefined, now: Date): DocStatusType {
  if (pli?.status === PliStatus.UploadRejected) return DocStatusType.UPLOAD_REJECTED;
  if (pli?.status === PliStatus.AwaitingUploadReview) return DocStatusType.PENDING_REVIEW;
  if (pli?.active === undefined) return DocStatusType.UNKNOWN;
  if (!pli.active) return DocStatusType.NO_ACTIVE_POLICY;
  return hasInsuranceExpired(pli, now) ? DocStatusType.EXPIRED : DocStatusType.ACTIVE;
}
