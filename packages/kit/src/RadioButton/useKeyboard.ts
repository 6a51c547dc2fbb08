import type { RefObject } from 'react';
import type { View } from 'react-native';

export type KeyboardOptions = {
  isFocused?: boolean;
  isTabbingAllowed?: boolean;
  onKeyDown?: (event: KeyboardEvent) => void;
};

/** Phones leave the keyboard to the system. */
export function useKeyboard(_option: RefObject<View | null>, _options: KeyboardOptions) {}
