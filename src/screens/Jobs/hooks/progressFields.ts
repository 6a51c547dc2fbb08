import type { AcceptedStatus } from '@/schemas';
import { arrayUnion, serverTimestamp, timestampNow } from '@/services/firestore';

/** What a step in an accepted job's progress changes; it also moves the job to the top of the lists. */
export const progressFields = (acceptedStatus: AcceptedStatus) => ({
  acceptedStatus,
  // Firestore allows no server time inside a list.
  acceptStatusHistory: arrayUnion({ status: acceptedStatus, dateUpdated: timestampNow() }),
  acceptedStatusDateUpdated: serverTimestamp(),
  dateDisplayOrder: serverTimestamp(),
});
