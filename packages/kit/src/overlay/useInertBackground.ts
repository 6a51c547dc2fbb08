import { type RefObject, useContext, useEffect } from 'react';
import type { View } from 'react-native';
import { CountOverlay } from './OverlayHost';

/** Android has no word for "modal": the host hides what lies beneath from the screen reader. */
export function useInertBackground(_overlay: RefObject<View | null>) {
  const countOverlay = useContext(CountOverlay);

  useEffect(() => {
    countOverlay?.(1);
    return () => countOverlay?.(-1);
  }, [countOverlay]);
}
