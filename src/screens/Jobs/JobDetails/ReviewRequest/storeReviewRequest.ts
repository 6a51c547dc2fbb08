import { millisecondsInDay } from 'date-fns/constants';
import {
  FirestoreCollection,
  generateId,
  type PathDescriptor,
  serverTimestamp,
  setDoc,
} from '@/services/firestore';
import { onSessionEnd } from '@/services/sessionEnd';

interface RequestFields {
  fullName: string;
  email?: string | null;
  phone?: string | null;
  jobId?: string | null;
  categoryId?: number | null;
  uniqueName?: string | null;
}

/**
 * Requests whose write hasn't succeeded. One that ran out of time may still arrive, so its retry must
 * be the same document. Kept here because the row or screen that sent it may be gone by then.
 */
const unconfirmed = new Map<string, { id: string; since: number }>();
onSessionEnd(() => unconfirmed.clear());

function idFor(key: string) {
  const earlier = unconfirmed.get(key);
  // A day later it is a new request: the first may have had its reminder by then.
  if (earlier && Date.now() - earlier.since < millisecondsInDay) return earlier.id;
  const id = generateId(FirestoreCollection.ReviewRequests);
  unconfirmed.set(key, { id, since: Date.now() });
  return id;
}

export const reviewRequestPath = (companyId: number | undefined, id: string): PathDescriptor => ({
  collection: FirestoreCollection.Companies,
  doc: companyId?.toString(),
  sub: { collection: FirestoreCollection.ReviewRequests, doc: id },
});

/** The back end asks the customer once for each stored request. */
export async function storeReviewRequest(companyId: number | undefined, fields: RequestFields) {
  const key = JSON.stringify([fields.fullName, fields.email, fields.phone, fields.jobId]);
  const id = idFor(key);
  await setDoc({
    ...reviewRequestPath(companyId, id),
    document: { ...fields, id, sent: false, dateCreated: serverTimestamp() },
  });
  unconfirmed.delete(key);
}
