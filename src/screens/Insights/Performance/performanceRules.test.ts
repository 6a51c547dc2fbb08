/*
 * Checks the pure rules behind the performance widget through tables: who gets statistics, which
 * periods exist and which comes first, and the wording of the alert and the date range.
 */
import type { Dashboard } from '@/schemas';
import {
  getDateRangeIndicatorText,
  getInitialTimePeriod,
  getJobsAlertBoldText,
  getTimePeriods,
  hasChannelPerformance,
} from './performanceRules';

// The last row shows that pay per lead alone is enough, even with a plan and a level that would
// each rule statistics out.
test.each([
  ['Pro', 'Directory Member', false, true],
  ['ORVLLite', '', undefined, true],
  ['Approved', 'Directory Member', false, false],
  ['Pro', 'Affiliate Member', false, false],
  [undefined, 'Directory Member', undefined, false],
  ['Approved', 'Affiliate Member', true, true],
])('plan %s, level "%s", pay per lead %s: statistics %s', (type, level, isPayPerLead, expected) => {
  const company = { membershipType: type as never, membershipLevel: level };
  expect(hasChannelPerformance(company, { isPayPerLead })).toBe(expected);
});

/**
 * An empty object is enough for a period, since the rules only ask whether it is there.
 */
const dashboardOf = (periods: string[]) =>
  ({ companyId: 7, ...Object.fromEntries(periods.map(period => [period, {}])) }) as Dashboard;

test.each([
  [['sevenDays', 'fourteenDays', 'thirtyDays', 'ninetyDays'], 'thirtyDays'],
  [['sevenDays', 'fourteenDays'], 'fourteenDays'],
  [['ninetyDays', 'threeHundredSixtyFiveDays'], 'sevenDays'],
  [[], 'sevenDays'],
])('with %j the first period is %s', (periods, first) => {
  // The periods go in backwards, to prove that the result follows the enum's order and not the
  // document's.
  const dashboard = dashboardOf(periods.toReversed());
  expect(getTimePeriods(dashboard)).toEqual(periods);
  expect(getInitialTimePeriod(dashboard)).toBe(first);
});

test('the alert and the date range', () => {
  expect([1, 2].map(getJobsAlertBoldText)).toEqual(['1 New homeowner ', '2 New homeowners ']);
  // Months count from 0 in Date, so 11 is December and 0 is January; the range crosses a year
  // without showing it.
  expect(getDateRangeIndicatorText(new Date(2024, 11, 28), new Date(2025, 0, 3))).toBe(
    '28 Dec - 3 Jan',
  );
});
