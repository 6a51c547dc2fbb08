import { format } from 'date-fns/format';
import { isToday } from 'date-fns/isToday';
import { isWithinInterval } from 'date-fns/isWithinInterval';
import { isYesterday } from 'date-fns/isYesterday';
import { startOfYear } from 'date-fns/startOfYear';
import { subDays } from 'date-fns/subDays';
import { LAST_SEEN_AT, LAST_SEEN_ON } from '../texts';

type Patterns = Record<'today' | 'week' | 'year' | 'other', string>;

function formatByAge(time: number | undefined, { today, week, year, other }: Patterns) {
  if (!time) return '';
  const end = new Date();
  if (isToday(time)) return format(time, today);
  if (isWithinInterval(time, { start: subDays(end, 6), end })) return format(time, week);
  return format(time, isWithinInterval(time, { start: startOfYear(end), end }) ? year : other);
}

export const formatPreviewDate = (time?: number) =>
  formatByAge(time, { today: 'HH:mm', week: 'EEE', year: 'd MMM', other: 'd MMM yyyy' });

export const formatLastSeenDate = (time?: number) =>
  formatByAge(time, {
    today: `'${LAST_SEEN_AT}' HH:mm`,
    week: `'${LAST_SEEN_ON}' EEEE`,
    year: `'${LAST_SEEN_ON}' do MMMM`,
    other: `'${LAST_SEEN_ON}' do MMMM yyyy`,
  });

/** What stands above a day's messages. */
export const formatMessageDay = (time: number) =>
  isYesterday(time)
    ? 'Yesterday'
    : formatByAge(time, { today: "'Today'", week: 'EEEE', year: 'd MMMM', other: 'd MMMM yyyy' });
