// What the server does with a query, for documents that have been read already.
import type { QueryDescriptor, StoredFields } from './descriptor';
import type { Filter, FilterOperator } from './filter';
import { isSameValue } from './isSameValue';

// biome-ignore lint/suspicious/noExplicitAny: a stored value may be anything
type Test = (stored: any, wanted: any) => boolean;

/** Timestamps compare like numbers; values of two kinds never match. */
const ofOneKind =
  (test: Test): Test =>
  (stored, wanted) =>
    stored?.constructor === wanted?.constructor && test(stored, wanted);

const TESTS: Record<FilterOperator, Test> = {
  '==': isSameValue,
  '!=': (stored, wanted) => stored !== null && !isSameValue(stored, wanted),
  '>': ofOneKind((stored, wanted) => stored > wanted),
  '>=': ofOneKind((stored, wanted) => stored >= wanted),
  '<=': ofOneKind((stored, wanted) => stored <= wanted),
  in: (stored, wanted: unknown[]) => wanted.some(value => isSameValue(stored, value)),
};

function passes(filter: Filter, fields: StoredFields): boolean {
  if ('and' in filter) return filter.and.every(part => passes(part, fields));
  if ('or' in filter) return filter.or.some(part => passes(part, fields));
  const stored = fields[filter.field];
  return stored !== undefined && TESTS[filter.operator](stored, filter.value);
}

const ID = '_documentId';

/** Whether a document is among a query's results, limits aside. */
export function belongsTo(query: QueryDescriptor, fields: StoredFields): boolean {
  const { queryFilters = [], compositeFilter, paginationOptions } = query;
  return (
    fields[paginationOptions?.orderBy ?? ID] !== undefined &&
    queryFilters.every(filter => passes(filter, fields)) &&
    (!compositeFilter || passes(compositeFilter, fields))
  );
}

/** Below 0 when `a` comes before `b` in the query's order. */
export function comparePlaces(query: QueryDescriptor, a: StoredFields, b: StoredFields): number {
  const { orderBy = ID, orderDirection } = query.paginationOptions ?? {};
  const field = isSameValue(a[orderBy], b[orderBy]) ? ID : orderBy;
  if (a[field] === b[field]) return 0;
  const isRising = orderBy === ID || orderDirection === 'asc';
  return a[field] < b[field] === isRising ? -1 : 1;
}
