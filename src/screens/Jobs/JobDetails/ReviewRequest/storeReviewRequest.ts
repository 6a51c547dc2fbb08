import { millisecondsInDay } from 'date-fns/constants';
import {
  deleteField,
  FirestoreCollection,
  generateId,
  reviewRequestDocument,
  serverTimestamp,
  setConfirmed,
} from '@/services/firestore';
import { memberStore } from '@/services/sessionEnd';

interface RequestFields {
  fullName: string;
  email?: string | null;
  phone?: string | null;
  jobId?: string | null;
  categoryId?: number | null;
  uniqueName?: string | null;
}

/**
 * Requests whose write hasn't succeeded. Their answer may have been lost, so a retry must be the same
 * document. Kept here because the row or screen that sent it may be gone by then.
 */
const unconfirmed = memberStore(new Map<string, { fields: RequestFields; since: number }>());

/** The member may correct or complete the details before they try again. */
const isSameCustomer = (one: RequestFields, other: RequestFields) =>
  (one.jobId ?? '') === (other.jobId ?? '') &&
  (!!one.jobId ||
    (!!one.email && one.email === other.email) ||
    (!!one.phone && one.phone === other.phone));

function findAttempt(fields: RequestFields) {
  for (const [id, attempt] of unconfirmed) {
    // A retry a day later is a new request: the first may have had its reminder by then.
    const isRecent = Date.now() - attempt.since < millisecondsInDay;
    if (isRecent && isSameCustomer(attempt.fields, fields)) return { id, ...attempt };
  }
}

/** The back end asks the customer once for each stored request. */
export async function storeReviewRequest(companyId: number | undefined, fields: RequestFields) {
  const earlier = findAttempt(fields);
  const id = earlier?.id ?? generateId(FirestoreCollection.ReviewRequests);
  unconfirmed.set(id, { fields, since: earlier?.since ?? Date.now() });
  // A detail that the member has removed since the first attempt must not stay stored.
  const cleared = Object.keys(earlier?.fields ?? {}).map(name => [name, deleteField()]);
  await setConfirmed({
    ...reviewRequestDocument(companyId, id),
    document: {
      ...Object.fromEntries(cleared),
      ...fields,
      id,
      sent: false,
      dateCreated: serverTimestamp(),
    },
  });
  unconfirmed.delete(id);
}
