import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createObservableState } from '@/services/observableState';
import type { QueryDescriptor } from './descriptor';
import type { DocumentState } from './liveDocument';
import { getSingleDoc } from './operations';
import { parseDocument } from './parseFields';
import { reportReadFailure } from './readFailures';
import type { DocumentValues } from './useFirestoreDocument';
import { useStableDescriptor } from './useStableDescriptor';

type DocumentRead<T> = Omit<DocumentState<T>, 'loading'>;

function createDocumentRead<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const { getState, subscribe, update } = createObservableState<DocumentState<T>>({
    loading: true,
  });
  let latestRead = 0;

  async function read(): Promise<DocumentRead<T>> {
    try {
      const fields = await getSingleDoc(descriptor, appName);
      return fields ? parseDocument(fields, descriptor, appName) : {};
    } catch (error) {
      reportReadFailure(error, descriptor, appName);
      return { error: error as Error };
    }
  }

  async function refetch() {
    const thisRead = ++latestRead;
    const { data: shown } = getState();
    update({ loading: !shown });
    const answer = await read();
    const { data = shown, error } = answer;
    if (thisRead === latestRead) update({ data, error, loading: false });
    return answer;
  }

  return { getState, subscribe, refetch };
}

/** One stored document, read when the screen opens and by `refetch`, which also gives the answer. */
export function useFirestoreDocumentOnce<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
): [...DocumentValues<T>, refetch: () => Promise<DocumentRead<T>>] {
  const stable = useStableDescriptor(descriptor, appName);
  const document = useMemo(() => createDocumentRead<T>(stable, appName), [stable, appName]);
  const { data, loading, error } = useSyncExternalStore(document.subscribe, document.getState);

  const isEnabled = descriptor.enabled !== false;
  useEffect(() => {
    if (isEnabled) document.refetch();
  }, [document, isEnabled]);

  return [data, loading, error, document.refetch];
}
