import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

/**
 * For what leads on after a write. Something may have opened above the screen meanwhile: then it
 * waits until the member is back. A link may have opened another record in the screen: then it does
 * nothing, if each record gives the component that calls this another `key`.
 */
export function useOnceInFront() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [waiting, setWaiting] = useState<{ move: () => void }>();
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  useEffect(() => {
    if (!isFocused || !waiting) return;
    setWaiting(undefined);
    waiting.move();
  }, [isFocused, waiting]);

  // At once where possible: a leave guard doesn't ask while its `leaveBy` runs, but afterwards.
  return (move: () => void) =>
    isOpen.current && navigation.isFocused() ? move() : setWaiting({ move });
}
