import type { AppUser } from './appUser';
import { createSession, type RefreshOutcome, type SessionSteps } from './createSession';

const member = (uid: string) => ({ uid }) as AppUser;
const settle = () => new Promise(resolve => setTimeout(resolve));

/** A session whose steps end only when the test says so. */
function startSession() {
  const running: Record<string, ((result: never) => void)[]> = {
    refresh: [],
    signIn: [],
    signOut: [],
  };
  const order: string[] = [];
  const step = (name: string) => (argument?: unknown) =>
    new Promise<never>(resolve => {
      order.push(typeof argument === 'object' ? name : `${name} ${argument}`);
      running[name]!.push(resolve);
    });
  const session = createSession({
    refresh: step('refresh') as SessionSteps['refresh'],
    signIn: step('signIn') as SessionSteps['signIn'],
    signOut: step('signOut') as SessionSteps['signOut'],
    noteSignOut: async () => {},
    logEvent: event => void order.push(event),
    onMember() {},
    afterSignIn: async () => {},
    afterSignOut: async () => {},
    onNobody: async () => {},
  });
  const end = (name: string, result?: unknown) => running[name]!.shift()!(result as never);
  const endRefresh = (outcome: RefreshOutcome) => end('refresh', outcome);

  const events: Record<string, () => void> = {
    refresh: () => void session.refresh(),
    'try again': () => void session.refreshAfresh(),
    'refresh finds Ann': () => endRefresh({ type: 'member', user: member('Ann') }),
    'refresh finds nobody': () => endRefresh({ type: 'nobody' }),
    'refresh is offline': () => endRefresh({ type: 'offline' }),
    'refresh is refused': () => endRefresh({ type: 'signOut', event: 'expired', skipFcm: true }),
    'log-in page opens': () => session.setIsAuthenticating(true),
    'log-in page closes': () => session.setIsAuthenticating(false),
    'Bob logs in': () => void session.signIn('Bob'),
    'log-in ends': () => end('signIn', member('Bob')),
    'log out': () => void session.signOut(),
    'log-out ends': () => end('signOut'),
  };
  return { session, events, order };
}

test.each<[events: string, user: string | undefined, isLoaded: boolean, steps: string]>([
  ['refresh, refresh finds Ann', 'Ann', true, 'refresh'],
  ['refresh, refresh finds nobody', undefined, true, 'refresh'],
  ['refresh, refresh is offline', undefined, false, 'refresh'],
  ['refresh, refresh, refresh finds Ann', 'Ann', true, 'refresh'],
  ['refresh, try again, refresh is offline, refresh finds Ann', 'Ann', true, 'refresh, refresh'],
  // A refused session is over at once for the log-in screen; the log-out goes on behind it.
  ['refresh, refresh is refused', undefined, true, 'refresh, expired, signOut true'],
  // The result of a refresh that a log-out or a log-in overtook is dropped.
  ['refresh, log out, refresh finds Ann, log-out ends', undefined, true, 'refresh, signOut false'],
  ['refresh, Bob logs in, refresh is refused, log-in ends', 'Bob', true, 'refresh, signIn Bob'],
  [
    'refresh, log-in page opens, refresh is refused, Bob logs in, log-in ends',
    'Bob',
    true,
    'refresh, signIn Bob',
  ],
  // A log-in waits for the log-out before it, which would else take the new member with it.
  [
    'refresh, refresh is refused, Bob logs in, log-out ends, log-in ends',
    'Bob',
    true,
    'refresh, expired, signOut true, signIn Bob',
  ],
  ['Bob logs in, log out, log-in ends, log-out ends', undefined, true, 'signIn Bob, signOut false'],
  // No refresh while the log-in page is open, not even one that waited for its turn.
  ['log-in page opens, refresh', undefined, false, ''],
  ['log out, refresh, log-in page opens, log-out ends', undefined, true, 'signOut false'],
  [
    'log-in page opens, refresh, log-in page closes, refresh, refresh finds Ann',
    'Ann',
    true,
    'refresh',
  ],
])('%s → %s', async (sequence, user, isLoaded, steps) => {
  const { session, events, order } = startSession();
  for (const event of sequence.split(', ')) {
    events[event]!();
    await settle();
  }
  expect(session.getState()).toMatchObject({ isLoaded });
  expect(session.getState().user?.uid).toBe(user);
  expect(order.join(', ')).toBe(steps);
});

test('new tokens are stored only after a log-out that still runs', async () => {
  const { session, events } = startSession();
  events['log out']!();
  const store = jest.fn(async () => {});
  void session.whenSettled(store);
  await settle();
  expect(store).not.toHaveBeenCalled();
  events['log-out ends']!();
  await settle();
  expect(store).toHaveBeenCalled();
});
