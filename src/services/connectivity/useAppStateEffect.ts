import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

interface Options {
  disableOnInitialRender?: boolean;
}

/**
 * Runs `onActive` at first, whenever it is another function, and on each return to the foreground;
 * `onBackground` on each move to the background.
 */
export function useAppStateEffect(
  onActive: () => void,
  onBackground?: () => void,
  { disableOnInitialRender = false }: Options = {},
) {
  const isInitialRender = useRef(true);

  useEffect(() => {
    if (!isInitialRender.current || !disableOnInitialRender) onActive();
    isInitialRender.current = false;
  }, [onActive, disableOnInitialRender]);

  useEffect(() => {
    let current = AppState.currentState;
    const subscription = AppState.addEventListener('change', next => {
      if (next === current) return;
      current = next;
      if (next === 'active') onActive();
      if (next === 'background') onBackground?.();
    });
    return () => subscription.remove();
  }, [onActive, onBackground]);
}
