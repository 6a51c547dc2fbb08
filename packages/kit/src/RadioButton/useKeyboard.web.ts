import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import type { KeyboardOptions } from './useKeyboard';

/**
 * Listens on the element itself: a handler that stops the event there keeps the pressable from
 * taking the same key as a press.
 */
export function useKeyboard(
  option: RefObject<View | null>,
  { isFocused, isTabbingAllowed, onKeyDown }: KeyboardOptions,
) {
  useEffect(() => {
    const element = option.current as unknown as HTMLElement;
    if (!onKeyDown) return;
    element.addEventListener('keydown', onKeyDown);
    return () => element.removeEventListener('keydown', onKeyDown);
  }, [option, onKeyDown]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an option that becomes tabbable takes the focus anew
  useEffect(() => {
    if (isFocused) option.current?.focus();
  }, [option, isFocused, isTabbingAllowed]);
}
