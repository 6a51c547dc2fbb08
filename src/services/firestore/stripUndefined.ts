/** A copy without the keys that hold no value; null, false, 0 and "" stay. */
export const stripUndefined = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
