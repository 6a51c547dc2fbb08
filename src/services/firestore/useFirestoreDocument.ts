import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { QueryDescriptor } from './descriptor';
import { createLiveDocument } from './liveDocument';
import { useStableDescriptor } from './useStableDescriptor';

export type DocumentValues<T> = [data: T | undefined, loading: boolean, error: Error | undefined];

/**
 * One stored document, live. A document that doesn't exist gives no data and no error.
 *
 *     const [lead, loading, error] = useFirestoreDocument<Lead>(leadDescriptor);
 */
export function useFirestoreDocument<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
): DocumentValues<T> {
  const stable = useStableDescriptor(descriptor, appName);
  const document = useMemo(() => createLiveDocument<T>(stable, appName), [stable, appName]);
  const { data, loading, error } = useSyncExternalStore(document.subscribe, document.getState);

  const isEnabled = descriptor.enabled !== false;
  useEffect(() => (isEnabled ? document.start() : undefined), [document, isEnabled]);

  return [data, loading, error];
}
