import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * For what leads on after a write. Something may have opened above the screen meanwhile: then it
 * waits until the member is back. A link may have opened another record in the screen: then it does
 * nothing, if each record gives the component that calls this another `key`.
 */
export function useOnceInFront() {
  const navigation = useNavigation();
  const { key, params } = useRoute();
  const isFocused = useIsFocused();
  const [waiting, setWaiting] = useState<{ move: () => void }>();

  useEffect(() => {
    if (!isFocused || !waiting) return;
    setWaiting(undefined);
    waiting.move();
  }, [isFocused, waiting]);

  /** The navigator knows of another record before the screen draws it. */
  const isSameRecord = () =>
    navigation.getState()?.routes.some(route => route.key === key && route.params === params);

  // At once where possible: a leave guard doesn't ask while its `leaveBy` runs, but afterwards.
  return (move: () => void) =>
    navigation.isFocused() && isSameRecord() ? move() : setWaiting({ move });
}
