/*
 * Holds the decisions and wordings of the performance widget as pure functions, apart from any
 * component. They settle who sees statistics, which periods a dashboard has and which one opens
 * first, and how a change, a waiting count and a date range are put into words. One table keyed by
 * period supplies both labels and phrases.
 */
import { tessal } from '@bwk/style';
import { format } from 'date-fns/format';
import { counted } from '@/components';
import { MEMBERSHIP_LEVEL_TYPE } from '@/config';
import {
  type Company,
  type CompanyV2,
  type Dashboard,
  MembershipProductSizes,
  TimePeriodsEnum,
} from '@/schemas';
import { PERCENTAGE_LABELS } from '../texts';

const { SevenDays, FourteenDays, ThirtyDays, NinetyDays, ThreeHundredSixtyFiveDays } =
  TimePeriodsEnum;

/**
 * The element type admits undefined so that includes accepts a company without a membershipType;
 * undefined isn't in the list, so such a company fails the check.
 */
const channelPerformanceAllowedMembershipsTypes: (MembershipProductSizes | undefined)[] = [
  MembershipProductSizes.Existing,
  MembershipProductSizes.Lite,
  MembershipProductSizes.Standard,
  MembershipProductSizes.Pro,
  MembershipProductSizes.ORVLLite,
  MembershipProductSizes.ORVLStandard,
  MembershipProductSizes.ORVLPro,
];

/** Statistics are for members who pay for leads, one by one or with their plan. */
export const hasChannelPerformance = (
  company?: Pick<Company, 'membershipType' | 'membershipLevel'>,
  companyV2?: Pick<CompanyV2, 'isPayPerLead'>,
) =>
  !!companyV2?.isPayPerLead ||
  (channelPerformanceAllowedMembershipsTypes.includes(company?.membershipType) &&
    company?.membershipLevel !== MEMBERSHIP_LEVEL_TYPE.AFFILIATE_MEMBER);

/**
 * The order matters twice: it is the order of the buttons, and getInitialTimePeriod searches from
 * the end to find the longest period.
 */
export const TIME_PERIODS_DEFAULT_DATA = [SevenDays, FourteenDays, ThirtyDays];

/**
 * The Record type makes the compiler demand an entry for each period. The phrases begin with a
 * space because they are set directly after the percentage.
 */
const TIME_PERIODS: Record<TimePeriodsEnum, { label: string; percentageText: string }> = {
  [SevenDays]: { label: '7d', percentageText: ' in last week' },
  [FourteenDays]: { label: '14d', percentageText: ' in last 14 days' },
  [ThirtyDays]: { label: '30d', percentageText: ' in last 30 days' },
  [NinetyDays]: { label: '90d', percentageText: ' in last 90 days' },
  [ThreeHundredSixtyFiveDays]: { label: '1yr', percentageText: ' in last year' },
};

export const getTimePeriodLabel = (period: TimePeriodsEnum) => TIME_PERIODS[period].label;
export const getPercentageText = (period: TimePeriodsEnum) => TIME_PERIODS[period].percentageText;

/**
 * Filters the enum's values, so the result keeps the enum's order whatever order the document has.
 * A dashboard without periods gives an empty list, not undefined.
 */
export const getTimePeriods = (dashboard: Dashboard) =>
  Object.values(TimePeriodsEnum).filter(period => dashboard[period]);

/**
 * Takes the longest default period that has figures: with seven and fourteen days it is fourteen.
 * Figures for ninety days alone don't count, so that case falls back to seven, as does an absent
 * dashboard.
 */
export const getInitialTimePeriod = (dashboard?: Dashboard) =>
  TIME_PERIODS_DEFAULT_DATA.findLast(period => dashboard?.[period]) ?? SevenDays;

/**
 * The number is inserted as it is, without rounding, and a negative one keeps its own minus sign
 * after the label.
 */
export function getPercentageString(change: number) {
  if (change === 0) return PERCENTAGE_LABELS.NO_CHANGE;
  return `${change > 0 ? PERCENTAGE_LABELS.UP : PERCENTAGE_LABELS.DOWN}${change}%`;
}

/**
 * Splits at zero just as getPercentageString does; the two must agree, or the colour would
 * contradict the words.
 */
export function getPercentageColor(change: number) {
  if (change === 0) return tessal.tokenColorBlueGrey;
  return change > 0 ? tessal.tokenColorSystemGreen : tessal.tokenColorSystemOrange;
}

/**
 * Ends in a space because the regular text follows directly: 1 gives "1 New homeowner " and 2
 * gives "2 New homeowners ".
 */
export const getJobsAlertBoldText = (count: number) => `${counted(count, 'New homeowner')} `;

export const getDateRangeIndicatorText = (start: Date, end: Date) =>
  `${format(start, 'd MMM')} - ${format(end, 'd MMM')}`;
