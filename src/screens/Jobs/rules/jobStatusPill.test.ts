import { AcceptedStatus, LeadSource, LeadStatus } from '@/schemas';
import { getJobStatusPill, type JobStatus } from './jobStatusPill';

const { Offered, Accepted, TentativelyAccepted, Declined, TentativelyDeclined } = LeadStatus;
const { Booked, Completed } = AcceptedStatus;

test.each<[string | undefined, Partial<JobStatus>]>([
  ['New', { status: Offered }],
  ['Job closed', { status: Offered, jobClosed: true }],
  ['Not for me', { status: Declined }],
  ['Not for me', { status: TentativelyDeclined, jobClosed: true }],
  ['Interested', { status: Accepted }],
  ['Booked', { status: TentativelyAccepted, acceptedStatus: Booked }],
  ['Completed', { status: Accepted, acceptedStatus: Completed, jobClosed: true }],
  [
    'Contact details received',
    { status: Accepted, acceptedStatus: Completed, jobSource: LeadSource.JobsBoard },
  ],
  ['Interested', { status: TentativelyAccepted, jobSource: LeadSource.JobsBoard }],
  [undefined, { acceptedStatus: Booked }],
])('%s', (label, job) => {
  expect(getJobStatusPill({ jobClosed: false, ...job })?.label).toBe(label);
});
