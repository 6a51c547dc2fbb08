import { AcceptedStatus, type Lead, LeadStatus } from '@/schemas';
import { Filter, type QueryDescriptor } from '@/services/firestore';
import { EVENT_TYPE } from '@/services/telemetry';

/** Names what one jobs list shows. */
export type JobListFilter =
  | 'ALL'
  | 'NEW_OR_INTERESTED'
  | 'NEW'
  | 'INTERESTED'
  | 'QUOTED'
  | 'BOOKED'
  | 'COMPLETED'
  | 'DECLINED'
  | 'ARCHIVE';

type QueryConditions = Pick<QueryDescriptor, 'queryFilters' | 'compositeFilter'>;

const hasStatus = (status: LeadStatus) => Filter.where('status', '==', status);
const hasProgress = (status: AcceptedStatus) => Filter.where('acceptedStatus', '==', status);
const isClosed = (closed: boolean) => Filter.where('closed', '==', closed);

const declined = [
  Filter.and(isClosed(true), hasStatus(LeadStatus.Offered)),
  hasStatus(LeadStatus.Declined),
  hasStatus(LeadStatus.TentativelyDeclined),
];

const QUERY_CONDITIONS: Record<JobListFilter, QueryConditions> = {
  ALL: {},
  NEW_OR_INTERESTED: {
    compositeFilter: Filter.or(
      hasStatus(LeadStatus.Accepted),
      Filter.and(isClosed(false), hasStatus(LeadStatus.Offered)),
      Filter.and(isClosed(false), hasStatus(LeadStatus.TentativelyAccepted)),
    ),
  },
  NEW: { queryFilters: [isClosed(false), hasStatus(LeadStatus.Offered)] },
  INTERESTED: {
    compositeFilter: Filter.or(
      hasStatus(LeadStatus.Accepted),
      hasStatus(LeadStatus.TentativelyAccepted),
    ),
  },
  QUOTED: { queryFilters: [hasProgress(AcceptedStatus.Quoted)] },
  BOOKED: { queryFilters: [hasProgress(AcceptedStatus.Booked)] },
  COMPLETED: { queryFilters: [hasProgress(AcceptedStatus.Completed)] },
  DECLINED: { compositeFilter: Filter.or(...declined) },
  ARCHIVE: { compositeFilter: Filter.or(...declined, hasProgress(AcceptedStatus.Lost)) },
};

export const convertJobsCompositeFilterToFirestore = (filter: JobListFilter): QueryConditions =>
  QUERY_CONDITIONS[filter];

const { Completed, Lost, Quoted, Booked } = AcceptedStatus;

/** Firestore can't ask for "none of these, or no progress yet", so these leads are left out afterwards. */
const LEFT_OUT: Partial<Record<JobListFilter, AcceptedStatus[]>> = {
  NEW_OR_INTERESTED: [Completed, Lost],
  INTERESTED: [Completed, Lost, Quoted, Booked],
};

export function applyInMemoryFilter<Leads extends Lead[] | undefined>(
  leads: Leads,
  filter: JobListFilter,
): Leads {
  const leftOut = LEFT_OUT[filter];
  if (!leads || !leftOut) return leads;
  return leads.filter(
    ({ acceptedStatus }) => !acceptedStatus || !leftOut.includes(acceptedStatus),
  ) as Leads;
}

const OPEN_EVENTS: Partial<Record<JobListFilter, string>> = {
  ALL: EVENT_TYPE.JOBS_OPEN_ALL_JOBS,
  NEW: EVENT_TYPE.JOBS_OPEN_NEW_REQUESTS,
  INTERESTED: EVENT_TYPE.JOBS_OPEN_INTERESTED_JOBS,
  QUOTED: EVENT_TYPE.JOBS_OPEN_QUOTED,
  BOOKED: EVENT_TYPE.JOBS_OPEN_BOOKED,
  COMPLETED: EVENT_TYPE.JOBS_OPEN_COMPLETED,
  DECLINED: EVENT_TYPE.JOBS_OPEN_NOT_INTERESTED_JOBS,
};

/** The event that a list logs when its jobs arrive, if it has one. */
export const mapJobListFilterToEvent = (filter: JobListFilter) => OPEN_EVENTS[filter];
