import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

/** Keeps keyboard focus and screen readers out of a view that is drawn but not to be used. */
export function useInert(view: RefObject<View | null>, isInert: boolean) {
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = isInert;
  }, [view, isInert]);
}
