import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { tradesApi } from '@/api';
import { endSession } from '@/services/sessionEnd';
import { UserAccessType, UserContext } from '@/session';
import { useFetchDashboardApi } from './useFetchDashboardApi';

const MINUTE = 60_000;

let changeAppState: (state: 'active' | 'background') => void;

const signedInAs =
  (vettingStatus: UserAccessType) =>
  ({ children }: { children: ReactNode }) => (
    <UserContext value={{ user: { companies: [7], vettingStatus } } as never}>
      {children}
    </UserContext>
  );

async function comeBackAfter(minutes: number) {
  jest.setSystemTime(Date.now() + minutes * MINUTE);
  await act(async () => {
    changeAppState('background');
    changeAppState('active');
  });
}

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as never;
    return { remove() {} } as never;
  });
});
afterEach(() => jest.useRealTimers());

it('asks at most every five minutes, and again after a failure', async () => {
  const request = jest.spyOn(tradesApi, 'requestDashboard').mockResolvedValue({} as never);
  request.mockRejectedValueOnce(new Error('502'));

  await renderHook(useFetchDashboardApi, { wrapper: signedInAs(UserAccessType.Active) });
  expect(request).toHaveBeenCalledTimes(1);
  await comeBackAfter(1);
  expect(request).toHaveBeenCalledTimes(2);
  await comeBackAfter(4.9);
  expect(request).toHaveBeenCalledTimes(2);
  await comeBackAfter(0.2);
  expect(request).toHaveBeenCalledTimes(3);

  // The clock was a day ahead, and is put right.
  await comeBackAfter(-24 * 60);
  expect(request).toHaveBeenCalledTimes(4);
});

it('asks for the next member, though the last answer came after the log-out', async () => {
  jest.useRealTimers();
  await endSession();
  let answer = (_: never) => {};
  const request = jest.spyOn(tradesApi, 'requestDashboard');
  request.mockClear().mockReturnValue(new Promise(resolve => (answer = resolve)));
  const wrapper = signedInAs(UserAccessType.Active);

  const first = await renderHook(useFetchDashboardApi, { wrapper });
  await first.unmount();
  await endSession();
  await act(async () => answer({} as never));
  await renderHook(useFetchDashboardApi, { wrapper });

  expect(request).toHaveBeenCalledTimes(2);
});

it('asks nothing for an applicant', async () => {
  const request = jest.spyOn(tradesApi, 'requestDashboard');
  request.mockClear();
  await renderHook(useFetchDashboardApi, { wrapper: signedInAs(UserAccessType.Pending) });
  expect(request).not.toHaveBeenCalled();
});
