/*
 * Pins down the pure rules for credits, formats, lead statuses and spend with small worked cases.
 * The current time is passed in as an argument, so no clock has to be faked.
 */
import type { JBJobSummary } from '@/api';
import type { JBLead, JBTrade } from '@/schemas';
import { endOf, obstacleOf, renewalOf, splitCredits } from './credits';
import { formatPrice, getLeadsRemainingText } from './formats';
import { splitJobs } from './leadStatus';
import { monthLabel, spendRows } from './spend';

/**
 * Lets a case name only the fields that matter; the cast hides the rest from the type checker.
 */
const leads = (...fields: object[]) => fields as JBLead[];

test('only a lead that waits for the homeowner, or was answered, moves its job', () => {
  const jobs = ['A', 'B', 'C'].map(id => ({ id }) as JBJobSummary);
  const lists = splitJobs(jobs, [
    { jobId: 'A', status: 'HomeownerDeclined' },
    { jobId: 'A', status: 'Pending' },
    { jobId: 'B', status: 'Accepted' },
    { jobId: 'C', status: 'HomeownerClosed' },
  ]);
  // A has two awaiting leads and the later one, Pending, wins. B and C have leads too, but with
  // statuses that don't move a job.
  expect(lists).toEqual({
    jobs: [{ id: 'B' }, { id: 'C' }],
    jobsAwaitingResponse: [{ id: 'A' }],
    awaitingJobsStatuses: new Map([['A', 'Pending']]),
  });
});

test('prices and counts', () => {
  expect([25, 12.5, 30.456, 1200].map(formatPrice)).toEqual(['25', '12.50', '30.46', '1200']);
  expect([0, 1, 5].map(getLeadsRemainingText).join()).toBe(
    'No leads left,1 lead left,5 leads left',
  );
});

// The rows follow the order of the checks in `obstacleOf`: the first row fails both permission
// checks, yet reports only 'upgrade'.
test.each([
  [{ canExpressInterestByDefault: false, canExpressInterest: false }, 'upgrade'],
  [{ canExpressInterest: false }, 'check_your_account'],
  [{}, 'no_remaining_leads'],
  [{ canViewPrices: true }, undefined],
  [{ leadsRemaining: 1 }, undefined],
])('a trade without credits and with %j meets %s', (fields, obstacle) => {
  // The starting point has no credits, so a row without fields of its own ends at the last check.
  const trade = { canExpressInterestByDefault: true, canExpressInterest: true, leadsRemaining: 0 };
  expect(obstacleOf({ ...trade, ...fields } as JBTrade)).toBe(obstacle);
});

test('every open lead that is not an extra is a subscription credit', () => {
  const status = 'Open';
  const all = leads({ status }, { status, source: 'Extra' }, { status: 'Pending' });
  expect(splitCredits(all)).toEqual({ subscriptionLeads: [all[0]], extraLeads: [all[1]] });
});

// Renewal falls at 23:59 on 1 April. From 00:30 that day less than 24 hours remain, which counts
// as 0 whole days and gives no countdown.
test.each([
  ['2025-03-29T10:00', { days: '3 days', date: '1/4/2025' }],
  ['2025-03-31T10:00', { days: '1 day', date: '1/4/2025' }],
  ['2025-04-01T00:30', undefined],
  ['2025-04-09T10:00', undefined],
])('on %s a period that ends on 31 March renews in %j', (now, countdown) => {
  expect(renewalOf(new Date('2025-03-31T23:59'), new Date(now))).toEqual(countdown);
});

// The countdown runs to a day after the expiry: from noon on the 8th to 09:00 on the 11th is 2
// whole days, to 23:00 it is 3. The lead without an expiry date is passed over.
test.each([
  ['09:00', '2 days'],
  ['23:00', '3 days'],
])('extra credits end with the first, at %s in %s', (time, days) => {
  const expiring = (when: string) => ({ expiryDate: new Date(`2025-04-${when}`) });
  const extras = leads(expiring('20T09:00'), {}, expiring(`10T${time}`));
  expect(endOf(extras, new Date('2025-04-08T12:00'))).toEqual({ days, date: '10/4/2025' });
});

// Added as floating-point numbers, 0.7, 0.2 and 0.1 come out just under 1. The lead without a
// price adds nothing to the amount but still counts as the fourth.
test('spend adds up to the penny, and is pending only in the current month', () => {
  const confirmed = leads({ price: 0.7 }, { price: 0.2 }, { price: 0.1 }, {});
  const pending = leads({ price: 15 });
  expect(spendRows(confirmed, pending, true)).toMatchObject([
    { header: 'Confirmed spend', amount: 1, leadCount: 4 },
    { header: 'Pending spend', amount: 15, leadCount: 1 },
  ]);
  expect(spendRows([], pending, false)).toEqual([]);
});

test('only a month of an earlier year names its year', () => {
  const now = new Date(2025, 2, 31);
  expect(monthLabel(new Date(2025, 0, 31), now)).toBe('January');
  expect(monthLabel(new Date(2024, 11, 31), now)).toBe('December 2024');
});
