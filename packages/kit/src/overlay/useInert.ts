import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones take the accessibility props of the view itself, and have no keyboard focus to keep out. */
export function useInert(_view: RefObject<View | null>, _isInert: boolean) {}
