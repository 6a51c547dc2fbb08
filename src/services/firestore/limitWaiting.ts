import { REQUEST_TIME_LIMIT, TimeLimitError } from '@/services/http';

interface Waiting {
  getState(): { loading: boolean };
  update(change: { loading: false; error: Error }): void;
}

/**
 * A listener that can't reach the server says nothing, which would leave a loader for good. It goes
 * on listening after the time limit, so that a late answer takes the error's place.
 */
export function limitWaiting({ getState, update }: Waiting, stopListening: () => void) {
  const timer = setTimeout(() => {
    if (!getState().loading) return;
    update({ loading: false, error: new TimeLimitError('A read', REQUEST_TIME_LIMIT) });
  }, REQUEST_TIME_LIMIT);
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}
