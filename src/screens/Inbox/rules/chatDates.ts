/*
 * Formats times by their age relative to a given now; the exported formatters differ in their
 * patterns and share one function that chooses among them.
 */
import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { isWithinInterval } from 'date-fns/isWithinInterval';
import { startOfYear } from 'date-fns/startOfYear';
import { subDays } from 'date-fns/subDays';
import { LAST_SEEN_AT, LAST_SEEN_ON } from '../texts';

type Patterns = Record<'today' | 'week' | 'year' | 'other', string>;

function formatByAge(time: number | undefined, now: Date, patterns: Patterns) {
  // Covers 0 and NaN as well as undefined.
  if (!time) return '';
  const isSince = (start: Date) => isWithinInterval(time, { start, end: now });
  if (isSameDay(time, now)) return format(time, patterns.today);
  // Counts from the same time of day: at noon on 15 March, 9 March 12:00 still gets the week
  // pattern but 11:00 does not. A time after today lies in neither interval and gets the full
  // date.
  if (isSince(subDays(now, 6))) return format(time, patterns.week);
  return format(time, isSince(startOfYear(now)) ? patterns.year : patterns.other);
}

export const formatPreviewDate = (time: number | undefined, now: Date) =>
  formatByAge(time, now, { today: 'HH:mm', week: 'EEE', year: 'd MMM', other: 'd MMM yyyy' });

/**
 * Single quotes mark literal words, which date-fns would otherwise read as pattern letters.
 */
export const formatLastSeenDate = (time: number | undefined, now: Date) =>
  formatByAge(time, now, {
    today: `'${LAST_SEEN_AT}' HH:mm`,
    week: `'${LAST_SEEN_ON}' EEEE`,
    year: `'${LAST_SEEN_ON}' do MMMM`,
    other: `'${LAST_SEEN_ON}' do MMMM yyyy`,
  });

/** What stands above a day's messages. */
export const formatMessageDay = (time: number, now: Date) =>
  isSameDay(time, subDays(now, 1))
    ? 'Yesterday'
    : formatByAge(time, now, {
        today: "'Today'",
        week: 'EEEE',
        year: 'd MMMM',
        other: 'd MMMM yyyy',
      });
