import { subMinutes } from 'date-fns/subMinutes';
import { AcceptedStatus, type Lead, LeadStatus } from '@/schemas';
import { findJobToPrompt } from './findJobToPrompt';

const DAY = 24 * 60;
const now = new Date(2026, 5, 2, 12);
const ago = (minutes: number) => subMinutes(now, minutes);
const job = (jobId: string, minutes: number, fields: Partial<Lead> = {}) =>
  ({ jobId, status: LeadStatus.Accepted, dateResponded: ago(minutes), ...fields }) as Lead;

test.each<[string, Lead[], string | undefined]>([
  ['accepted too lately or too long ago', [job('A', 9), job('B', 7 * DAY + 1)], undefined],
  ['accepted a week ago', [job('A', 7 * DAY)], 'A'],
  ['not confirmed yet', [job('A', 60, { status: LeadStatus.TentativelyAccepted })], undefined],
  ['quoted already', [job('A', 60, { acceptedStatus: AcceptedStatus.Quoted })], undefined],
  ['the latest, across the end of a month', [job('A', 3 * DAY), job('B', DAY)], 'B'],
  ['asked lately', [job('A', 60, { progressModalViewedDate: ago(9) }), job('B', 90)], undefined],
  ['asked a while ago', [job('A', 60, { progressModalViewedDate: ago(11) }), job('B', 90)], 'B'],
])('%s', (_, jobs, jobId) => {
  expect(findJobToPrompt(jobs, now)?.jobId).toBe(jobId);
});
