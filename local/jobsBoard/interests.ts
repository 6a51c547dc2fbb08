import { randomUUID } from 'node:crypto';
import { shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import type { Fields, FirestoreStore } from '../firestore/store';

export type Payment = 'credit' | 'per lead';

const MOST_INTERESTS = 3;

export const changeBoard = (store: FirestoreStore, path: string, fields: Fields) =>
  store.write(PROJECTS.jobsBoard, path, { ...fields, dateUpdated: new Date() }, { merge: true });

export function addCredits(store: FirestoreStore, companyId: number, count: number) {
  const path = `trades/${companyId}`;
  const before = Number(store.read(PROJECTS.jobsBoard, path)?.leadsRemaining ?? 0);
  changeBoard(store, path, { leadsRemaining: before + count });
}

const leadsOf = (store: FirestoreStore, companyId: number) =>
  store.list(PROJECTS.jobsBoard, `trades/${companyId}/leads`);

const hasLead = (store: FirestoreStore, companyId: number, jobId: string) =>
  leadsOf(store, companyId).some(({ fields }) => fields.jobId === jobId);

const expiryOf = ({ expiryDate }: Fields) => Number(expiryDate ?? Number.MAX_SAFE_INTEGER);

/** The credit that expires first, of those that haven't expired. */
const nextCredit = (store: FirestoreStore, companyId: number) =>
  leadsOf(store, companyId)
    .filter(({ fields }) => fields.status === 'Open' && expiryOf(fields) > Date.now())
    .sort((a, b) => expiryOf(a.fields) - expiryOf(b.fields))[0];

/** Stores the trade's interest in the job, or gives the reason why it can't be had. */
export function expressInterest(
  store: FirestoreStore,
  companyId: number,
  jobId: string,
  payment: Payment,
): string | undefined {
  // The answer to an earlier request may have been lost: asking again costs nothing.
  if (hasLead(store, companyId, jobId)) return undefined;

  const job = store.read(PROJECTS.jobsBoard, `jobs/${jobId}`) ?? {};
  const offeredTo = (job.t ?? []) as string[];
  const interests = Number(job.interestedTradesCount ?? 0);
  if (job.closedByHomeowner) return 'job-closed-by-homeowner';
  if (expiryOf(job) <= Date.now()) return 'job-expired';
  const isOffered = job.active && offeredTo.includes(shortIdOf(companyId));
  if (!isOffered || interests >= MOST_INTERESTS) return 'job-not-available';

  const credit = payment === 'credit' ? nextCredit(store, companyId) : undefined;
  const id = credit?.id ?? randomUUID();
  changeBoard(store, `trades/${companyId}/leads/${id}`, {
    id,
    jobId,
    status: 'Pending',
    dateCreated: new Date(),
    ...(payment === 'credit'
      ? { source: credit?.fields.source ?? 'Subscription' }
      : { source: 'Billed', price: job.price ?? null }),
  });
  if (payment === 'credit') addCredits(store, companyId, -1);

  // A full job is offered only to the trades that wait for its homeowner's answer.
  const isFull = interests + 1 === MOST_INTERESTS;
  changeBoard(store, `jobs/${jobId}`, {
    interestedTradesCount: interests + 1,
    t: offeredTo.filter(shortId => !isFull || hasLead(store, Number.parseInt(shortId, 36), jobId)),
  });
  return undefined;
}
