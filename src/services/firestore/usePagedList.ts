import { useEffect, useMemo, useState } from 'react';
import { useOnReturn, useWasOpened } from '@/services/focus';
import type { QueryDescriptor } from './descriptor';
import { useFirestoreCollection } from './useFirestoreCollection';

export interface PagedList<Row> {
  /** Absent until the first page has come. */
  rows?: Row[];
  /** There is nothing to show yet. */
  isLoading: boolean;
  /** There is nothing to show, and the list couldn't be read. */
  hasFailed: boolean;
  /** For `PageFooter`. */
  nextPage: 'some' | 'none' | 'loading' | 'failed';
  /** At the end of the list, and after a page that failed. */
  loadMore: () => void;
}

/**
 * A live list that grows as the member scrolls. A page may hold no row, as `toRows` leaves documents out
 * and damaged ones can't be shown, and a list that hasn't grown doesn't ask for the next page. So this
 * reads on until there is a page of rows and, at the end of the list, until there is a further row.
 */
export function usePagedList<T, Row = T>(
  descriptor: QueryDescriptor<T>,
  toRows?: (documents: T[]) => Row[],
): PagedList<Row> {
  const [documents, isWaiting, error, grow, hasMore] = useFirestoreCollection(descriptor);
  const rows = useMemo(
    () => (documents && toRows ? toRows(documents) : (documents as Row[] | undefined)),
    [documents, toRows],
  );
  const count = rows?.length ?? 0;
  const pageSize = descriptor.paginationOptions?.limit ?? 0;
  const [wanted, setWanted] = useState(pageSize);
  /** The documents behind which the next page could not be read: any later answer clears the failure. */
  const [failedBehind, setFailedBehind] = useState<T[]>();
  const hasPageFailed = documents !== undefined && failedBehind === documents;
  useOnReturn(() => setFailedBehind(undefined));
  // For a tab that the member hasn't opened yet the first page will do.
  const wasOpened = useWasOpened();

  const isShort = hasMore && count < wanted;
  const isReadingOn = isShort && wasOpened && !hasPageFailed;
  // The whole list is read anew each time, so one that leaves most documents out grows in few steps.
  const factor = count < pageSize ? 5 : 2;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a listener that fails can take the request for more with it
  useEffect(() => {
    // The rows stay as they are; the data layer has reported the failure.
    if (documents && isReadingOn) grow(factor).catch(() => setFailedBehind(documents));
  }, [documents, error, isReadingOn, grow, factor]);

  const isLoading = count === 0 && (isWaiting || (isShort && !hasPageFailed));
  return {
    rows,
    isLoading,
    hasFailed: count === 0 && !isLoading && (isShort || error !== undefined),
    nextPage: !hasMore ? 'none' : !isShort ? 'some' : hasPageFailed ? 'failed' : 'loading',
    loadMore() {
      if (isReadingOn) return;
      setFailedBehind(undefined);
      setWanted(Math.max(pageSize, count + 1));
    },
  };
}
