import { useEffect, useState } from 'react';
import { hasUnsavedWork } from '@/components';
import { useFittingNavType } from '@/navigation';
import { useFilledInScreen } from './useFilledInScreen';

/** Enough for a save to lead the member on. */
const REST_AFTER_WORK = 500;

/**
 * The navigation that fits the window. Another one would close every screen: a turned phone or a
 * resized window changes it only when that loses nothing which the member has filled in.
 */
export function useSettledNavType() {
  const fitting = useFittingNavType();
  const isScreenFilledIn = useFilledInScreen();
  const [settled, setSettled] = useState(fitting);

  useEffect(() => {
    if (fitting === settled) return;
    let wasResting = true;
    const timer = setInterval(() => {
      const isResting = !hasUnsavedWork() && !isScreenFilledIn();
      if (isResting && wasResting) setSettled(fitting);
      wasResting = isResting;
    }, REST_AFTER_WORK);
    return () => clearInterval(timer);
  }, [fitting, settled, isScreenFilledIn]);

  return settled;
}
