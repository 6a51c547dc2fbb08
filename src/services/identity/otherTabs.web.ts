import { STORAGE_KEY_ACCESS_TOKEN } from '@/config';

/** Tabs share the stored tokens, and a refresh token can be spent only once: they take turns. */
export const withTabLock = async <Result>(work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? await navigator.locks.request('identity-tokens', work) : work();

/** Tells when another tab has stored other tokens, or removed them. */
export function onTokenChangeElsewhere(listener: () => void) {
  const onChange = ({ key }: StorageEvent) => {
    if (key === null || key === STORAGE_KEY_ACCESS_TOKEN) listener();
  };
  window.addEventListener('storage', onChange);
  return () => window.removeEventListener('storage', onChange);
}
