/*
 * Runs the hook on fake timers against a mocked user document, request and write, while the
 * freshness check and the session-end code stay real. A test stores a document, opens the hook
 * over it, and then toggles channels, delivers new documents or lets time pass. The mocked
 * listener reads the document anew on each render, so a rerender plays the part of a snapshot. The
 * tests cover loading and time-out, the bundling of writes, refused writes and the wait at
 * log-out.
 */
import { act, renderHook } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';
import { tradesApi } from '@/api';
import { HOOK_STATE } from '@/config';
import { mergeLater } from '@/services/firestore';
import { sendLastWrites } from '@/services/sessionEnd';
import { type Channel, useMarketingPreferences } from './useMarketingPreferences';

/**
 * Jest hoists the mock factories above the imports and lets them use outer variables only if their
 * names start with "mock".
 */
let mockUser: object | undefined;
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  useFirestoreDocument: () => [mockUser, false, undefined],
  mergeLater: jest.fn(),
}));
jest.mock('@/api', () => ({
  // With false here, a failed request changes the hook's state but isn't reported to telemetry.
  isApiError: () => false,
  tradesApi: { requestMarketingPreferences: jest.fn(async () => {}) },
}));
jest.mock('@/session', () => ({ useUserContext: () => ({ user: { uid: 'sam' } }) }));

const ALL = { email: true, sms: true, phone: true, post: true };
const show = jest.spyOn(Toast, 'show').mockImplementation(() => {});
/**
 * The async variant lets promises settle between timers, and act applies the state changes that
 * follow.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Each entry holds just the channels that were changed, not the whole set.
 */
const written = () =>
  jest
    .mocked(mergeLater)
    .mock.calls.map(([{ document }]) => document.contactPreferences.marketing.fromBrindlewick);

/**
 * Builds new objects on each call, so the hook's effects notice a delivery even when the values
 * are equal. The extra fields come last and can override a group, even with undefined.
 */
function store(ageInMs: number, fields = {}) {
  const lastFetchedAt = new Date(Date.now() - ageInMs);
  const marketing = { fromBrindlewick: ALL, fromThirdParty: ALL, lastFetchedAt, ...fields };
  mockUser = { contactPreferences: { marketing } };
}

async function open(ageInMs = 0, fields = {}) {
  store(ageInMs, fields);
  const hook = await renderHook(useMarketingPreferences);
  return {
    ...hook,
    // Looks up the function at each call, because one kept from an earlier render would not know
    // the changes made since.
    toggle: (channel: Channel) =>
      act(() => hook.result.current.togglePreference(channel, 'fromBrindlewick')),
    deliver(delivered = {}) {
      store(0, delivered);
      return hook.rerender({});
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(mergeLater).mockReset().mockResolvedValue();
});

// A copy 30.9 seconds old still counts as fresh and one of 31 seconds doesn't. The last row is new
// but lacks a group, so the hook goes on waiting.
test.each([
  [30_900, {}, undefined],
  [31_000, {}, HOOK_STATE.LOADING],
  [0, { fromThirdParty: undefined }, HOOK_STATE.LOADING],
])('a copy %i ms old with %j leaves the state %s', async (age, fields, state) => {
  expect((await open(age, fields)).result.current.hookState).toBe(state);
});

// By the fast clock the first copy is 70 minutes old and the answer 60, so age alone would refuse
// both; the answer counts because its date differs from that of the copy it replaces.
test('the answer to the request brings the form, though the clock is an hour fast', async () => {
  const { result, rerender } = await open(3_600_000 + 600_000);
  expect(result.current.hookState).toBe(HOOK_STATE.LOADING);
  store(3_600_000);
  await rerender({});
  expect(result.current.hookState).toBeUndefined();
});

test('the wait times out, and late data still brings the form', async () => {
  const { result, deliver } = await open(600_000);
  await pass(15_000);
  expect(result.current.hookState).toBe(HOOK_STATE.TIMED_OUT);
  await deliver();
  expect(result.current.hookState).toBeUndefined();
});

test('a burst is one write, whatever snapshots come between; afterwards they count again', async () => {
  const { result, toggle, deliver } = await open();
  await toggle('email');
  await pass(1_400);
  await deliver();
  await toggle('post');
  await pass(1_400);
  expect(written()).toEqual([]);
  await pass(100);
  expect(written()).toEqual([{ email: false, post: false }]);

  // Email and post are on again, as delivered: once written, the member's changes no longer cover
  // the copy.
  await deliver({ fromBrindlewick: { ...ALL, sms: false } });
  expect(result.current.data?.fromBrindlewick).toEqual({ ...ALL, sms: false });
});

test('an earlier write that ends does not undo a later toggle', async () => {
  let confirm = () => {};
  // Keeps the first write pending until the test calls confirm.
  jest.mocked(mergeLater).mockReturnValueOnce(new Promise(resolve => (confirm = resolve)));
  const { result, toggle } = await open();
  await toggle('email');
  await pass(1_500);
  await toggle('sms');
  // The finished write carried an older set of changes than the one now unsaved, so the hook keeps
  // the newer set.
  await act(async () => confirm());
  expect(result.current.data?.fromBrindlewick).toEqual({ ...ALL, email: false, sms: false });
});

test('a refused opt-out stays on screen and goes with the next write, even that of a closing screen', async () => {
  jest.mocked(mergeLater).mockRejectedValueOnce(new Error('Refused'));
  const { result, toggle, deliver, unmount } = await open();
  await toggle('email');
  await pass(1_500);
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ type: 'error' }));
  // Another device opts out as well.
  await deliver({ fromBrindlewick: { ...ALL, phone: false } });
  // Phone comes from the delivered copy, email from the change that is still unsaved.
  expect(result.current.data?.fromBrindlewick).toEqual({ ...ALL, phone: false, email: false });
  await toggle('sms');
  // Closing sends the held changes at once; the wait that follows shows that the dropped timer
  // doesn't write them again.
  await unmount();
  await pass(1_500);
  // Skips the refused write. Phone is absent because this member's device never changed it.
  expect(written().slice(1)).toEqual([{ email: false, sms: false }]);
});

test('a log-out waits for an opt-out that a closed screen has sent', async () => {
  let confirm = () => {};
  jest.mocked(mergeLater).mockReturnValueOnce(new Promise(resolve => (confirm = resolve)));
  const { toggle, unmount } = await open();
  await toggle('email');
  await unmount();

  const logOut = jest.fn();
  // The write has already left the closed screen, but the log-out must still wait until it is
  // confirmed.
  sendLastWrites().then(logOut);
  await pass(1_000);
  expect(logOut).not.toHaveBeenCalled();
  await act(async () => confirm());
  await pass(0);
  expect(logOut).toHaveBeenCalled();
});

// A failure doesn't take away a form that is already showing; without a fresh copy it becomes the
// error state.
test.each([
  [0, undefined],
  [60_000, HOOK_STATE.DATA_ERROR],
])('a failed request leaves a copy of %i ms in the state %s', async (age, state) => {
  jest.mocked(tradesApi.requestMarketingPreferences).mockRejectedValueOnce(new Error('No answer'));
  const { result } = await open(age);
  await pass(0);
  expect(result.current.hookState).toBe(state);
});
