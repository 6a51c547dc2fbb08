import { createObservableState } from '@/services/observableState';
import type { QueryDescriptor } from './descriptor';
import { limitWaiting } from './limitWaiting';
import { parseDocument } from './parseFields';
import { reportReadFailure } from './readFailures';
import { followDocument } from './sharedDocuments';

export interface DocumentState<T> {
  /** Once read it stays until something readable takes its place, also beside an error. */
  data?: T;
  /** There is nothing to show yet. */
  loading: boolean;
  error?: Error;
}

/** What a screen knows of one stored document, kept up to date from `start` on. */
export function createLiveDocument<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const { getState, subscribe, update } = createObservableState<DocumentState<T>>({
    loading: true,
  });
  let hasFailed = false;

  function fail(cause: unknown) {
    hasFailed = true;
    reportReadFailure(cause, descriptor, appName);
    update({ error: cause as Error, loading: false });
  }

  function start() {
    hasFailed = false;
    const { data: shown, loading } = getState();
    if (!shown && !loading) update({ loading: true });
    try {
      const stop = followDocument(descriptor, appName, {
        onNext(snapshot) {
          const fields = snapshot.data();
          // A document that is deleted while open keeps its last record.
          if (!fields) return update({ error: undefined, loading: false });
          const { data: known } = getState();
          const { data = known, error } = parseDocument(fields, descriptor, appName, known);
          update({ data, error, loading: false });
        },
        onError: fail,
      });
      return limitWaiting({ getState, update }, stop);
    } catch (error) {
      fail(error);
    }
  }

  return { getState, subscribe, start, hasFailed: () => hasFailed };
}
