import { isSameMonth } from 'date-fns/isSameMonth';
import { useEffect } from 'react';
import { useNow } from '@/services/clock';

/** Renews a query of campaigns. A new month has budgets of its own, also for those that had none. */
export function useReadEachMonth(readAt: number, read: () => Promise<unknown>) {
  const now = useNow();
  useEffect(() => {
    if (readAt > 0 && !isSameMonth(readAt, now)) void read();
  }, [readAt, now, read]);
}
