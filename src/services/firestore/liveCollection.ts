import { createObservableState } from '@/services/observableState';
import { type Cursor, collectionPath, type QueryDescriptor, type StoredFields } from './descriptor';
import { Filter } from './filter';
import { isSameValue } from './isSameValue';
import { limitWaiting } from './limitWaiting';
import { joinOpenLists, type News, tellOpenLists } from './openLists';
import { type CollectionResult, getCollection, onCollectionSnapshot } from './operations';
import { type KnownPart, withFirstPage, withNews, withNextPage } from './pagedList';
import { parseDocument, parseList } from './parseFields';
import { reportReadFailure } from './readFailures';

export interface CollectionState<T> {
  /** Once read it stays until something readable takes its place, also beside an error. */
  data?: T[];
  /** There is nothing to show yet. */
  loading: boolean;
  error?: Error;
  hasMore: boolean;
}

/**
 * A document that hasn't changed keeps its object, so that it is neither parsed nor drawn again. So
 * does one that can't be read any more.
 */
function keepUnchanged(
  list: StoredFields[],
  before: StoredFields[],
  isReadable: (fields: StoredFields) => boolean,
) {
  const known = new Map(before.map(fields => [fields._documentId, fields]));
  const documents = new Map<string, StoredFields>();
  for (const fields of list) {
    const id: string = fields._documentId;
    const old = known.get(id);
    const staysAsIs = old && (isSameValue(old, fields) || !isReadable(fields));
    if (!documents.has(id)) documents.set(id, staysAsIs ? old : fields);
  }
  return [...documents.values()];
}

function withoutRepeats<T>(items: T[], { uniqueIdFunc }: QueryDescriptor<T>): T[] {
  if (!uniqueIdFunc) return items;
  const known = new Set<string | number>();
  return items.filter(item => {
    const id = uniqueIdFunc(item);
    return !known.has(id) && known.add(id);
  });
}

/** Firestore takes no more of them in one query. */
const IDS_PER_READ = 30;

/** What a screen knows of a list: its first page is live from `start` on, later ones are read once. */
export function createLiveCollection<T>(descriptor: QueryDescriptor<T>, appName?: string) {
  const { getState, subscribe, update } = createObservableState<CollectionState<T>>({
    loading: true,
    hasMore: true,
  });
  /** What stands behind the rows. */
  let known: KnownPart = { documents: [] };
  /** Those of the first page, once it is known. */
  let liveIds: ReadonlySet<string> | undefined;
  let isOpen = false;
  let isLoadingMore = false;
  /** Ends the listener, so only a new snapshot clears it: a page that was read does not. */
  let listenerError: Error | undefined;
  let hasFailed = false;

  function fail(cause: unknown) {
    hasFailed = true;
    reportReadFailure(cause, descriptor, appName);
    listenerError = cause as Error;
    update({ error: listenerError, loading: false });
  }

  function show({ documents, end }: KnownPart) {
    const isReadable = (fields: StoredFields) => !parseDocument(fields, descriptor, appName).error;
    known = { documents: keepUnchanged(documents, known.documents, isReadable), end };
    const { data, error } = parseList(known.documents, descriptor, appName);
    update({
      data: data ? withoutRepeats(data, descriptor) : getState().data,
      error: listenerError ?? error,
      loading: false,
      hasMore: !error && end !== undefined,
    });
  }

  function onNext(page: CollectionResult) {
    listenerError = undefined;
    liveIds = new Set(page.data().map(({ _documentId }) => _documentId));
    show(withFirstPage(descriptor, known, page));
  }

  function take(news: News) {
    const next = liveIds ? withNews(descriptor, known, news) : known;
    if (next !== known) show(next);
  }

  function readPage(startAfter: Cursor, limit?: number) {
    const paginationOptions = { ...descriptor.paginationOptions, startAfter, limit };
    return getCollection({ ...descriptor, paginationOptions }, appName).catch(error => {
      if (!isOpen) return undefined;
      reportReadFailure(error, descriptor, appName);
      throw error;
    });
  }

  /** Adds the next page. Does nothing while one is on its way, or when there is none to come. */
  async function loadMore(limit = descriptor.paginationOptions?.limit): Promise<void> {
    const { end } = known;
    if (!isOpen || isLoadingMore || !end || !getState().hasMore) return;
    isLoadingMore = true;
    const page = await readPage(end.cursor, limit).finally(() => {
      isLoadingMore = false;
    });
    // A live change may have moved the end.
    if (known.end?.cursor.id !== end.cursor.id) return loadMore(limit);
    if (page) show(withNextPage(known, page, limit));
  }

  /** Reads documents again, and shows them in every list of the collection. */
  async function readAgain(ids: string[]): Promise<void> {
    if (ids.length > IDS_PER_READ) readAgain(ids.slice(IDS_PER_READ));
    const some = ids.slice(0, IDS_PER_READ);
    if (some.length === 0) return;
    const query = {
      ...descriptor,
      queryFilters: [Filter.where('__name__', 'in', some)],
      compositeFilter: undefined,
      paginationOptions: undefined,
    };
    try {
      const found = await getCollection(query, appName);
      const fieldsOf = (id: string) => found.data().find(({ _documentId }) => _documentId === id);
      const news = new Map(some.map(id => [id, fieldsOf(id)]));
      tellOpenLists(collectionPath(descriptor), appName, news);
    } catch (error) {
      // The rows stay as they were.
      if (isOpen) reportReadFailure(error, descriptor, appName);
    }
  }

  /** Reads some of the rows again, unless they are live: nothing tells of a change to them. */
  const refresh = (ids: string[]) => readAgain(ids.filter(id => !liveIds?.has(id)));

  function start() {
    hasFailed = false;
    const { data, loading } = getState();
    if (!data && !loading) update({ loading: true });
    try {
      const collection = collectionPath(descriptor);
      const stop = onCollectionSnapshot({ ...descriptor, onNext, onError: fail }, appName);
      const isPaged = descriptor.paginationOptions?.limit !== undefined;
      const leave = isPaged ? joinOpenLists({ collection, appName, take, readAgain }) : undefined;
      isOpen = true;
      return limitWaiting({ getState, update }, () => {
        stop();
        leave?.();
        isOpen = false;
      });
    } catch (error) {
      fail(error);
    }
  }

  return { getState, subscribe, start, hasFailed: () => hasFailed, loadMore, refresh };
}
