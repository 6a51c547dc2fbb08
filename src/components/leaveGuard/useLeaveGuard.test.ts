/*
 * Tests leaving a form while its save is still running. The hook runs against a mocked navigation,
 * and `askBefore` stores a wish to leave that the end of the save or `leaveBy` then settles.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLeaveGuard } from './useLeaveGuard';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer only to outer variables
 * whose names begin with "mock".
 */
const mockNavigation = {
  setOptions: () => {},
  addListener: () => () => {},
  isFocused: () => true,
};
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => mockNavigation,
  useRoute: () => ({ key: 'form' }),
}));

test.each([
  ['is saved', false],
  ['could not be saved', true],
])(
  'leaving during a save waits for its end, and asks only if the work %s',
  async (_, hasFailed) => {
    const leave = jest.fn();
    const { result, rerender } = await renderHook(useLeaveGuard, {
      initialProps: { hasUnsavedWork: true, isSaving: true },
    });
    await act(async () => result.current.askBefore(leave));
    expect(result.current.isAsking).toBe(false);
    expect(leave).not.toHaveBeenCalled();

    // The save ends here: leftover work brings up the question, otherwise the waiting `leave` runs
    // once.
    await rerender({ hasUnsavedWork: hasFailed, isSaving: false });
    expect(result.current.isAsking).toBe(hasFailed);
    expect(leave).toHaveBeenCalledTimes(hasFailed ? 0 : 1);
  },
);

test('a screen that closes with its save leads where the member wanted to go meanwhile', async () => {
  const [leave, openSaved] = [jest.fn(), jest.fn()];
  const { result } = await renderHook(() =>
    useLeaveGuard({ hasUnsavedWork: true, isSaving: true }),
  );
  await act(async () => result.current.askBefore(leave));
  // The earlier wish wins, so `openSaved` is never called.
  await act(async () => result.current.leaveBy(openSaved));
  expect(leave).toHaveBeenCalledTimes(1);
  expect(openSaved).not.toHaveBeenCalled();
});
