import { useQuery } from '@tanstack/react-query';
import { subMonths } from 'date-fns/subMonths';
import { QUERY_KEY_HAS_RECENT_PHOTOS, QUERY_KEY_HAS_RECENT_REVIEWS } from '@/config';
import { countDocs, Filter, FirestoreCollection, timestampFromDate } from '@/services/firestore';
import { useUserContext } from '@/session';

interface RecentActivity {
  queryKey: string;
  staleTime: number;
  /** The collection below the company's document, and the field that dates its records. */
  sub: string;
  dateField: string;
}

/** Whether the company has a record of the last six months; null while there is no answer. */
function useHasRecent({ queryKey, staleTime, sub, dateField }: RecentActivity): boolean | null {
  const { companyId } = useUserContext();

  const { data, isFetching, isError } = useQuery({
    queryKey: [queryKey, companyId],
    staleTime,
    enabled: !!companyId,
    queryFn: async () => {
      const count = await countDocs({
        collection: FirestoreCollection.Companies,
        doc: String(companyId),
        sub: { collection: sub },
        queryFilters: [Filter.where(dateField, '>', timestampFromDate(subMonths(new Date(), 6)))],
      });
      return count > 0;
    },
  });

  return isFetching || isError ? null : (data ?? null);
}

export const useHasRecentPhoto = () =>
  useHasRecent({
    queryKey: QUERY_KEY_HAS_RECENT_PHOTOS,
    staleTime: 5 * 60 * 1000,
    sub: FirestoreCollection.Albums,
    dateField: 'lastPhotoUploadedDate',
  });

export const useHasRecentReviews = () =>
  useHasRecent({
    queryKey: QUERY_KEY_HAS_RECENT_REVIEWS,
    staleTime: 2 * 60 * 1000,
    sub: FirestoreCollection.Reviews,
    dateField: 'dateCreated',
  });
