let usual: typeof setTimeout | undefined;

/**
 * In the background Android calls no timer, not even one without a delay, and the Firestore client
 * sends nothing without those. There they run as idle callbacks instead.
 */
export function keepUrgentTimers(isInBackground: boolean) {
  if (!isInBackground) {
    if (usual) globalThis.setTimeout = usual;
    usual = undefined;
    return;
  }
  const start = usual ?? globalThis.setTimeout;
  usual = start;
  const startOrRun = (call: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) =>
    delay > 0 ? start(call, delay, ...args) : requestIdleCallback(() => call(...args));
  globalThis.setTimeout = startOrRun as typeof setTimeout;
}
