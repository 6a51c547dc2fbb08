import type { StoredFields } from './descriptor';

const hasFields = (value: unknown): value is StoredFields =>
  typeof value === 'object' && value !== null;

/**
 * Compares stored values by content: maps, lists and timestamps are new objects at every read. A
 * field without a value counts as none.
 */
export function isSameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!hasFields(a) || !hasFields(b)) return false;
  if (a instanceof Date) return b instanceof Date && a.getTime() === b.getTime();
  return (
    Object.getPrototypeOf(a) === Object.getPrototypeOf(b) &&
    Object.keys(a).every(key => isSameValue(a[key], b[key])) &&
    Object.keys(b).every(key => key in a || b[key] === undefined)
  );
}
