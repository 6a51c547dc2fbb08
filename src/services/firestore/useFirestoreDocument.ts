import { useMemo, useSyncExternalStore } from 'react';
import type { QueryDescriptor } from './descriptor';
import { createLiveDocument } from './liveDocument';
import { useListener } from './useListener';
import { useStableDescriptor } from './useStableDescriptor';

export type DocumentValues<T> = [data: T | undefined, loading: boolean, error: Error | undefined];

/**
 * One stored document, live. A document that doesn't exist gives no data and no error.
 *
 *     const [lead, loading, error] = useFirestoreDocument(leadDocument(companyId, jobId));
 */
export function useFirestoreDocument<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
): DocumentValues<T> {
  const stable = useStableDescriptor(descriptor, appName);
  const document = useMemo(() => createLiveDocument<T>(stable, appName), [stable, appName]);
  const { data, loading, error } = useSyncExternalStore(document.subscribe, document.getState);

  useListener(document, descriptor.enabled !== false);

  return [data, loading, error];
}
