/*
 * Tests the path of an interest from the trade's request to the homeowner's answer, on a fresh
 * in-memory store for each board. Fake timers split a test in two: what is checked before they run
 * shows the pending state, what is checked after shows the answer.
 */
import { type Account, Accounts, shortIdOf } from '../accounts';
import { PROJECTS } from '../addresses';
import { Chat } from '../chat/chat';
import { type Fields, FirestoreStore } from '../firestore/store';
import { watchInterests } from './homeowners';
import { expressInterest } from './interests';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000);

/** Trade 7 is a seeded member with two credits, trade 8 a test's own. */
function boardWith(jobId: string, job: Fields = {}) {
  // The board starts with its watcher on, so an interest of trade 7 sets a timer by itself.
  const store = new FirestoreStore();
  const accounts = new Accounts();
  accounts.add({ email: 'seeded', companyId: 7, about: 'seeded' } as Account);
  const put = (path: string, fields: Fields) => store.write(PROJECTS.jobsBoard, path, fields);
  const t = [7, 8, 9].map(shortIdOf);
  put(`jobs/${jobId}`, { id: jobId, active: true, t, expiryDate: inDays(1), price: 18, ...job });
  put('trades/7', { leadsRemaining: 2 });
  // The credit listed first expires last, so a choice by list order instead of expiry would show.
  put('trades/7/leads/a-later', { status: 'Open', expiryDate: inDays(9) });
  put('trades/7/leads/b-sooner', { status: 'Open', expiryDate: inDays(2) });
  watchInterests({ accounts, chat: new Chat(), store });
  return {
    store,
    read: (path: string) => store.read(PROJECTS.jobsBoard, path),
    leadsOf: (id: number) =>
      store.list(PROJECTS.jobsBoard, `trades/${id}/leads`).map(({ fields }) => fields),
  };
}

// Must come before the board is made, or the ten seconds of the answer would be real.
beforeEach(() => jest.useFakeTimers());

// Each row overrides fields of a job that could otherwise be had, so one reason applies at a time.
test.each([
  [{ closedByHomeowner: true }, 'job-closed-by-homeowner'],
  [{ expiryDate: inDays(-1) }, 'job-expired'],
  [{ t: ['other'] }, 'job-not-available'],
  [{ interestedTradesCount: 3 }, 'job-not-available'],
])('a job with %j is refused at no cost', (job, reason) => {
  const { store, read } = boardWith('1', job);
  expect(expressInterest(store, 7, '1', 'credit')).toBe(reason);
  expect(read('trades/7')).toEqual({ leadsRemaining: 2 });
});

test('an interest costs once, and only the seeded member is answered', () => {
  // Starting from one interest, trades 7 and 8 bring the count to three; the repeated call of
  // trade 7 adds nothing.
  const { store, read, leadsOf } = boardWith('1', { interestedTradesCount: 1 });
  expressInterest(store, 7, '1', 'credit');
  expressInterest(store, 7, '1', 'credit');
  expressInterest(store, 8, '1', 'per lead');
  expect(read('trades/7')).toMatchObject({ leadsRemaining: 1 });
  expect(leadsOf(7)).toMatchObject([{ status: 'Open' }, { status: 'Pending', jobId: '1' }]);
  // The job is now full, so trade 9, which has no lead for it, is no longer in `t`.
  expect(read('jobs/1')).toMatchObject({ interestedTradesCount: 3, t: [7, 8].map(shortIdOf) });

  jest.runAllTimers();
  // Job 1 is accepted, as 1 % 3 is not 0.
  expect(leadsOf(7)[1]).toMatchObject({ status: 'Accepted', homeowner: expect.anything() });
  expect(store.read(PROJECTS.main, 'companies/7/leads/1')).toMatchObject({ status: 'ACCEPTED' });
  expect(leadsOf(8)).toMatchObject([{ status: 'Pending', source: 'Billed', price: 18 }]);
});

test('a homeowner who declines gives the credit back', () => {
  // 3 % 3 is 0, so this homeowner declines.
  const { store, read, leadsOf } = boardWith('3');
  expressInterest(store, 7, '3', 'credit');
  jest.runAllTimers();
  // The count went from 2 to 1 and back to 2.
  expect(read('trades/7')).toMatchObject({ leadsRemaining: 2 });
  // These are the untouched `a-later` and the replacement; `b-sooner` was spent and stays
  // declined.
  expect(leadsOf(7).filter(({ status }) => status === 'Open')).toHaveLength(2);
});
