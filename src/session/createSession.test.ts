import type { AppUser } from './appUser';
import { createSession, type RefreshOutcome, type SessionSteps } from './createSession';

const member = (uid: string, company = 7) => ({ uid, companies: [company] }) as AppUser;
const settle = () => new Promise(resolve => setTimeout(resolve));

/** A session whose steps end only when the test says so. */
function startSession() {
  const running: Record<string, ((result: never) => void)[]> = {
    refresh: [],
    signIn: [],
    signOut: [],
  };
  const order: string[] = [];
  let tokenOwner = 'Ann';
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
    isReplaced: async ({ uid }) => uid !== tokenOwner,
    forget: async () => void order.push('forget'),
  });
  const end = (name: string, result?: unknown) => running[name]!.shift()!(result as never);
  const endRefresh = (outcome: RefreshOutcome) => end('refresh', outcome);
  function logIn(name: string) {
    tokenOwner = name;
    void session.signIn(name);
  }

  const events: Record<string, () => void> = {
    refresh: () => void session.refresh(),
    'try again': () => void session.refreshAfresh(),
    'refresh finds Ann': () => endRefresh({ type: 'member', user: member('Ann') }),
    'refresh finds Bob': () => endRefresh({ type: 'member', user: member('Bob') }),
    'refresh finds Ann at another firm': () =>
      endRefresh({ type: 'member', user: member('Ann', 8) }),
    'refresh finds nobody': () => endRefresh({ type: 'nobody' }),
    'refresh is offline': () => endRefresh({ type: 'offline' }),
    'refresh comes too late': () => endRefresh({ type: 'expired', event: 'expired' }),
    'refresh is refused': () => endRefresh({ type: 'signOut', event: 'expired', skipFcm: true }),
    'log-in page opens': () => session.setIsAuthenticating(true),
    'log-in page closes': () => session.setIsAuthenticating(false),
    'Ann logs in': () => logIn('Ann'),
    'Bob logs in': () => logIn('Bob'),
    'Bob logs in unnoticed': () => {
      tokenOwner = 'Bob';
    },
    'Bob logs in elsewhere': () => {
      tokenOwner = 'Bob';
      void session.followOtherTab();
    },
    'tokens are renewed elsewhere': () => void session.followOtherTab(),
    'log-in ends': () => end('signIn', member(tokenOwner)),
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
  // An expired one leaves the member's screens open until somebody logs in.
  [
    'refresh, refresh finds Ann, refresh, refresh comes too late, refresh, refresh comes too late',
    'Ann',
    true,
    'refresh, refresh, expired, refresh',
  ],
  [
    'refresh, refresh finds Ann, refresh, refresh comes too late, Ann logs in, log-in ends',
    'Ann',
    true,
    'refresh, refresh, expired, signIn Ann',
  ],
  [
    'refresh, refresh finds Ann, refresh, refresh comes too late, Bob logs in, log-in ends',
    'Bob',
    true,
    'refresh, refresh, expired, forget, signIn Bob',
  ],
  [
    'refresh, refresh finds Ann, refresh, refresh comes too late, tokens are renewed elsewhere',
    'Ann',
    true,
    'refresh, refresh, expired, refresh',
  ],
  // In another tab.
  ['refresh, refresh finds Ann, tokens are renewed elsewhere', 'Ann', true, 'refresh'],
  [
    'refresh, refresh finds Ann, refresh, Bob logs in elsewhere, refresh finds Ann',
    undefined,
    false,
    'refresh, refresh, forget, refresh',
  ],
  [
    'refresh, refresh finds Ann, Bob logs in elsewhere, refresh finds Bob',
    'Bob',
    true,
    'refresh, forget, refresh',
  ],
  [
    'refresh, refresh finds Ann, Bob logs in unnoticed, refresh, refresh finds Bob',
    'Bob',
    true,
    'refresh, forget, refresh',
  ],
  [
    'refresh, refresh finds Ann, refresh, refresh finds Ann at another firm',
    'Ann',
    true,
    'refresh, refresh, forget',
  ],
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
