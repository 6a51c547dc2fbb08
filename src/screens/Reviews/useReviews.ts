import { useQueryClient } from '@tanstack/react-query';
import { isAfter } from 'date-fns/isAfter';
import { subMonths } from 'date-fns/subMonths';
import { useEffect } from 'react';
import { QUERY_KEY_HAS_RECENT_REVIEWS } from '@/config';
import type { Review } from '@/schemas';
import { Filter, reviewDocument, usePagedList } from '@/services/firestore';
import { useUserContext } from '@/session';

const isRecent = ({ dateCreated }: Review) =>
  dateCreated !== undefined && isAfter(dateCreated, subMonths(new Date(), 6));

/** The company's reviews, live, ten at a time and newest first. */
export function useReviews() {
  const { companyId } = useUserContext();
  const list = usePagedList({
    ...reviewDocument(companyId),
    queryFilters: [Filter.where('dateCreated', '!=', '')],
    paginationOptions: { orderBy: 'dateCreated', orderDirection: 'desc', limit: 10 },
    uniqueIdFunc: ({ id }) => id,
    enabled: companyId !== undefined,
  });

  // The banner that asks for reviews may still go by an older count.
  const queryClient = useQueryClient();
  const hasRecentReviews = list.rows?.some(isRecent);
  useEffect(() => {
    if (hasRecentReviews)
      queryClient.invalidateQueries({ queryKey: [QUERY_KEY_HAS_RECENT_REVIEWS] });
  }, [hasRecentReviews, queryClient]);

  return list;
}
