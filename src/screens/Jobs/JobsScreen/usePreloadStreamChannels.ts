import { useEffect } from 'react';
import type { Lead } from '@/schemas';
import { streamManager, useStreamManager } from '@/services/chat';
import { useUserContext } from '@/session';

/** Finds the chats of the listed jobs in advance, so that a job opens with its chat at hand. */
export function usePreloadStreamChannels(jobs?: Lead[]) {
  const { companyId } = useUserContext();
  const { client } = useStreamManager();

  useEffect(() => {
    if (!client || !companyId || !jobs) return;
    const correlationIds = jobs.flatMap(({ correlationId }) => correlationId ?? []);
    // After a failure the job's own screen looks for the chat.
    streamManager.loadJobChannels(companyId, correlationIds).catch(() => {});
  }, [client, companyId, jobs]);
}
