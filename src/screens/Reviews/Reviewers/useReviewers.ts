import { Filter, reviewDocument, timestampFromDate, usePagedList } from '@/services/firestore';
import { useUserContext } from '@/session';
import { filterAndMapToReviewers } from '../rules/reviewers';

const LISTED_SINCE = timestampFromDate(new Date('2021-01-25'));

/** The reviewers who left a way to reach them, newest first. */
export function useReviewers() {
  const { companyId } = useUserContext();
  return usePagedList(
    {
      ...reviewDocument(companyId),
      queryFilters: [Filter.where('dateCreated', '>=', LISTED_SINCE)],
      paginationOptions: { orderBy: 'dateCreated', orderDirection: 'desc', limit: 20 },
      uniqueIdFunc: ({ id }) => id,
      enabled: companyId !== undefined,
    },
    filterAndMapToReviewers,
  );
}
