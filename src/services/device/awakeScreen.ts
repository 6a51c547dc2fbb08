import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

/** Keeps the screen from switching itself off, which would pause the app on a phone. */
export function useAwakeScreen(isWanted: boolean) {
  const tag = useId();

  useEffect(() => {
    if (!isWanted) return;
    const activation = activateKeepAwakeAsync(tag);
    // A browser may refuse; then there is nothing to end.
    activation.catch(() => {});
    return () => {
      activation.then(() => deactivateKeepAwake(tag)).catch(() => {});
    };
  }, [isWanted, tag]);
}
