import type { Fields } from './firestore/store';

const isMap = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** The first record with the second merged in: maps entry by entry, anything else replaced. */
export function merged(base: Fields, changes: Fields = {}): Fields {
  const result = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    const old = result[key];
    result[key] = isMap(old) && isMap(value) ? merged(old, value) : value;
  }
  return result;
}

const DATE_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:\d\d)$/;

/** JSON has no dates: ISO date-times in it become timestamps. */
export function withDates(value: unknown): unknown {
  if (typeof value === 'string') return DATE_TIME.test(value) ? new Date(value) : value;
  if (Array.isArray(value)) return value.map(withDates);
  if (!isMap(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, withDates(inner)]));
}
