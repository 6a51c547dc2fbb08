const LONGEST = 30_000;

/** How long to wait before the next attempt, after so many failed ones in a row. */
export const growingPause = (earlierFailures: number) =>
  Math.min(1000 * 2 ** earlierFailures, LONGEST);
