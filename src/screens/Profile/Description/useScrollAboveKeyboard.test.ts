/*
 * Checks that the opening keyboard scrolls the page to the child's place less the gap, and only on
 * the screen in front.
 */
import { renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { useScrollAboveKeyboard } from './useScrollAboveKeyboard';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with mock.
 */
const mockNavigation = { isFocused: jest.fn() };
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));

it.each([
  [true, [[{ y: 640 }]]],
  [false, []],
])('scrolls to the editor when the keyboard opens, if in front: %s', async (isInFront, calls) => {
  mockNavigation.isFocused.mockReturnValue(isInFront);
  const { result } = await renderHook(() => useScrollAboveKeyboard(60));
  const [page, onLayout] = result.current;
  const scrollTo = jest.fn();
  page.current = { scrollTo } as any;
  onLayout({ nativeEvent: { layout: { y: 700 } } } as any);

  DeviceEventEmitter.emit('keyboardDidShow', {});
  expect(scrollTo.mock.calls).toEqual(calls);
});
