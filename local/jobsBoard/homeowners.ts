/*
 * Plays the homeowner's side of the jobs board. A watcher on the store notices when a seeded
 * member's lead becomes pending and sets a timer; when it fires, the job's number decides between
 * acceptance and refusal. Either outcome is written back to the same store, so the watcher sees
 * those writes too and must pass them over. The function that starts the watcher returns the one
 * that ends it.
 */
import { randomUUID } from 'node:crypto';
import { addDays } from 'date-fns';
import { shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import { createTimers } from '../backEnd/createTimers';
import { contactDetailsOf } from '../backEnd/leads';
import { greetOnAcceptance } from '../chat/leadChannels';
import type { Fields } from '../firestore/store';
import type { Local } from '../local';
import { addCredits, changeBoard } from './interests';

const ANSWER_MS = 10_000;
/**
 * Captures the company: "trades/7/leads/abc" gives 7. Any other path gives NaN further down, which
 * equals no company's id.
 */
const LEAD_PATH = /^trades\/(\d+)\/leads\/[^/]+$/;

type Services = Pick<Local, 'accounts' | 'chat' | 'store'>;

/** The job leaves the trade's board and becomes a lead among its other jobs. */
function accept({ chat, store }: Services, companyId: number, path: string, job: Fields) {
  const now = new Date();
  const { email, phone } = contactDetailsOf(job);
  const { title, description, postcode, consumerName, categoryId, additionalData } = job;
  const lead: Fields = {
    ...{ title, description, postcode, consumerName, categoryId, additionalData },
    jobId: job.id,
    companyId,
    preferredStart: job.preferredStart,
    consumerDetails: { email, phone },
    status: 'ACCEPTED',
    source: 'JOBS_BOARD',
    viewed: false,
    closed: false,
    correlationId: randomUUID(),
    dateCreated: job.dateCreated,
    dateOffered: job.dateCreated,
    dateResponded: now,
    dateDisplayOrder: now,
    dateUpdated: now,
  };
  // Fields that the job lacks are left out instead of being stored as undefined.
  const known = Object.fromEntries(Object.entries(lead).filter(([, value]) => value !== undefined));
  store.write(PROJECTS.main, `companies/${companyId}/leads/${job.id}`, known);
  greetOnAcceptance(chat, String(companyId), lead);

  // Only this trade loses the job from its board; the others it is offered to keep it.
  const t = (job.t as string[]).filter(shortId => shortId !== shortIdOf(companyId));
  changeBoard(store, `jobs/${job.id}`, { t });
  changeBoard(store, path, {
    status: 'Accepted',
    homeowner: { email, mobile: phone },
    dateLeadAccepted: now,
  });
}

/**
 * The refused lead stays as a record, and a trade that paid with a credit gets a fresh one.
 */
function decline({ store }: Services, companyId: number, path: string, lead: Fields) {
  changeBoard(store, path, { status: 'HomeownerDeclined' });
  // A billed lead used no credit, so there is none to give back.
  if (lead.source === 'Billed') return;
  const id = randomUUID();
  // The new credit keeps the expiry of the spent one, or gets 14 days if that had none.
  changeBoard(store, `trades/${companyId}/leads/${id}`, {
    id,
    status: 'Open',
    source: lead.source,
    dateCreated: new Date(),
    expiryDate: lead.expiryDate ?? addDays(new Date(), 14),
  });
  // The count is stored apart from the open leads, so both must change together.
  addCredits(store, companyId, 1);
}

/** Homeowners answer the seeded members. Other members are left to the tests that made them. */
export function watchInterests(local: Services) {
  const { accounts, store } = local;
  const timers = createTimers();

  function answer(companyId: number, path: string) {
    // Read afresh, since the lead or the job may have changed while the timer ran.
    const lead = store.read(PROJECTS.jobsBoard, path);
    const job = lead && store.read(PROJECTS.jobsBoard, `jobs/${lead.jobId}`);
    if (lead?.status !== 'Pending' || !job) return;
    // Job 3 or 6 is declined, job 1 or 2 accepted, so a test can choose the outcome by the id.
    if (Number(job.id) % 3 === 0) decline(local, companyId, path, lead);
    else accept(local, companyId, path, job);
  }

  const stop = store.onChange(({ project, path, before, after }) => {
    // A further write to a lead that is already pending does not count as new.
    const isNewInterest = after?.status === 'Pending' && before?.status !== 'Pending';
    if (project !== PROJECTS.jobsBoard || !isNewInterest) return;
    const companyId = Number(LEAD_PATH.exec(path)?.[1]);
    if (accounts.seeded().some(account => account.companyId === companyId)) {
      timers.later(ANSWER_MS, path, () => answer(companyId, path));
    }
  });
  return () => {
    // Stops listening before the timers are cleared, so no change can start another one.
    stop();
    timers.clear();
  };
}
