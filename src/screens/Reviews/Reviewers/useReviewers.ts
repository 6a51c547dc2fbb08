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
  const [reviews, isLoading, , loadPage, hasMore] = useFirestoreCollection<Review>({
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
  const isShort = hasMore && reviewersData.length < wantedRows;
  useEffect(() => {
    // After a failure, which the data layer has reported, the next scroll to the end tries again.
    if (reviews && isShort) loadPage().catch(() => setWantedRows(0));
  }, [reviews, isShort, loadPage]);

  return {
    reviewersData,
    reviewersDataLoading: isLoading || (isShort && reviews !== undefined && !reviewersData.length),
    loadMoreReviewers: () => setWantedRows(Math.max(SCREENFUL, reviewersData.length + 1)),
  };
}
