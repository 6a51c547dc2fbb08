import { subMonths } from 'date-fns/subMonths';
import { useState } from 'react';
import { LeadStatus } from '@/schemas';
import { ORDER_BY_TYPE, storeReviewRequest, useSendReviewRequest } from '@/screens/Jobs';
import {
  Filter,
  leadDocument,
  reviewRequestDocument,
  stripUndefined,
  timestampFromDate,
  usePagedList,
} from '@/services/firestore';
import { useUserContext } from '@/session';
import { mergeRequestRows, type ReviewRequestInput, requestKey } from '../rules/requests';

export const DOCUMENTS_PER_PAGE = 10;

/** The last three months, newest first. Without a limit they are read at once. */
function useRecent(dateField: string, limit?: number) {
  // Fixed while the tab is open: a cut-off that moves would make a new query at every render.
  const [cutOff] = useState(() => timestampFromDate(subMonths(new Date(), 3)));
  return {
    queryFilters: [Filter.where(dateField, '>', cutOff)],
    paginationOptions: { orderBy: dateField, orderDirection: 'desc' as const, limit },
    enabled: useUserContext().companyId !== undefined,
  };
}

export const useReviewRequestsData = (limit?: number) =>
  usePagedList({
    ...reviewRequestDocument(useUserContext().companyId),
    ...useRecent('dateCreated', limit),
    uniqueIdFunc: requestKey,
  });

const ACCEPTED = [LeadStatus.Accepted, LeadStatus.TentativelyAccepted];

function useJobsData() {
  const recent = useRecent(ORDER_BY_TYPE.dateOffered, DOCUMENTS_PER_PAGE);
  return usePagedList({
    ...leadDocument(useUserContext().companyId),
    ...recent,
    queryFilters: [...recent.queryFilters, Filter.where('status', 'in', ACCEPTED)],
    uniqueIdFunc: ({ jobId }) => jobId,
  });
}

/** Leaves out absent fields, where a request from a job's page stores null. */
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
  // All requests are read: a lead whose customer has been asked must not be offered again.
  const requests = useReviewRequestsData();
  const [shownRequests, setShownRequests] = useState(DOCUMENTS_PER_PAGE);
  const leads = useJobsData();
  const hasMoreRequests = (requests.rows ?? []).length > shownRequests;
  const isLoading = requests.isLoading || leads.isLoading;
  const nextPage = requests.hasFailed ? 'none' : leads.nextPage;

  return {
    data: mergeRequestRows(requests.rows, leads.rows, shownRequests),
    nextPage: isLoading ? 'loading' : hasMoreRequests ? 'some' : nextPage,
    loadMore() {
      setShownRequests(shownRequests + DOCUMENTS_PER_PAGE);
      leads.loadMore();
    },
    sendReviewRequest: (input: ReviewRequestInput) =>
      storeReviewRequest(companyId, createReviewRequestFromJob(input)),
    sendReminder,
  };
}
