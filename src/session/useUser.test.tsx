import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';
import { NetworkInfoContext } from '@/services/connectivity';
import type { RefreshOutcome } from './createSession';
import { refreshMember } from './refreshMember';
import { useUser } from './useUser';

jest.mock('./refreshMember', () => ({ refreshMember: jest.fn() }));

let isOnline: boolean | null = null;
const Network = ({ children }: PropsWithChildren) => (
  <NetworkInfoContext value={{ isOnline }}>{children}</NetworkInfoContext>
);

test('the session is refreshed once online, until it is known who is signed in, and on each return', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const refresh = jest
    .mocked(refreshMember)
    .mockImplementation(async (): Promise<RefreshOutcome> => ({ type: 'nobody' }))
    .mockImplementationOnce(async () => ({ type: 'offline' }));

  const { result, rerender } = await renderHook(useUser, { wrapper: Network });
  expect(refresh).not.toHaveBeenCalled();

  isOnline = true;
  await rerender({});
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(result.current.isLoaded).toBe(false);

  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(result.current.isLoaded).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(refresh).toHaveBeenCalledTimes(2);

  const changeAppState = listen.mock.lastCall![1];
  await act(async () => changeAppState('background'));
  await act(async () => changeAppState('active'));
  expect(refresh).toHaveBeenCalledTimes(3);
});
