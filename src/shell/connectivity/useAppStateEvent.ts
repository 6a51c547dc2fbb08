import { useEffect } from 'react';
import { AppState } from 'react-native';
import { EVENT_TYPE, flushKinesisEvents, logEvent } from '@/services/telemetry';
import { onAppFocusQueryCache } from './queryCache';

/** Records when the app opens, leaves the foreground and comes back. */
export function useAppStateEvent() {
  useEffect(() => {
    logEvent(EVENT_TYPE.APP_INITIAL_OPEN);
    let previous = AppState.currentState;

    const subscription = AppState.addEventListener('change', next => {
      if (next === previous) return;
      onAppFocusQueryCache(next);
      if (previous === 'background' && next === 'active') logEvent(EVENT_TYPE.APP_IN_FOREGROUND);
      else if (next === 'background') {
        logEvent(EVENT_TYPE.APP_CLOSE);
        flushKinesisEvents();
      }
      previous = next;
    });
    return () => subscription.remove();
  }, []);
}
