import { useEffect, useState } from 'react';
import type { Review } from '@/schemas';
import {
  Filter,
  FirestoreCollection,
  timestampFromDate,
  useFirestoreCollection,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { filterAndMapToReviewers } from '../rules/reviewers';

const LISTED_SINCE = timestampFromDate(new Date('2021-01-25'));
/** With fewer rows there may be nothing to scroll, and so nothing that asks for more. */
const SCREENFUL = 15;

/** The reviewers who left a way to reach them, newest first. */
export function useReviewers() {
  const { companyId } = useUserContext();
  const [reviews, isLoading, error, loadPage, hasMore] = useFirestoreCollection<Review>({
    collection: FirestoreCollection.Companies,
    doc: companyId?.toString(),
    sub: { collection: FirestoreCollection.Reviews },
    queryFilters: [Filter.where('dateCreated', '>=', LISTED_SINCE)],
    paginationOptions: { orderBy: 'dateCreated', orderDirection: 'desc', limit: 20 },
    uniqueIdFunc: ({ id }) => id,
    enabled: companyId !== undefined,
  });
  const reviewersData = filterAndMapToReviewers(reviews ?? []);

  // A page may give no row, and a list that hasn't grown doesn't ask again: read on until it has.
  const [wantedRows, setWantedRows] = useState(SCREENFUL);
  const [hasPageFailed, setHasPageFailed] = useState(false);
  const isShort = hasMore && !hasPageFailed && reviewersData.length < wantedRows;
  useEffect(() => {
    // The data layer has reported the failure.
    if (reviews && isShort) loadPage().catch(() => setHasPageFailed(true));
  }, [reviews, isShort, loadPage]);

  return {
    reviewersData,
    reviewersDataLoading: isLoading || (isShort && reviews !== undefined && !reviewersData.length),
    reviewersDataError: (hasPageFailed || error !== undefined) && !reviewersData.length,
    /** After a failed page too, but only at the member's wish: an empty list always asks for more. */
    loadMoreReviewers() {
      setHasPageFailed(false);
      setWantedRows(Math.max(SCREENFUL, reviewersData.length + 1));
    },
  };
}
