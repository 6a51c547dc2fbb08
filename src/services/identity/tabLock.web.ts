/** Tabs share the stored tokens, and a refresh token can be spent only once: they take turns. */
export const withTabLock = async <Result>(work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? await navigator.locks.request('identity-tokens', work) : work();
