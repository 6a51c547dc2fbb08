import type { ComponentType } from 'react';
import {
  ALL_JOBS,
  BOOKED,
  CALL_SMS,
  COMPLETED,
  DECLINED,
  INTERESTED,
  NEW_REQUESTS,
  QUOTED,
} from '@/config';
import { SecureContactList } from '../CallsAndSms';
import { JobsList } from './JobsList';

interface JobsTab {
  name: string;
  label: string;
  Content: ComponentType;
}

const callsAndSms: JobsTab = { name: CALL_SMS, label: 'Calls/SMS', Content: SecureContactList };

const jobsTabs: JobsTab[] = [
  { name: ALL_JOBS, label: 'All', Content: () => <JobsList jobListFilter="NEW_OR_INTERESTED" /> },
  { name: NEW_REQUESTS, label: 'New', Content: () => <JobsList jobListFilter="NEW" /> },
  callsAndSms,
  { name: INTERESTED, label: 'Interested', Content: () => <JobsList jobListFilter="INTERESTED" /> },
  { name: QUOTED, label: 'Quoted', Content: () => <JobsList jobListFilter="QUOTED" /> },
  { name: BOOKED, label: 'Booked', Content: () => <JobsList jobListFilter="BOOKED" /> },
  { name: COMPLETED, label: 'Completed', Content: () => <JobsList jobListFilter="COMPLETED" /> },
  { name: DECLINED, label: 'Archive', Content: () => <JobsList jobListFilter="ARCHIVE" /> },
];

export const getJobsTabs = (hasCallsAndSms: boolean) =>
  hasCallsAndSms ? jobsTabs : jobsTabs.filter(tab => tab !== callsAndSms);
