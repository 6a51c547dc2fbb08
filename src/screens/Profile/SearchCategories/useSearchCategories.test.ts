/*
 * Runs the search categories hook on fake timers against a mocked API, session and Firestore,
 * while the rules and the save queue are real. Each test opens the hook, lines up the documents
 * that coming transactions will find, flips switches and moves the clock. The times matter: a
 * batch is saved 1500 ms after the last switch, and loading times out after 15 seconds.
 */
import { act, renderHook } from '@testing-library/react-native';
import { privateApi, tradesApi } from '@/api';
import { showToast } from '@/components';
import { runTransaction } from '@/services/firestore';
import { endSession, sendLastWrites } from '@/services/sessionEnd';
import { useSearchCategories } from './useSearchCategories';

const categories = { primary: [{ postcode: 'BW1', webCatId: 1 }], subCategories: [11] };
/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if the
 * name starts with "mock". It is read on each render, so a test can assign a new company and
 * rerender.
 */
let mockCompany: object;

jest.mock('@/session', () => ({
  useCompanyId: () => 7,
  useCompanyContext: () => ({ companyV2: mockCompany }),
}));
// The real useHasLasted stays, as the timeout test depends on it.
jest.mock('@/components', () => ({
  ...jest.requireActual('@/components/useHasLasted'),
  showToast: jest.fn(),
}));
jest.mock('@/api', () => ({
  privateApi: { getAccreditations: jest.fn(async () => ({ data: { data: [] } })) },
  tradesApi: { requestCompanyCategories: jest.fn(async () => {}) },
}));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  runTransaction: jest.fn(),
  getSingleDoc: async () => ({
    _documentId: '1',
    name: 'Plumber',
    subCategories: [11, 12, 13].map(webCatId => ({ webCatId, name: `${webCatId}` })),
  }),
}));

/**
 * The async timer call also lets promises settle between timers, so pass(0) is enough to finish a
 * load.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open() {
  const hook = await renderHook(useSearchCategories);
  await pass(0);
  return {
    ...hook,
    turn: (id: number, isOn: boolean) =>
      act(() => hook.result.current.updateSubCategory('1', `${id}`, isOn)),
    active: () =>
      Object.values(hook.result.current.data[1]!.subCategories)
        .filter(({ isActive }) => isActive)
        .map(({ webCatId }) => webCatId),
  };
}

/** The next transaction finds this document, after `delay` milliseconds. Gives its `set`. */
function stored(document: object, delay = 0) {
  const set = jest.fn();
  // Implementations are used up in the order of the stored() calls, one for each transaction.
  jest.mocked(runTransaction).mockImplementationOnce(async ({ transaction }: any) => {
    await new Promise(resolve => setTimeout(resolve, delay));
    return transaction({ get: async () => document, set });
  });
  return set;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockCompany = { categories };
});
afterEach(() => jest.useRealTimers());

it('saves switches in one batch, also after its screen has closed', async () => {
  const { turn, unmount } = await open();
  const set = stored({ categories });
  for (const [id, isOn] of [
    [11, false],
    [12, true],
    [11, true],
  ] as const) {
    await turn(id, isOn);
    // Shorter than the 1500 ms wait, so each switch starts the wait anew.
    await pass(1000);
  }
  await unmount();
  expect(runTransaction).not.toHaveBeenCalled();

  // 1000 + 501 ms after the last switch the batch goes out. Off and on again leaves 11 on, and 12
  // joins it.
  await pass(501);
  expect(set.mock.calls).toEqual([[{ categories: { subCategories: [11, 12] } }, { merge: true }]]);
});

const toasts = () => jest.mocked(showToast).mock.calls.map(([{ type }]) => type);

it('takes back the switches of a batch that fails, and says so', async () => {
  const { turn, active } = await open();
  // A document without categories makes the transaction throw.
  stored({});
  await turn(12, true);
  expect(active()).toEqual([11, 12]);
  await pass(1600);
  expect(active()).toEqual([11]);
  expect(toasts()).toEqual(['error']);
});

