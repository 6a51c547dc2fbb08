import { config } from '@/config';
import { sendRequest } from '@/services/http';
import type { WatchConnection } from './connection.types';

const PROBE_INTERVAL = 2_000;

const localServicesAnswer = () =>
  sendRequest({ method: 'GET', url: `${config.localServicesUrl}/local` }).then(
    () => true,
    () => false,
  );

/** The phones' library listens to `navigator.connection`, which misses the browser going offline. */
export const watchConnection: WatchConnection = listener => {
  let latestCheck: symbol | undefined;
  let nextProbe: ReturnType<typeof setTimeout> | undefined;

  async function check() {
    const thisCheck = Symbol();
    latestCheck = thisCheck;
    clearTimeout(nextProbe);
    // A machine without any network calls itself offline, yet reaches the services that it runs.
    const mustProbe = !navigator.onLine && !!config.localServicesUrl;
    const isOnline = mustProbe ? await localServicesAnswer() : navigator.onLine;
    if (thisCheck !== latestCheck) return;
    listener({ isConnected: isOnline, isInternetReachable: isOnline });
    if (mustProbe) nextProbe = setTimeout(check, PROBE_INTERVAL);
  }

  window.addEventListener('online', check);
  window.addEventListener('offline', check);
  void check();

  return () => {
    latestCheck = undefined;
    clearTimeout(nextProbe);
    window.removeEventListener('online', check);
    window.removeEventListener('offline', check);
  };
};
