/*
 * Estimates a company's contacts per channel by multiplying its number of leads by fixed rates,
 * for several periods and for the equally long stretch before each.
 */
import { subDays } from 'date-fns';
import { PROJECTS } from '../addresses';
import type { FirestoreStore } from '../firestore/store';

const PERIODS = {
  sevenDays: 7,
  fourteenDays: 14,
  thirtyDays: 30,
  ninetyDays: 90,
  threeHundredSixtyFiveDays: 365,
};

/** How often each channel is used for every job that comes in. */
const CONTACTS_PER_JOB = {
  phoneCall: 1.6,
  directMessage: 0.5,
  sms: 0.7,
  raq: 0.4,
  job: 1,
  profileView: 14,
  jobOpportunity: 0.3,
};

function channel(count: number, previousCount: number) {
  // Growth from nothing counts as 100, and nothing after nothing as 0, which avoids dividing by
  // zero. 3 after 4 gives -25.
  const percentage =
    previousCount === 0 ? (count > 0 ? 100 : 0) : ((count - previousCount) / previousCount) * 100;
  return { count, previousCount, percentage: Math.round(percentage) };
}

/** The company's figures, counted from the leads that it was offered. */
export function buildDashboard(store: FirestoreStore, companyId: number) {
  const offers = store
    .list(PROJECTS.main, `companies/${companyId}/leads`)
    .map(({ fields }) => fields.dateOffered)
    .filter(date => date instanceof Date);
  const now = new Date();
  // Leaves out the start and includes the end, so a lead exactly on the border between two
  // stretches counts once.
  const offered = (from: Date, to: Date) => offers.filter(d => d > from && d <= to).length;

  const periods = Object.entries(PERIODS).map(([period, days]) => {
    const start = subDays(now, days);
    const jobs = offered(start, now);
    const jobsBefore = offered(subDays(start, days), start);
    // Changes are worked out from rounded counts: 3 jobs after 2 give 5 calls after 3, so 67%.
    const channels = Object.entries(CONTACTS_PER_JOB).map(([name, rate]) => [
      name,
      channel(Math.round(jobs * rate), Math.round(jobsBefore * rate)),
    ]);
    return [
      period,
      {
        currentPeriodStartDate: start,
        currentPeriodEndDate: now,
        ...Object.fromEntries(channels),
      },
    ];
  });
  return { companyId, hasDirectories: false, ...Object.fromEntries(periods) };
}
