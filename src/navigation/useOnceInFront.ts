import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * For what leads on after a write. Something may have opened above the screen meanwhile: then it
 * waits until the member is back.
 */
export function useOnceInFront() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [waiting, setWaiting] = useState<{ move: () => void }>();

  useEffect(() => {
    if (!isFocused || !waiting) return;
    setWaiting(undefined);
    waiting.move();
  }, [isFocused, waiting]);

  return (move: () => void) => (navigation.isFocused() ? move() : setWaiting({ move }));
}
