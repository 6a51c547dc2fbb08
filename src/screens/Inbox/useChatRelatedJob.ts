import type { Lead } from '@/schemas';
import { Filter, FirestoreCollection, useFirestoreCollection } from '@/services/firestore';
import { useUserContext } from '@/session';

/** The lead that a channel is about, live. Without a correlation id there is none to wait for. */
export function useChatRelatedJob(correlationId?: string) {
  const { companyId } = useUserContext();
  const enabled = Boolean(companyId && correlationId);
  const [leads, loading] = useFirestoreCollection<Lead>({
    collection: FirestoreCollection.Companies,
    doc: String(companyId),
    sub: { collection: FirestoreCollection.Leads },
    queryFilters: [Filter.where('correlationId', '==', correlationId ?? '')],
    enabled,
  });
  return { data: leads?.[0], loading: enabled && loading };
}
