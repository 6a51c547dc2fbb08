import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';

/** Keeps the screen from switching itself off, which would pause the app on a phone. */
export function useAwakeScreen(isWanted: boolean) {
  const tag = useId();

  useEffect(() => {
    if (!isWanted) return;
    const isAwake = activateKeepAwakeAsync(tag).then(
      () => true,
      // A browser may refuse.
      () => false,
    );
    return () => {
      void isAwake.then(done => done && deactivateKeepAwake(tag));
    };
  }, [isWanted, tag]);
}
