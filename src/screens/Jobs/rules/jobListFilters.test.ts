import { AcceptedStatus, type Lead, LeadStatus } from '@/schemas';
import type { Filter } from '@/services/firestore';
import {
  applyInMemoryFilter,
  convertJobsCompositeFilterToFirestore,
  type JobListFilter,
} from './jobListFilters';

const TABS: JobListFilter[] = [
  'NEW_OR_INTERESTED',
  'NEW',
  'INTERESTED',
  'QUOTED',
  'BOOKED',
  'COMPLETED',
  'ARCHIVE',
];

function passes(lead: Partial<Lead>, filter: Filter): boolean {
  if ('and' in filter) return filter.and.every(part => passes(lead, part));
  if ('or' in filter) return filter.or.some(part => passes(lead, part));
  return lead[filter.field as keyof Lead] === filter.value;
}

function isListed(lead: Partial<Lead>, tab: JobListFilter) {
  const { queryFilters = [], compositeFilter } = convertJobsCompositeFilterToFirestore(tab);
  return (
    queryFilters.every(filter => passes(lead, filter)) &&
    (!compositeFilter || passes(lead, compositeFilter)) &&
    applyInMemoryFilter([lead as Lead], tab).length === 1
  );
}

const { Offered, Accepted, TentativelyAccepted, Declined, TentativelyDeclined } = LeadStatus;
const { Interested, Quoted, Booked, Completed, Lost } = AcceptedStatus;

test.each<[LeadStatus, AcceptedStatus | undefined, 'closed' | 'open', JobListFilter[]]>([
  [Offered, undefined, 'open', ['NEW_OR_INTERESTED', 'NEW']],
  [Offered, undefined, 'closed', ['ARCHIVE']],
  [TentativelyAccepted, undefined, 'open', ['NEW_OR_INTERESTED', 'INTERESTED']],
  [TentativelyAccepted, undefined, 'closed', ['INTERESTED']],
  [Accepted, undefined, 'closed', ['NEW_OR_INTERESTED', 'INTERESTED']],
  [Accepted, Interested, 'open', ['NEW_OR_INTERESTED', 'INTERESTED']],
  [Accepted, Quoted, 'open', ['NEW_OR_INTERESTED', 'QUOTED']],
  [Accepted, Booked, 'open', ['NEW_OR_INTERESTED', 'BOOKED']],
  [Accepted, Completed, 'open', ['COMPLETED']],
  [Accepted, Lost, 'open', ['ARCHIVE']],
  [TentativelyDeclined, undefined, 'open', ['ARCHIVE']],
  [Declined, Booked, 'closed', ['BOOKED', 'ARCHIVE']],
])('a job that is %s, %s and %s', (status, acceptedStatus, state, tabs) => {
  const lead = { status, acceptedStatus, closed: state === 'closed' };
  expect(TABS.filter(tab => isListed(lead, tab))).toEqual(tabs);
});
