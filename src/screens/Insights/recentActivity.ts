import { useQuery } from '@tanstack/react-query';
import { subMonths } from 'date-fns/subMonths';
import { QUERY_KEY_HAS_RECENT_PHOTOS, QUERY_KEY_HAS_RECENT_REVIEWS } from '@/config';
import {
  albumDocument,
  countDocs,
  Filter,
  reviewDocument,
  timestampFromDate,
} from '@/services/firestore';
import { useUserContext } from '@/session';

interface RecentActivity {
  queryKey: string;
  staleTime: number;
  /** The company's records, and the field that dates them. */
  records: typeof albumDocument | typeof reviewDocument;
  dateField: string;
}

/** Whether the company has a record of the last six months; null until there is an answer. */
function useHasRecent({ queryKey, staleTime, records, dateField }: RecentActivity): boolean | null {
  const { companyId } = useUserContext();

  const { data } = useQuery({
    queryKey: [queryKey, companyId],
    staleTime,
    enabled: !!companyId,
    queryFn: async () => {
      const count = await countDocs({
        ...records(companyId),
        queryFilters: [Filter.where(dateField, '>', timestampFromDate(subMonths(new Date(), 6)))],
      });
      return count > 0;
    },
  });

  // The old answer stays while it is renewed: without it the to-do list would go and come back.
  return data ?? null;
}

export const useHasRecentPhoto = () =>
  useHasRecent({
    queryKey: QUERY_KEY_HAS_RECENT_PHOTOS,
    staleTime: 5 * 60 * 1000,
    records: albumDocument,
    dateField: 'lastPhotoUploadedDate',
  });

export const useHasRecentReviews = () =>
  useHasRecent({
    queryKey: QUERY_KEY_HAS_RECENT_REVIEWS,
    staleTime: 2 * 60 * 1000,
    records: reviewDocument,
    dateField: 'dateCreated',
  });
