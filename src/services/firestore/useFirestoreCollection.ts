import { useMemo, useSyncExternalStore } from 'react';
import type { QueryDescriptor } from './descriptor';
import { createLiveCollection } from './liveCollection';
import { useListener } from './useListener';
import { useStableDescriptor } from './useStableDescriptor';

export type CollectionValues<T> = [
  data: T[] | undefined,
  loading: boolean,
  error: Error | undefined,
  loadMore: (limit?: number) => Promise<void>,
  hasMore: boolean,
  refresh: (ids: string[]) => void,
];

/**
 * A list of stored documents, live; with a `limit` its first page is, and `loadMore` adds the next.
 * Of the later ones it shows what the member has changed or opened; `refresh` reads others again.
 *
 *     const [leads, loading, error, loadMore, hasMore] = useFirestoreCollection<Lead>(leadsDescriptor);
 */
export function useFirestoreCollection<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
): CollectionValues<T> {
  const stable = useStableDescriptor(descriptor, appName);
  const list = useMemo(() => createLiveCollection<T>(stable, appName), [stable, appName]);
  const { data, loading, error, hasMore } = useSyncExternalStore(list.subscribe, list.getState);

  useListener(list, descriptor.enabled !== false);

  return [data, loading, error, list.loadMore, hasMore, list.refresh];
}
