import { useEffect, useRef, useState } from 'react';
import { useOnReturn } from '@/services/focus';
import type { CollectionValues } from './useFirestoreCollection';

/** Pages that only fill a list grow by this factor: a past of thousands takes a few of them. */
const GROWTH = 5;
/** One of thousands could outlast the time limit of a read. */
const LARGEST_PAGE = 500;

/**
 * For a list that leaves documents out: a page may give it no row, and a list that hasn't grown
 * doesn't ask for the next. So this reads on until there is a page of rows and, whenever the member
 * reaches the end, until there is a further one.
 */
export function useEnoughRows<T>(
  [documents, , , loadPage, hasMore]: CollectionValues<T>,
  rows: number,
  pageSize: number,
) {
  const [wanted, setWanted] = useState(pageSize);
  const [hasFailed, setHasFailed] = useState(false);
  const isShort = documents !== undefined && hasMore && rows < wanted;
  const isLoadingMore = isShort && !hasFailed;

  const nextPageSize = useRef(pageSize * GROWTH);
  useEffect(() => {
    if (!documents || !isLoadingMore) return;
    // The rows stay as they are; the data layer has reported the failure.
    loadPage(nextPageSize.current).catch(() => setHasFailed(true));
    nextPageSize.current = Math.min(nextPageSize.current * GROWTH, LARGEST_PAGE);
  }, [documents, isLoadingMore, loadPage]);

  useOnReturn(() => setHasFailed(false));

  return {
    isLoadingMore,
    hasPageFailed: isShort && hasFailed,
    /** At the end of the list, and after a page that failed. */
    loadMore() {
      if (isLoadingMore) return;
      nextPageSize.current = pageSize;
      setHasFailed(false);
      setWanted(Math.max(pageSize, rows + 1));
    },
  };
}
