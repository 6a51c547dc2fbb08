/*
 * Plays the directory's part in the life of a lead. One listener on the store sees each change of
 * a lead and starts up to three things: a delayed final answer, a closing date written at once,
 * and a delayed recount of the company's unread leads. The delayed steps read the store again when
 * they run, because the lead or company may have changed or gone by then.
 */
import { randomUUID } from 'node:crypto';
import { PROJECTS } from '../addresses';
import { greetOnAcceptance } from '../chat/leadChannels';
import type { Change, Fields } from '../firestore/store';
import type { Local } from '../local';
import { createTimers } from './createTimers';

const ANSWER_MS = 1500;
const COUNT_MS = 50;

const FINAL_STATUS: Record<string, string> = {
  TENTATIVELY_ACCEPTED: 'ACCEPTED',
  TENTATIVELY_DECLINED: 'DECLINED',
};

const LEAD_PATH = /^companies\/([^/]+)\/leads\/[^/]+$/;

/**
 * A lead stops counting as soon as it is answered, closed or viewed.
 */
const isUnread = ({ status, closed, viewed }: Fields) => status === 'OFFERED' && !closed && !viewed;

/** What a homeowner gave as contact details, made up from the name where the lead has none. */
export function contactDetailsOf({ consumerName, consumerDetails }: Fields) {
  const name = String(consumerName ?? 'homeowner');
  const mailbox =
    name
      .toLowerCase()
      .match(/[a-z]+/g)
      ?.join('.') ?? 'homeowner';
  // A small hash keeps the number the same for the same name. "Al" goes from 7 to (7 * 31 + 65) %
  // 1000 = 282, then to (282 * 31 + 108) % 1000 = 850, which gives 07700900850.
  const digits = [...name].reduce((sum, char) => (sum * 31 + char.charCodeAt(0)) % 1000, 7);
  return {
    email: `${mailbox}@homeowners.example`,
    phone: `07700900${String(digits).padStart(3, '0')}`,
    ...(consumerDetails as object | undefined),
  };
}

/** Makes the members' tentative answers final and keeps the count of unread leads. */
export function watchLeads({ chat, store }: Local) {
  const timers = createTimers();
  // Companies whose recount is already scheduled.
  const counting = new Set<string>();

  function finishAnswer(path: string, companyId: string) {
    const lead = store.read(PROJECTS.main, path);
    // Undefined unless the answer is still tentative, so an answer that was withdrawn or already
    // made final is left alone.
    const status = FINAL_STATUS[String(lead?.status)];
    if (!lead || !status) return;
    const changes: Fields = { status, dateUpdated: new Date() };
    if (status === 'ACCEPTED') {
      // An id that the lead already has is kept.
      changes.correlationId = lead.correlationId ?? randomUUID();
      changes.consumerDetails = contactDetailsOf(lead);
      // The greeting gets the lead with its final values, since the store does not hold them yet.
      greetOnAcceptance(chat, companyId, { ...lead, ...changes });
    }
    store.write(PROJECTS.main, path, changes, { merge: true });
  }

  function countUnread(companyId: string) {
    // Comes before the early return below, or a company without a document could never be counted
    // again.
    counting.delete(companyId);
    const path = `companies/${companyId}`;
    if (!store.read(PROJECTS.main, path)) return;
    const leads = store.list(PROJECTS.main, `${path}/leads`);
    const unread = leads.filter(({ fields }) => isUnread(fields)).length;
    const leadCounters = { unread, dateUnreadRecalculated: new Date() };
    store.write(PROJECTS.main, path, { leadCounters }, { merge: true });
  }

  const stop = store.onChange(({ project, path, before, after }: Change) => {
    const companyId = LEAD_PATH.exec(path)?.[1];
    if (project !== PROJECTS.main || !companyId) return;

    // Only a change of status starts the timer, not other edits of a lead whose answer is
    // tentative.
    if (after && FINAL_STATUS[String(after.status)] && after.status !== before?.status) {
      timers.later(ANSWER_MS, path, () => finishAnswer(path, companyId));
    }
    if (after?.closed && !before?.closed && !after.dateClosed) {
      store.write(PROJECTS.main, path, { dateClosed: new Date() }, { merge: true });
    }
    // Leads often change many at a time: one count serves them all.
    const isCountChanged =
      Boolean(before && isUnread(before)) !== Boolean(after && isUnread(after));
    if (isCountChanged && !counting.has(companyId)) {
      counting.add(companyId);
      timers.later(COUNT_MS, path, () => countUnread(companyId));
    }
  });
  return () => {
    // Ends the listening first, so that no new timer starts after the others are cleared.
    stop();
    timers.clear();
  };
}
