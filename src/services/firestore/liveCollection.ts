import type { Cursor, QueryDescriptor } from './descriptor';
import { createObservableState } from './observableState';
import { type CollectionResult, getCollection, onCollectionSnapshot } from './operations';
import { parseList } from './parseFields';
import { reportReadFailure } from './readFailures';

export interface CollectionState<T> {
  data?: T[];
  loading: boolean;
  error?: Error;
  hasMore: boolean;
}

/** What a screen knows of a list: its first page is live from `start` on, later ones are read once. */
export function createLiveCollection<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const { getState, subscribe, update } = createObservableState<CollectionState<T>>({
    loading: true,
    hasMore: true,
  });
  let cursor: Cursor | undefined;
  let laterPages = 0;
  /** The `loadMore` that is under way. */
  let loadingMore: symbol | undefined;
  /** Counts the live snapshots: what was read for an earlier one no longer fits. */
  let version = 0;
  let laterPagesRead: Promise<void> = Promise.resolve();

  function fail(cause: unknown) {
    reportReadFailure(cause, descriptor, appName);
    update({ error: cause as Error, loading: false });
  }

  function withoutRepeats(items: T[]): T[] {
    if (!descriptor.uniqueIdFunc) return items;
    const known = new Set<string | number>();
    return items.filter(item => {
      const id = descriptor.uniqueIdFunc!(item);
      return !known.has(id) && known.add(id);
    });
  }

  function show(data: T[], last: Cursor | undefined, pages: number) {
    cursor = last;
    laterPages = pages;
    update({ data, error: undefined, loading: false, hasMore: last !== undefined });
  }

  const readAfter = (startAfter: Cursor, pages: number) => {
    const { limit, ...options } = descriptor.paginationOptions!;
    const paginationOptions = { ...options, startAfter, limit: limit && limit * pages };
    return getCollection({ ...descriptor, paginationOptions }, appName);
  };

  /** After a live change the rows on screen stay until the later pages have been read again. */
  async function readLaterPages(firstRows: T[], last: Cursor): Promise<void> {
    const readFor = version;
    try {
      const rest = await readAfter(last, laterPages);
      if (readFor !== version) return laterPagesRead;
      const { data = [] } = parseList(rest.data(), descriptor, appName);
      show(withoutRepeats([...firstRows, ...data]), rest.last, laterPages);
    } catch (error) {
      reportReadFailure(error, descriptor, appName);
      if (readFor === version) show(firstRows, last, 0);
    }
  }

  function onNext(page: CollectionResult) {
    version += 1;
    laterPagesRead = Promise.resolve();
    const { data, error } = parseList(page.data(), descriptor, appName);
    if (error) {
      cursor = undefined;
      laterPages = 0;
      update({ data: undefined, error, loading: false });
    } else if (page.last && laterPages > 0) {
      laterPagesRead = readLaterPages(data, page.last);
    } else {
      show(data, page.last, 0);
    }
  }

  async function readNextPage(): Promise<void> {
    await laterPagesRead;
    if (!cursor) return;
    const readFor = version;
    const page = await readAfter(cursor, 1).catch(error => {
      reportReadFailure(error, descriptor, appName);
      throw error;
    });
    if (readFor !== version) return readNextPage();
    if (page.empty) {
      cursor = undefined;
      return update({ hasMore: false });
    }
    const { data, error } = parseList(page.data(), descriptor, appName);
    if (error) {
      cursor = undefined;
      throw error;
    }
    // Whoever hears of this page may ask for the next one at once.
    loadingMore = undefined;
    show(withoutRepeats([...(getState().data ?? []), ...data]), page.last, laterPages + 1);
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

  function start() {
    if (!getState().loading) update({ loading: true });
    try {
      return onCollectionSnapshot({ ...descriptor, onNext, onError: fail }, appName);
    } catch (error) {
      fail(error);
    }
  }

  return { getState, subscribe, start, loadMore };
}
