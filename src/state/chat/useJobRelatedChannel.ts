import { useEffect, useSyncExternalStore } from 'react';
import { streamManager, useStreamManager } from '@/services/chat';
import { useUserContext } from '@/session';

/** The chat about a job, once it is found. */
export function useJobRelatedChannel(correlationId?: string) {
  const { companyId } = useUserContext();
  const { client } = useStreamManager();
  const channel = useSyncExternalStore(streamManager.subscribe, () =>
    correlationId ? streamManager.getConnection().jobChannels.get(correlationId) : undefined,
  );

  useEffect(() => {
    if (!companyId || !correlationId) return;
    if (!client) return streamManager.retry();
    streamManager.loadJobChannels(companyId, [correlationId]).catch(() => {});
  }, [client, companyId, correlationId]);

  return channel;
}
