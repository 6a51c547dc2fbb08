import { differenceInSeconds } from 'date-fns/differenceInSeconds';

/** The reason that the member's own switch leaves, on or off. */
export const SET_BY_MEMBER = 'Availability';
const FRESH_SECONDS = 30;

/** Whether the member may use the switch. Any other reason is a lock on the account. */
export const isAvailabilityEnabled = (reasons: string[]) =>
  reasons.length === 0 || (reasons.length === 1 && reasons[0] === SET_BY_MEMBER);

export interface Refresh {
  sentAt: Date;
  /** The `lastFetchedAt` of the record that it was sent for. */
  replaces?: Date | null;
}

export function isFresh(lastFetchedAt: Date | null | undefined, now: Date, refresh?: Refresh) {
  if (!lastFetchedAt) return false;
  const isRecent = (time: Date) => differenceInSeconds(now, time) <= FRESH_SECONDS;
  if (isRecent(lastFetchedAt)) return true;
  // By a clock that runs ahead no record is recent. The answer to a refresh is as old as the request.
  if (!refresh || !isRecent(refresh.sentAt)) return false;
  return !refresh.replaces || lastFetchedAt > refresh.replaces;
}