it('shows what others make of a switch once it is stored', async () => {
  const { turn, active, rerender } = await open();
  stored({ categories });
  await turn(12, true);
  await pass(1600);
  expect(active()).toEqual([11, 12]);

  // The first list shows the saved switch, which ends its hold over the data. The second, without
  // 12, must then count as a change made elsewhere.
  for (const subCategories of [[11, 12], [11]]) {
    mockCompany = { categories: { ...categories, subCategories } };
    await rerender(undefined);
    expect(active()).toEqual(subCategories);
  }
});

it('saves a failed batch with the switches that build on it', async () => {
  const { turn, active } = await open();
  // The first batch starts at 1500 ms and fails at 6500. The switch of 11, made at 3000, is due at
  // 4500 and waits behind it. The failed batch is then put in front of it, so that one save turns
  // [11] into [12] and a single success toast appears.
  stored({}, 5000);
  const set = stored({ categories });
  await turn(12, true);
  await pass(3000);
  await turn(11, false);
  await pass(3600);
  expect(set.mock.calls[0]?.[0]).toEqual({ categories: { subCategories: [12] } });
  expect(active()).toEqual([12]);
  expect(toasts()).toEqual(['success']);
});

it('never empties a product, though another device has switched off the rest of it', async () => {
  mockCompany = { categories: { ...categories, subCategories: [11, 12] } };
  const { turn, active } = await open();
  // The screen shows 11 and 12 as on, but the stored list has just 11, so switching that off would
  // leave the product empty.
  const set = stored({ categories });
  await turn(11, false);
  await pass(1600);
  expect(set).not.toHaveBeenCalled();
  expect(active()).toEqual([11, 12]);
  expect(toasts()).toEqual(['error']);
});

it('lets no batch overtake a slow one, and drops what waits when the session ends', async () => {
  const { turn } = await open();
  // Runs from 1500 to 6500 ms. The second switch comes at 1600 and is due at 3100, well before the
  // first has finished.
  const slow = stored({ categories }, 5000);
  const next = stored({ categories });
  await turn(12, true);
  await pass(1600);
  await turn(12, false);
  await pass(5000);
  expect(slow.mock.invocationCallOrder[0]).toBeLessThan(next.mock.invocationCallOrder[0]!);

  await turn(13, true);
  // The switch of 13 is still in its 1500 ms wait, so no third transaction may follow.
  endSession();
  await pass(2000);
  expect(runTransaction).toHaveBeenCalledTimes(2);
});

// After 100 ms the switch is still waiting to be saved; after 1600 its transaction is running and
// needs 500 ms in all.
it.each([
  ['waits', 100],
  ['is on its way', 1600],
])('holds a log-out back until a switch that %s is stored', async (_, sinceSwitch) => {
  const { turn, unmount } = await open();
  const set = stored({ categories }, 500);
  await turn(12, true);
  await unmount();
  await pass(sinceSwitch);

  // Counts the writes at the moment the log-out may go on, so 0 would mean that it didn't wait. It
  // can't be awaited before the clock moves, or the timers would never fire.
  const writesAtLogOut = sendLastWrites().then(() => set.mock.calls.length);
  await pass(2000);
  expect(await writesAtLogOut).toBe(1);
  expect(runTransaction).toHaveBeenCalledTimes(1);
});

it('asks for missing categories, times out, and recovers when they come', async () => {
  mockCompany = {};
  const { result, rerender } = await open();
  await pass(15_000);
  expect(tradesApi.requestCompanyCategories).toHaveBeenCalledTimes(1);
  expect(result.current.hookState).toBe('timed out');
  await act(() => result.current.refreshData());
  expect(tradesApi.requestCompanyCategories).toHaveBeenCalledTimes(2);
  expect(result.current.hookState).toBe('loading');

  // Fails one load only, so that the refresh further down succeeds.
  jest.mocked(privateApi.getAccreditations).mockRejectedValueOnce(new Error('down'));
  mockCompany = { categories };
  await rerender(undefined);
  await pass(0);
  expect(result.current.hookState).toBe('data error');

  await act(() => result.current.refreshData());
  await pass(0);
  expect(result.current.hookState).toBeNull();
});

it('does not wait on when the categories that come name no product', async () => {
  mockCompany = {};
  const { result, rerender } = await open();
  // An empty list still differs from no categories in the key that triggers a load, so the load
  // runs and ends with nothing to show.
  mockCompany = { categories: { primary: [], subCategories: [] } };
  await rerender(undefined);
  await pass(0);
  expect(result.current.hookState).toBeNull();
});
