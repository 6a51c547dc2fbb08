import type { AcceptedStatus } from '@/schemas';
import { arrayUnion, type StoredFields, serverTimestamp, timestampNow } from '@/services/firestore';
import { canChangeProgress } from '../rules/leadStatus';

/**
 * What a step in an accepted job's progress changes; it also moves the job to the top of the lists.
 * Nothing if the job has come that far already: an earlier attempt may have arrived after all.
 */
export function progressFields(acceptedStatus: AcceptedStatus, stored: StoredFields) {
  const held = { status: stored.status, acceptedStatus: stored.acceptedStatus };
  if (held.acceptedStatus === acceptedStatus) return undefined;
  if (!canChangeProgress(held, true)) throw new Error("The job's progress is final");
  return {
    acceptedStatus,
    // Firestore allows no server time inside a list.
    acceptStatusHistory: arrayUnion({ status: acceptedStatus, dateUpdated: timestampNow() }),
    acceptedStatusDateUpdated: serverTimestamp(),
    dateDisplayOrder: serverTimestamp(),
  };
}
