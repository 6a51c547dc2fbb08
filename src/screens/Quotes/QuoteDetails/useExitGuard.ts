import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

interface ExitGuardOptions {
  isNew: boolean;
  hasChanges: boolean;
  onLeave: () => void;
}

/** Keeps the editor from being left unasked. A stored quote's is left only by its own controls. */
export function useExitGuard({ isNew, hasChanges, onLeave }: ExitGuardOptions) {
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const isLeaving = useRef(false);

  useEffect(() => {
    if (isNew && !hasChanges) return;
    return navigation.addListener('beforeRemove', event => {
      if (isLeaving.current) return;
      event.preventDefault();
      if (isNew) setIsAsking(true);
    });
  }, [navigation, isNew, hasChanges]);

  function leaveBy(navigate: () => void) {
    setIsAsking(false);
    isLeaving.current = true;
    navigate();
    isLeaving.current = false;
  }

  return {
    isAsking,
    leaveBy,
    close: () => (isNew || hasChanges ? setIsAsking(true) : leaveBy(onLeave)),
    stay: () => setIsAsking(false),
    discard: () => leaveBy(onLeave),
  };
}
