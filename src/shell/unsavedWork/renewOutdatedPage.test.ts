import { captureException } from '@/services/telemetry';
import { renewOutdatedPage } from './renewOutdatedPage.web';

const mockMember = { isAtRest: true, isLoggedIn: true };
let finishWrite = () => {};
jest.mock('@/navigation', () => ({ isAtRest: () => mockMember.isAtRest }));
jest.mock('@/services/identity', () => ({ hasAccessToken: async () => mockMember.isLoggedIn }));
jest.mock('@/services/sessionEnd', () => ({
  sendHeldWrites: () => new Promise<void>(resolve => (finishWrite = resolve)),
}));
jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));

test('a page without its code loads anew once nothing is lost by it, and not twice in a row', async () => {
  jest.useFakeTimers();
  const reload = jest.fn();
  const kept = new Map<string, string>();
  const sessionStorage = { getItem: (key: string) => kept.get(key), setItem: kept.set.bind(kept) };
  Object.assign(globalThis, { location: { reload }, sessionStorage });
  const loadsAnew = async (member = {}) => {
    reload.mockClear();
    Object.assign(mockMember, { isAtRest: true, isLoggedIn: true }, member);
    void renewOutdatedPage();
    await jest.advanceTimersByTimeAsync(5000);
    expect(reload).not.toHaveBeenCalled();
    finishWrite();
    await jest.advanceTimersByTimeAsync(0);
    return reload.mock.calls.length > 0;
  };

  expect(await loadsAnew({ isAtRest: false })).toBe(false);
  expect(await loadsAnew({ isLoggedIn: false })).toBe(false);
  expect(await loadsAnew()).toBe(true);
  expect(await loadsAnew()).toBe(false);
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(await loadsAnew()).toBe(true);
  expect(captureException).toHaveBeenCalledTimes(1);
});
