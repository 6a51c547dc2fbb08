import { act, renderHook } from '@testing-library/react-native';
import { useSingleAction } from './useSingleAction';

test('two taps before the next render are one action, and a later tap is another', async () => {
  let finish = () => {};
  const send = jest.fn((_: string) => new Promise<void>(resolve => (finish = resolve)));
  const { result } = await renderHook(() => useSingleAction(send));
  const [run] = result.current;

  await act(() => void Promise.all([run('first'), run('second')]));
  expect(result.current[1]).toBe(true);
  await act(() => finish());
  expect(result.current[1]).toBe(false);
  await act(() => void run('third'));
  expect(send.mock.calls).toEqual([['first'], ['third']]);
});

test('a failure reaches the caller and frees the button', async () => {
  const send = jest.fn().mockImplementationOnce(() => {
    throw new Error('offline');
  });
  const { result } = await renderHook(() => useSingleAction(send));
  await act(() => expect(result.current[0]()).rejects.toThrow('offline'));
  await act(() => result.current[0]());
  expect(send).toHaveBeenCalledTimes(2);
});
