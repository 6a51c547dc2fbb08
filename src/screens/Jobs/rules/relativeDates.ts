import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';

const DATE_LABELS = {
  OVER_A_WEEK: 'Over a week',
  OVER_TWO_WEEKS: 'Over 2 weeks',
  OVER_THREE_WEEKS: 'Over 3 weeks',
  OVER_A_MONTH: 'Over a month',
  OVER_SIX_MONTHS: 'Over 6 months',
  OVER_A_YEAR: 'Over a year',
};

/** From how many calendar days on a label holds, oldest first. */
const AGE_LABELS: [days: number, label: string][] = [
  [366, DATE_LABELS.OVER_A_YEAR],
  [186, DATE_LABELS.OVER_SIX_MONTHS],
  [31, DATE_LABELS.OVER_A_MONTH],
  [21, DATE_LABELS.OVER_THREE_WEEKS],
  [14, DATE_LABELS.OVER_TWO_WEEKS],
  [7, DATE_LABELS.OVER_A_WEEK],
];

/** The age of a list entry: "09:05", "Yesterday 09:05", "Monday 09:05", "Over a week". */
export function formatRelativeDate(date: Date, now: Date): string {
  const daysAgo = differenceInCalendarDays(now, date);
  const ageLabel = AGE_LABELS.find(([days]) => daysAgo >= days)?.[1];
  if (ageLabel) return ageLabel;
  if (daysAgo === 0) return format(date, 'HH:mm');
  return format(date, daysAgo === 1 ? "'Yesterday' HH:mm" : 'eeee HH:mm');
}

/** The date of one event of a job: "Today 09:05", "Monday 09:05", "Mon, 05 Feb 2024, 09:05". */
export function formatSingleJobRelativeDate(date: Date | null | undefined, now: Date): string {
  if (!date) return '';
  const daysAgo = differenceInCalendarDays(now, date);
  if (daysAgo === 0) return format(date, "'Today' HH:mm");
  if (daysAgo === 1) return format(date, "'Yesterday' HH:mm");
  return format(date, Math.abs(daysAgo) < 7 ? 'eeee HH:mm' : 'EEE, dd LLL yyyy, HH:mm');
}
