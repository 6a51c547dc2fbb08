import { isSameMonth } from 'date-fns/isSameMonth';
import { useEffect } from 'react';
import { useToday } from '@/services/clock';

/** Reads campaigns again when a month begins, as each month has budgets of its own. */
export function useReadEachMonth(readAt: number, read: () => Promise<unknown>) {
  const now = useToday();
  useEffect(() => {
    if (readAt > 0 && !isSameMonth(readAt, now)) void read();
  }, [readAt, now, read]);
}
