import { Filter, leadDocument, useFirestoreCollection } from '@/services/firestore';
import { useUserContext } from '@/session';

/** The lead that a channel is about, live. Without a correlation id there is none to wait for. */
export function useChatRelatedJob(correlationId?: string) {
  const { companyId } = useUserContext();
  const enabled = Boolean(companyId && correlationId);
  const [leads, loading] = useFirestoreCollection({
    ...leadDocument(companyId),
    queryFilters: [Filter.where('correlationId', '==', correlationId ?? '')],
    enabled,
  });
  return { data: leads?.[0], loading: enabled && loading };
}
