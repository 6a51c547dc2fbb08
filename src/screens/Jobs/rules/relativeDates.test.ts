/*
 * Runs both date formatters over one table of ages, with rows on either side of the points where
 * the wording changes.
 */
import { subDays } from 'date-fns/subDays';
import { formatRelativeDate, formatSingleJobRelativeDate } from './relativeDates';

/**
 * Just after midnight, elapsed time and calendar days disagree: 23:50 the day before is 20 minutes
 * ago, yet must read "Yesterday".
 */
const now = new Date(2024, 1, 14, 0, 10); // A Wednesday, ten minutes past midnight.
/**
 * Day 0 lies later than now on the same date, and negative days lie in the future.
 */
const daysAgo = (days: number) => subDays(new Date(2024, 1, 14, 23, 50), days);

test.each([
  [-9, 'Friday 23:50', 'Fri, 23 Feb 2024, 23:50'],
  [-1, 'Thursday 23:50', 'Thursday 23:50'],
  [0, '23:50', 'Today 23:50'],
  [1, 'Yesterday 23:50', 'Yesterday 23:50'],
  [2, 'Monday 23:50', 'Monday 23:50'],
  [6, 'Thursday 23:50', 'Thursday 23:50'],
  [7, 'Over a week', 'Wed, 07 Feb 2024, 23:50'],
  [14, 'Over 2 weeks', 'Wed, 31 Jan 2024, 23:50'],
  [21, 'Over 3 weeks', 'Wed, 24 Jan 2024, 23:50'],
  [30, 'Over 3 weeks', 'Mon, 15 Jan 2024, 23:50'],
  [31, 'Over a month', 'Sun, 14 Jan 2024, 23:50'],
  [186, 'Over 6 months', 'Sat, 12 Aug 2023, 23:50'],
  [365, 'Over 6 months', 'Tue, 14 Feb 2023, 23:50'],
  [366, 'Over a year', 'Mon, 13 Feb 2023, 23:50'],
])('%d calendar days ago', (days, inList, onJob) => {
  expect(formatRelativeDate(daysAgo(days), now)).toBe(inList);
  expect(formatSingleJobRelativeDate(daysAgo(days), now)).toBe(onJob);
});
