import { differenceInSeconds } from 'date-fns/differenceInSeconds';

const FRESH_SECONDS = 30;

/** A request to the server to renew a record. */
export interface Refresh {
  sentAt: Date;
  /** The `lastFetchedAt` of the record that it was sent for. */
  replaces?: Date | null;
}

/** Whether the server has renewed a record lately, although its clock isn't the device's. */
export function isFresh(lastFetchedAt: Date | null | undefined, now: Date, refresh?: Refresh) {
  if (!lastFetchedAt) return false;
  const isRecent = (time: Date) => differenceInSeconds(now, time) <= FRESH_SECONDS;
  if (isRecent(lastFetchedAt)) return true;
  // By a clock that runs ahead no record is recent. The answer to a refresh is as old as the request.
  if (!refresh || !isRecent(refresh.sentAt)) return false;
  return !refresh.replaces || lastFetchedAt > refresh.replaces;
}
