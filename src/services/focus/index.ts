import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

/**
 * Runs when the member comes back to the caller's screen, from another screen or another app.
 * Outside of all screens there is only the latter.
 */
export function useOnReturn(action: (from: 'screen' | 'app') => unknown) {
  const navigation = useContext(NavigationContext);
  const run = useEffectEvent(action);

  useEffect(() => {
    const stopListening = navigation?.addListener('focus', () => run('screen'));
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active' && navigation?.isFocused() !== false) run('app');
    });
    return () => {
      stopListening?.();
      subscription?.remove();
    };
  }, [navigation]);
}

/** Whether the member has been on the caller's screen: tabs can be drawn before they are opened. */
export function useWasOpened() {
  const navigation = useContext(NavigationContext);
  const [wasOpened, setWasOpened] = useState(() => navigation?.isFocused() !== false);
  useOnReturn(() => setWasOpened(true));
  return wasOpened;
}
