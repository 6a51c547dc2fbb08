import { useEffect, useState } from 'react';
import { useHasUnsavedWork } from '@/components';
import { useFittingNavType } from '@/navigation';

/** Enough for a save to lead the member on. */
const REST_AFTER_WORK = 500;

/**
 * The navigation that fits the window. Another one would close every screen: a turned phone or a
 * resized window changes it only when no work is unsaved any more.
 */
export function useSettledNavType() {
  const fitting = useFittingNavType();
  const hasUnsavedWork = useHasUnsavedWork();
  const [settled, setSettled] = useState(fitting);

  useEffect(() => {
    if (hasUnsavedWork || fitting === settled) return;
    const timer = setTimeout(() => setSettled(fitting), REST_AFTER_WORK);
    return () => clearTimeout(timer);
  }, [hasUnsavedWork, fitting, settled]);

  return settled;
}
