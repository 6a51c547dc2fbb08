/*
 * Checks that overlapping calls of an action become one, and when the next call gets through. Time
 * is faked, so `pause` decides whether a tap falls into the rest after an action: 300 ms is still
 * within it, 500 ms is past it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSingleAction } from './useSingleAction';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const pause = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('two taps before the next render are one action, and a later tap is another', async () => {
  let finish = () => {};
  const send = jest.fn((_: string) => new Promise<void>(resolve => (finish = resolve)));
  const { result } = await renderHook(() => useSingleAction(send));
  // Taken once and used for all three taps: even a `run` from an old render must know whether an
  // action is under way.
  const [run] = result.current;

  await act(() => void Promise.all([run('first'), run('second')]));
  expect(result.current[1]).toBe(true);
  await act(() => finish());
  await pause(500);
  expect(result.current[1]).toBe(false);
  await act(() => void run('third'));
  expect(send.mock.calls).toEqual([['first'], ['third']]);
});

test.each([
  ['a press', undefined, 1],
  ['what may follow at once', { rests: false }, 2],
])('the second tap of a double tap comes after a fast action: %s', async (_, options, count) => {
  const send = jest.fn(async () => {});
  const { result } = await renderHook(() => useSingleAction(send, options));
  await act(() => result.current[0]());
  await pause(300);
  // With the usual rest the button still counts as running here, so the second tap is lost;
  // without it the tap is a new action.
  expect(result.current[1]).toBe(count === 1);
  await act(() => result.current[0]());
  expect(send).toHaveBeenCalledTimes(count);
});

test('a failure reaches the caller and frees the button', async () => {
  const send = jest.fn().mockImplementationOnce(() => {
    // Thrown at once rather than as a rejected promise, which must reach the caller as a rejection
    // all the same.
    throw new Error('offline');
  });
  const { result } = await renderHook(() => useSingleAction(send));
  await act(() => expect(result.current[0]()).rejects.toThrow('offline'));
  await pause(500);
  await act(() => result.current[0]());
  expect(send).toHaveBeenCalledTimes(2);
});
