import { subMonths } from 'date-fns/subMonths';
import { useState } from 'react';
import { LeadStatus } from '@/schemas';
import { ORDER_BY_TYPE, storeReviewRequest, useSendReviewRequest } from '@/screens/Jobs';
import {
  type DocumentPath,
  Filter,
  leadDocument,
  reviewRequestDocument,
  stripUndefined,
  timestampFromDate,
  useFirestoreCollection,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { mergeRequestRows, type ReviewRequestInput, requestKey } from '../rules/requests';

export const DOCUMENTS_PER_PAGE = 10;
const ORDER_DIRECTION = 'desc';

interface Source<T> {
  documents: (companyId?: number) => DocumentPath<T>;
  dateField: string;
  uniqueIdFunc: (item: T) => string;
  filters?: Filter[];
  /** Without it the whole list is live. */
  limit?: number;
}

/** The company's documents of the last three months, newest first. */
function useRecent<T>({ documents, dateField, uniqueIdFunc, filters = [], limit }: Source<T>) {
  const { companyId } = useUserContext();
  // Fixed while the tab is open: a moving bound would be a new query at every render.
  const [cutOff] = useState(() => timestampFromDate(subMonths(new Date(), 3)));
  const [data, loading, , loadMore, canLoadMore] = useFirestoreCollection({
    ...documents(companyId),
    queryFilters: [Filter.where(dateField, '>', cutOff), ...filters],
    paginationOptions: { orderBy: dateField, orderDirection: ORDER_DIRECTION, limit },
    uniqueIdFunc,
    enabled: companyId !== undefined,
  });
  return { data, loading, loadMore, canLoadMore };
}

export const useReviewRequestsData = (limit?: number) =>
  useRecent({
    documents: reviewRequestDocument,
    dateField: 'dateCreated',
    uniqueIdFunc: requestKey,
    limit,
  });

const useJobsData = () =>
  useRecent({
    documents: leadDocument,
    dateField: ORDER_BY_TYPE.dateOffered,
    uniqueIdFunc: ({ jobId }) => jobId,
    filters: [Filter.where('status', 'in', [LeadStatus.Accepted, LeadStatus.TentativelyAccepted])],
    limit: DOCUMENTS_PER_PAGE,
  });

/** Unlike a request from a job's page, this one leaves out what is absent. */
const createReviewRequestFromJob = (input: ReviewRequestInput) => ({
  fullName: input.name,
  ...stripUndefined({
    email: input.email || undefined,
    phone: input.phone || undefined,
    jobId: input.jobId,
    categoryId: input.categoryId || undefined,
    uniqueName: input.uniqueName || undefined,
  }),
});

/** Recent requests, and recent leads that have none yet, as one list. */
export function useRequestReview() {
  const { companyId } = useUserContext();
  const { sendReminder } = useSendReviewRequest();
  // All of them, as any may be for one of the leads: its customer must not be asked again.
  const requests = useReviewRequestsData();
  const [shownRequests, setShownRequests] = useState(DOCUMENTS_PER_PAGE);
  const leads = useJobsData();
  const hasFailed = !requests.data && !requests.loading;
  const hasMoreRequests = (requests.data ?? []).length > shownRequests;

  return {
    data: mergeRequestRows(requests.data, leads.data, shownRequests),
    loading: requests.loading || leads.loading,
    canLoadMore: !hasFailed && (hasMoreRequests || leads.canLoadMore),
    loadMore() {
      setShownRequests(shownRequests + DOCUMENTS_PER_PAGE);
      // After a failure the rows stay as they are; the data layer has reported it.
      return leads.loadMore().catch(() => {});
    },
    sendReviewRequest: (input: ReviewRequestInput) =>
      storeReviewRequest(companyId, createReviewRequestFromJob(input)),
    sendReminder,
  };
}
