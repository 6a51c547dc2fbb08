import {
  Filter,
  reviewDocument,
  timestampFromDate,
  useEnoughRows,
  useFirestoreCollection,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { filterAndMapToReviewers } from '../rules/reviewers';

const LISTED_SINCE = timestampFromDate(new Date('2021-01-25'));
const PAGE_SIZE = 20;

/** The reviewers who left a way to reach them, newest first. */
export function useReviewers() {
  const { companyId } = useUserContext();
  const pages = useFirestoreCollection({
    ...reviewDocument(companyId),
    queryFilters: [Filter.where('dateCreated', '>=', LISTED_SINCE)],
    paginationOptions: { orderBy: 'dateCreated', orderDirection: 'desc', limit: PAGE_SIZE },
    uniqueIdFunc: ({ id }) => id,
    enabled: companyId !== undefined,
  });
  const [reviews, isLoading, error] = pages;
  const reviewersData = filterAndMapToReviewers(reviews ?? []);

  const shown = reviewersData.length;
  const { isLoadingMore, hasPageFailed, loadMore } = useEnoughRows(pages, shown, PAGE_SIZE);

  return {
    reviewersData,
    reviewersDataLoading: shown === 0 && (isLoading || isLoadingMore),
    reviewersDataError: shown === 0 && (hasPageFailed || error !== undefined),
    loadMoreReviewers: loadMore,
  };
}
