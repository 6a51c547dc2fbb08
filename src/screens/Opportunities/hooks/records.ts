// What the screens read of the jobs board's own Firebase project.
import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useState } from 'react';
import { fetchCustomAuthToken, JOBS_BOARD_SENTRY_TAG } from '@/api';
import { type JBLead, JBLeadSource, JBLeadStatus } from '@/schemas';
import {
  boardJobDocument,
  boardLeadDocument,
  boardTradeDocument,
  Filter,
  FirebaseAdditionalAppName,
  type QueryDescriptor,
  timestampFromDate,
} from '@/services/firestore';
import {
  useSecondaryFirestoreCollection,
  useSecondaryFirestoreDocOnce,
  useSecondaryFirestoreDocument,
  useUserContext,
} from '@/session';
import { splitCredits } from '../rules/credits';

const APP = FirebaseAdditionalAppName.JOBS_BOARD;

/**
 * One shared object, so that the error keeps its identity from render to render.
 */
const NO_COMPANY = new Error(
  'Unable to retrieve trade info, there was a problem retrieving the companyId',
);

const useJobsBoardFirestoreDoc = <T>(descriptor: QueryDescriptor<T>) =>
  useSecondaryFirestoreDocument<T>(descriptor, APP, fetchCustomAuthToken);

const useJobsBoardFirestoreDocOnce = <T>(descriptor: QueryDescriptor<T>) =>
  useSecondaryFirestoreDocOnce<T>(descriptor, APP, fetchCustomAuthToken);

const useJobsBoardFirestoreCollection = <T>(descriptor: QueryDescriptor<T>) =>
  useSecondaryFirestoreCollection<T>(descriptor, APP, fetchCustomAuthToken);

/**
 * The `jobId` tag is left out altogether when there is no id.
 */
export const reportContext = (action: string, jobId?: string) => ({
  tags: { module: JOBS_BOARD_SENTRY_TAG, ...(jobId && { jobId }) },
  extra: { action },
});

/** Why a read gave no job. */
export function jobErrorOf(failure?: Error & { code?: unknown }) {
  // The read itself went well, so the document is simply not there.
  if (!failure) return 'not-found';
  // Looks for a part of the code, so a prefixed one such as "firestore/permission-denied" matches
  // too. An error without a code becomes the text "undefined" and ends as "unknown".
  return String(failure.code).includes('permission-denied') ? 'job-not-available' : 'unknown';
}

/** Read once: the job doesn't change under the member's eyes. */
export function useJob(jobId: string) {
  const [job, loading, failure, refetch] = useJobsBoardFirestoreDocOnce({
    ...boardJobDocument(jobId),
    sentryContext: reportContext('Fetch job', jobId),
  });
  // This is "not-found" whenever there is no failure, even while loading or with a job at hand.
  // The next step sorts out those cases.
  const error = jobErrorOf(failure);
  // When a job that was read is read again, only a refusal counts.
  const isFine = loading || (job && error !== 'job-not-available');
  // If a second read fails for lack of a connection, the job stays and no error is given. If it is
  // refused, the error is given along with the job.
  return { job, loading, error: isFine ? undefined : error, refetch } as const;
}

export function useTrade() {
  const { companyId } = useUserContext();
  // Called even without a company, since hooks can't be skipped; `enabled` holds back the read.
  const [trade, isLoading, error] = useJobsBoardFirestoreDoc({
    ...boardTradeDocument(companyId),
    enabled: Boolean(companyId),
    sentryContext: reportContext('Fetch trade'),
  });
  if (!companyId) return { trade: undefined, isLoading: false, error: NO_COMPANY };
  // Data at hand outweighs an error, so a screen that has a trade keeps it.
  return { trade, isLoading, error: trade ? undefined : error };
}

/**
 * Reads the company's leads that match `filter`. Without a filter nothing is read, which callers
 * use when they have nothing to ask for. A missing company is reported as an error, not as an
 * empty list.
 */
function useLeads(filter: Filter | undefined, action: string, jobId?: string) {
  const { companyId } = useUserContext();
  const [leads, loading, error] = useJobsBoardFirestoreCollection({
    ...boardLeadDocument(companyId),
    compositeFilter: filter,
    enabled: Boolean(companyId && filter),
    sentryContext: reportContext(action, jobId),
  });
  if (!companyId) return { leads: undefined, loading: false, error: NO_COMPANY };
  return { leads, loading, error: leads ? undefined : error };
}

/** The trade's interest in one job, live. */
export function useLead(jobId: string) {
  const { leads, ...state } = useLeads(Filter.where('jobId', '==', jobId), 'Fetch lead', jobId);
  // `lead` is undefined both while loading and when there is none; `loading` and `error` tell
  // these apart.
  return { lead: leads?.[0], ...state };
}

/** Which of these jobs the trade has a lead for, live. */
export function useJobsWithLead(jobIds: string[]) {
  // Firestore rejects an `in` filter with an empty list, so no ids means no query.
  const filter = jobIds.length > 0 ? Filter.where('jobId', 'in', jobIds) : undefined;
  // Loading and failure are dropped here: an empty result can also mean that the leads aren't
  // known yet.
  const { leads = [] } = useLeads(filter, 'Fetch leads under way');
  return leads.map(({ jobId }) => jobId);
}

/** The credits that hadn't expired when the caller first showed. */
export function useTradeLeads() {
  // Held in state because a new time on each render would make a new query each time.
  const [now] = useState(() => timestampFromDate(new Date()));
  const { leads, ...state } = useLeads(Filter.where('expiryDate', '>', now), 'Fetch trade leads');
  return { ...splitCredits(leads ?? []), ...state };
}

/**
 * Narrows by source and status after the read, as the queries below ask for only part of this.
 * Leads that haven't arrived count as none.
 */
const billed = (leads: JBLead[] | undefined, status: JBLeadStatus) =>
  leads?.filter(lead => lead.source === JBLeadSource.Billed && lead.status === status) ?? [];

/** What was charged in the month of `date`, and what may still be. */
export function useBilledLeads(date: Date) {
  const action = 'Fetch trade leads for spending';
  // Any day of a month gives the same bounds: 15 May asks for the first moment of 1 May up to the
  // last of 31 May, both included.
  const month = useLeads(
    Filter.and(
      Filter.where('dateLeadAccepted', '>=', timestampFromDate(startOfMonth(date))),
      Filter.where('dateLeadAccepted', '<=', timestampFromDate(endOfMonth(date))),
    ),
    action,
  );
  // A query of its own, because the range above matches only leads that have a `dateLeadAccepted`.
  // It doesn't depend on `date`. The caller sees loading until both are done.
  const pending = useLeads(Filter.where('status', '==', JBLeadStatus.Pending), action);
  return {
    confirmedLeads: billed(month.leads, JBLeadStatus.Accepted),
    pendingLeads: billed(pending.leads, JBLeadStatus.Pending),
    loading: month.loading || pending.loading,
    error: month.error ?? pending.error,
  };
}
