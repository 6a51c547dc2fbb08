import { useEffect, useState } from 'react';
import type { Lead } from '@/schemas';

const PATIENCE = 10_000;

/** Whether the homeowner's details stay away; every change of the job starts the wait afresh. */
export function useHasWaitedTooLong(job: Lead, isWaiting: boolean) {
  const [hasWaited, setHasWaited] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed job restarts the wait.
  useEffect(() => {
    if (!isWaiting) return setHasWaited(false);
    const timer = setTimeout(() => setHasWaited(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [job, isWaiting]);

  return isWaiting && hasWaited;
}
