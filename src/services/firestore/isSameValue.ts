import type { StoredFields } from './descriptor';

const hasFields = (value: unknown): value is StoredFields =>
  typeof value === 'object' && value !== null;

/** Compares stored values by content: maps, lists and timestamps are new objects at every read. */
export function isSameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!hasFields(a) || !hasFields(b)) return false;
  const keys = Object.keys(a);
  return (
    Object.getPrototypeOf(a) === Object.getPrototypeOf(b) &&
    keys.length === Object.keys(b).length &&
    keys.every(key => isSameValue(a[key], b[key]))
  );
}
