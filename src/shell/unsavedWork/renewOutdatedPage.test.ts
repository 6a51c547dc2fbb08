import { watchForRelease } from './renewOutdatedPage.web';

let mockIsAtRest = true;
let mockHasHeldWrites = false;
jest.mock('@/navigation', () => ({ isAtRest: () => mockIsAtRest }));
jest.mock('@/services/sessionEnd', () => ({ hasHeldWrites: () => mockHasHeldWrites }));
jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));

test('a page without its code loads anew, but never over unsaved work, nor twice in a row', async () => {
  jest.useFakeTimers();
  const reload = jest.fn();
  const kept = new Map<string, string>();
  const sessionStorage = { getItem: (key: string) => kept.get(key), setItem: kept.set.bind(kept) };
  Object.assign(globalThis, { location: { reload }, sessionStorage });
  const { renewOutdatedPage } = watchForRelease() as any;
  const loadsAnew = async () => {
    reload.mockClear();
    void renewOutdatedPage(new Error('gone'));
    await jest.advanceTimersByTimeAsync(5000);
    return reload.mock.calls.length > 0;
  };

  mockIsAtRest = false;
  expect(await loadsAnew()).toBe(false);
  [mockIsAtRest, mockHasHeldWrites] = [true, true];
  expect(await loadsAnew()).toBe(false);
  mockHasHeldWrites = false;
  expect(await loadsAnew()).toBe(true);
  expect(await loadsAnew()).toBe(false);
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(await loadsAnew()).toBe(true);
});
