import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have no keyboard focus that could wander beneath an overlay. */
export function useInertBackground(_overlay: RefObject<View | null>) {}
