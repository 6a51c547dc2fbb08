import { useCallback, useEffect, useState } from 'react';
import { INBOX_SCREEN, JOBS_SCREEN } from '@/config';
import { useStreamManager } from '@/services/chat';
import { useCompanyContext } from '@/session';

const toBadge = (count = 0) => {
  if (count <= 0) return undefined;
  return count < 100 ? String(count) : '99+';
};

const useJobsBadge = () => toBadge(useCompanyContext().companyV2?.leadCounters?.unread);

function useInboxBadge() {
  const { client } = useStreamManager();
  const [count, setCount] = useState<number>();

  useEffect(() => {
    const user = client?.user;
    setCount(user && 'total_unread_count' in user ? user.total_unread_count : undefined);
    const subscription = client?.on(({ total_unread_count, me }) => {
      // Most events say nothing about it. A connection that is back tells it with the user.
      const total = total_unread_count ?? me?.total_unread_count;
      if (total !== undefined) setCount(total);
    });
    return () => subscription?.unsubscribe();
  }, [client]);

  return toBadge(count);
}

/** The unread counts that the main entries show. */
export function useBadges() {
  const jobsBadge = useJobsBadge();
  const inboxBadge = useInboxBadge();

  const getBadgeByScreen = useCallback(
    (screen: string) => {
      if (screen === JOBS_SCREEN) return jobsBadge;
      return screen === INBOX_SCREEN ? inboxBadge : undefined;
    },
    [jobsBadge, inboxBadge],
  );
  return { getBadgeByScreen };
}
