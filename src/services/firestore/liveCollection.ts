import { createObservableState } from '@/services/observableState';
import type { Cursor, QueryDescriptor, StoredFields } from './descriptor';
import { isSameValue } from './isSameValue';
import { limitWaiting } from './limitWaiting';
import { type CollectionResult, getCollection, onCollectionSnapshot } from './operations';
import { parseList } from './parseFields';
import { reportReadFailure } from './readFailures';

export interface CollectionState<T> {
  data?: T[];
  loading: boolean;
  error?: Error;
  hasMore: boolean;
}

/** A document that hasn't changed keeps its object, so that it is neither parsed nor drawn again. */
function indexDocuments(list: StoredFields[], before: ReadonlyMap<string, StoredFields>) {
  const documents = new Map<string, StoredFields>();
  for (const fields of list) {
    const id: string = fields._documentId;
    const known = before.get(id);
    if (!documents.has(id)) documents.set(id, known && isSameValue(known, fields) ? known : fields);
  }
  return documents;
}

function withoutRepeats<T>(items: T[], { uniqueIdFunc }: QueryDescriptor<T>): T[] {
  if (!uniqueIdFunc) return items;
  const known = new Set<string | number>();
  return items.filter(item => {
    const id = uniqueIdFunc(item);
    return !known.has(id) && known.add(id);
  });
}

/** What a screen knows of a list: its first page is live from `start` on, later ones are read once. */
export function createLiveCollection<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const { getState, subscribe, update } = createObservableState<CollectionState<T>>({
    loading: true,
    hasMore: true,
  });
  /** What stands behind the rows, by id and in their order. */
  let documents: ReadonlyMap<string, StoredFields> = new Map();
  let livePage: CollectionResult | undefined;
  let cursor: Cursor | undefined;
  let laterPages = 0;
  /** Counts the live snapshots: what was read for an earlier one no longer fits. */
  let version = 0;
  let laterPagesRead: Promise<void> | undefined;
  /** The `loadMore` that is under way. */
  let loadingMore: symbol | undefined;
  /** Ends the listener, so only a new snapshot clears it: a page that was read does not. */
  let listenerError: Error | undefined;
  let hasFailed = false;

  function fail(cause: unknown) {
    hasFailed = true;
    reportReadFailure(cause, descriptor, appName);
    listenerError = cause as Error;
    livePage = undefined;
    update({ error: listenerError, loading: false });
  }

  function show(list: StoredFields[], last: Cursor | undefined, pages: number) {
    documents = indexDocuments(list, documents);
    const { data, error } = parseList([...documents.values()], descriptor, appName);
    cursor = error ? undefined : last;
    laterPages = pages;
    update({
      data: data && withoutRepeats(data, descriptor),
      error: listenerError ?? error,
      loading: false,
      hasMore: cursor !== undefined,
    });
  }

  function readAfter(startAfter: Cursor, pages: number) {
    const { limit, ...options } = descriptor.paginationOptions!;
    const paginationOptions = { ...options, startAfter, limit: limit && limit * pages };
    return getCollection({ ...descriptor, paginationOptions }, appName);
  }

  /** After a live change the rows on screen stay until the later pages have been read again. */
  async function readLaterPages(firstPage: StoredFields[], last: Cursor): Promise<void> {
    const readFor = version;
    try {
      const rest = await readAfter(last, laterPages);
      if (readFor === version) show([...firstPage, ...rest.data()], rest.last, laterPages);
    } catch (error) {
      if (readFor !== version) return;
      reportReadFailure(error, descriptor, appName);
      // Old pages behind the new first one could hide a gap; `loadMore` brings them back.
      show(firstPage, last, 0);
    }
  }

  function onNext(page: CollectionResult) {
    version += 1;
    livePage = page;
    listenerError = undefined;
    laterPagesRead = undefined;
    if (page.last && laterPages > 0) laterPagesRead = readLaterPages(page.data(), page.last);
    else show(page.data(), page.last, 0);
  }

  /** Starts over whenever a live change has overtaken it. */
  async function readNextPage(): Promise<void> {
    const readFor = version;
    await laterPagesRead;
    if (readFor !== version) return readNextPage();
    if (!cursor) return;
    const page = await readAfter(cursor, 1).catch(error => {
      if (readFor !== version) return undefined;
      reportReadFailure(error, descriptor, appName);
      throw error;
    });
    if (!page || readFor !== version) return readNextPage();
    if (page.empty) {
      cursor = undefined;
      return update({ hasMore: false });
    }
    // Whoever hears of this page may ask for the next one at once.
    loadingMore = undefined;
    show([...documents.values(), ...page.data()], page.last, laterPages + 1);
  }

  /** Adds the next page. Does nothing while it runs already, or when there is none to come. */
  async function loadMore(): Promise<void> {
    if (loadingMore || !cursor || !descriptor.paginationOptions) return;
    const own = Symbol('loadMore');
    loadingMore = own;
    try {
      await readNextPage();
    } finally {
      if (loadingMore === own) loadingMore = undefined;
    }
  }

  /** Reads the later pages again: nothing tells of a change to them. */
  function refresh() {
    if (livePage && laterPages > 0) onNext(livePage);
  }

  function start() {
    hasFailed = false;
    if (!getState().loading) update({ loading: true });
    try {
      const stop = onCollectionSnapshot({ ...descriptor, onNext, onError: fail }, appName);
      return limitWaiting({ getState, update }, () => {
        stop();
        // Reads that are still under way come to nothing, and no new one starts.
        version += 1;
        cursor = undefined;
        livePage = undefined;
      });
    } catch (error) {
      fail(error);
    }
  }

  return { getState, subscribe, start, hasFailed: () => hasFailed, loadMore, refresh };
}
