import { STORAGE_KEY_ACCESS_TOKEN } from '@/config';

/** Tabs share the stored tokens, and a refresh token can be spent only once: they take turns. */
export const withTabLock = async <Result>(work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? await navigator.locks.request('identity-tokens', work) : work();

/** Tells when another tab has removed the tokens, and nobody has logged in since. */
export function onSignOutElsewhere(listener: () => void) {
  const onChange = ({ key }: StorageEvent) => {
    const isAboutToken = key === null || key === STORAGE_KEY_ACCESS_TOKEN;
    if (isAboutToken && !localStorage.getItem(STORAGE_KEY_ACCESS_TOKEN)) listener();
  };
  window.addEventListener('storage', onChange);
  return () => window.removeEventListener('storage', onChange);
}
