/*
 * Waits for review replies that become pending and marks them as published five seconds later, for
 * companies of seeded accounts only. The listener filters the changes and the timer does the
 * writing. Its own write leaves the status other than pending, so it starts no further round.
 */
import { PROJECTS } from '../addresses';
import type { Local } from '../local';
import { createTimers } from './createTimers';

const PATH = /^companies\/([^/]+)\/reviews\/[^/]+$/;
const PUBLISHED_AFTER_MS = 5000;

/** Publishes the seeded members' replies. Those of members made for a test stay pending. */
export function watchReviewReplies({ accounts, store }: Local) {
  const timers = createTimers();
  const stop = store.onChange(({ project, path, after }) => {
    const [, companyId] = PATH.exec(path) ?? [];
    if (project !== PROJECTS.main || !companyId || after?.tradeReplyStatus !== 'PENDING') return;
    // The path gives the company's id as text, so the account's id is turned into text too.
    if (!accounts.seeded().some(account => `${account.companyId}` === companyId)) return;
    timers.later(PUBLISHED_AFTER_MS, path, () => {
      // The reply may have been withdrawn or published during the delay.
      if (store.read(project, path)?.tradeReplyStatus !== 'PENDING') return;
      store.write(project, path, { tradeReplyStatus: 'PUBLISHED' }, { merge: true });
    });
  });
  return () => {
    stop();
    timers.clear();
  };
}
