import { set, subDays } from 'date-fns';

const DAY_MS = 24 * 60 * 60 * 1000;

/** Some time in the working day, so many days ago; parts of a day count from now. */
export function dateAgo(days: number) {
  if (days < 1) return new Date(Date.now() - days * DAY_MS);
  const spread = Math.floor(days * 7);
  return set(subDays(new Date(), days), { hours: 8 + (spread % 12), minutes: (spread * 13) % 60 });
}
