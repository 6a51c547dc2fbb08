import { getField, parseFieldPath } from './fieldPath';
import { type Json, listOf, recordOf, recordsOf } from './json';
import { invalidArgument, RpcError } from './rpcError';
import type { StoredDocument } from './store';
import {
  areEqual,
  areSameKind,
  compareText,
  compareValues,
  parseValue,
  type Value,
} from './values';

const NAME = '__name__';
const MAX_DISJUNCTIONS = 30;
const MAX_LIMIT = 10_000;

type Test = (document: StoredDocument) => boolean;
type ReadField = (document: StoredDocument) => Value | undefined;

interface Order {
  field: string;
  read: ReadField;
  sign: 1 | -1;
}

/** A query in the form that the service runs; see `parseQuery`. */
export interface Query {
  collection: string;
  /** Whether the document belongs to the result, limits aside. */
  matches: Test;
  compare: (a: StoredDocument, b: StoredDocument) => number;
  offset: number;
  limit: number;
  fields?: string[][];
}

const listValues = (value: Value | undefined) => value?.arrayValue?.values ?? [];
const holds = (values: readonly Value[], wanted: Value) => values.some(v => areEqual(v, wanted));

/** What each operator asks of a stored value; a field that a document lacks never matches. */
const OPERATORS: Record<string, (stored: Value, wanted: Value) => boolean> = {
  EQUAL: areEqual,
  NOT_EQUAL: (stored, wanted) => stored.nullValue !== null && !areEqual(stored, wanted),
  LESS_THAN: (stored, wanted) => areSameKind(stored, wanted) && compareValues(stored, wanted) < 0,
  LESS_THAN_OR_EQUAL: (stored, wanted) =>
    areSameKind(stored, wanted) && compareValues(stored, wanted) <= 0,
  GREATER_THAN: (stored, wanted) =>
    areSameKind(stored, wanted) && compareValues(stored, wanted) > 0,
  GREATER_THAN_OR_EQUAL: (stored, wanted) =>
    areSameKind(stored, wanted) && compareValues(stored, wanted) >= 0,
  IN: (stored, wanted) => holds(listValues(wanted), stored),
  NOT_IN: (stored, wanted) => stored.nullValue !== null && !holds(listValues(wanted), stored),
  ARRAY_CONTAINS: (stored, wanted) => holds(listValues(stored), wanted),
  ARRAY_CONTAINS_ANY: (stored, wanted) =>
    listValues(stored).some(value => holds(listValues(wanted), value)),
};

const isNaNValue = (value: Value) => value.doubleValue === 'NaN';

const UNARY_OPERATORS: Record<string, (stored: Value) => boolean> = {
  IS_NULL: stored => stored.nullValue === null,
  IS_NOT_NULL: stored => stored.nullValue !== null,
  IS_NAN: isNaNValue,
  IS_NOT_NAN: stored => stored.nullValue !== null && !isNaNValue(stored),
};

const TAKES_LIST = new Set(['IN', 'NOT_IN', 'ARRAY_CONTAINS_ANY']);

const ORDERS_THE_RESULT = new Set([
  'NOT_EQUAL',
  'NOT_IN',
  'LESS_THAN',
  'LESS_THAN_OR_EQUAL',
  'GREATER_THAN',
  'GREATER_THAN_OR_EQUAL',
  'IS_NOT_NULL',
  'IS_NOT_NAN',
]);

class QueryParser {
  /** Fields compared by more than equality: they order the result unless the query says otherwise. */
  readonly orderingFields = new Set<string>();

  constructor(private readonly root: string) {}

  reader(field: unknown): ReadField {
    if (field === NAME) return ({ path }) => ({ referenceValue: `${this.root}/${path}` });
    const path = parseFieldPath(field);
    return ({ fields }) => getField(fields, path);
  }

  filter(where: Json): Test {
    if (where.compositeFilter) return this.composite(recordOf(where.compositeFilter));
    if (where.unaryFilter) {
      const { op, field } = recordOf(where.unaryFilter);
      return this.comparison(String(op), recordOf(field).fieldPath, UNARY_OPERATORS);
    }
    const { op, field, value } = recordOf(where.fieldFilter);
    const wanted = parseValue(value);
    const name = String(op);
    if (TAKES_LIST.has(name)) {
      const { length } = listValues(wanted);
      if (length === 0 || length > MAX_DISJUNCTIONS) {
        throw invalidArgument(`'${name}' takes between 1 and ${MAX_DISJUNCTIONS} values.`);
      }
    }
    return this.comparison(name, recordOf(field).fieldPath, OPERATORS, wanted);
  }

  private composite({ op, filters }: Json): Test {
    const tests = recordsOf(filters).map(filter => this.filter(filter));
    if (op === 'AND') return document => tests.every(test => test(document));
    if (op === 'OR') return document => tests.some(test => test(document));
    throw invalidArgument(`Unknown composite filter: ${op}`);
  }

  private comparison<T extends Value | undefined>(
    name: string,
    field: unknown,
    operators: Record<string, (stored: Value, wanted: T) => boolean>,
    wanted?: T,
  ): Test {
    const operator = Object.hasOwn(operators, name) ? operators[name] : undefined;
    if (!operator) throw invalidArgument(`Unknown operator: ${name}`);
    if (ORDERS_THE_RESULT.has(name)) this.orderingFields.add(String(field));
    const read = this.reader(field);
    return document => {
      const stored = read(document);
      return stored !== undefined && operator(stored, wanted as T);
    };
  }

  orders(orderBy: unknown): Order[] {
    const orders = recordsOf(orderBy).map(({ field, direction }) =>
      this.order(recordOf(field).fieldPath, direction),
    );
    const lastDirection = orders.at(-1)?.sign === -1 ? 'DESCENDING' : 'ASCENDING';
    for (const field of [...[...this.orderingFields].sort(), NAME]) {
      if (!orders.some(order => order.field === field))
        orders.push(this.order(field, lastDirection));
    }
    return orders;
  }

  private order(field: unknown, direction: unknown): Order {
    return {
      field: String(field),
      read: this.reader(field),
      sign: direction === 'DESCENDING' ? -1 : 1,
    };
  }
}

/** Where a document lies from a cursor: below 0 before it, 0 at it. */
function compareToCursor(document: StoredDocument, orders: readonly Order[], cursor: Value[]) {
  for (const [index, value] of cursor.entries()) {
    const { read, sign } = orders[index]!;
    const order = compareValues(read(document)!, value) * sign;
    if (order !== 0) return order;
  }
  return 0;
}

function parseCursor(cursor: unknown, orders: readonly Order[]) {
  if (!cursor) return undefined;
  const values = listOf(recordOf(cursor).values).map(parseValue);
  if (values.length > orders.length) throw invalidArgument('The cursor has too many values.');
  return { values, isBefore: recordOf(cursor).before === true };
}

/** A limit, an offset or the size of a page. */
export function parseCount(input: unknown, whenMissing: number) {
  if (input === undefined || input === null) return whenMissing;
  const count = Number(input);
  if (!Number.isInteger(count) || count < 0) {
    throw invalidArgument(`Not a count: ${JSON.stringify(input)}`);
  }
  return count;
}

/** `root` is the name of the database's documents; `parent` the path above the collection. */
export function parseQuery(root: string, parent: string, structuredQuery: unknown): Query {
  const { from, where, orderBy, startAt, endAt, offset, limit, select } = recordOf(structuredQuery);
  const { collectionId, allDescendants } = recordsOf(from)[0] ?? {};
  if (typeof collectionId !== 'string' || !collectionId) {
    throw invalidArgument('A query must name its collection.');
  }
  if (allDescendants) {
    throw new RpcError('UNIMPLEMENTED', 'Queries over collections of several parents');
  }
  if (Number(limit) > MAX_LIMIT) throw invalidArgument(`The limit is over ${MAX_LIMIT}.`);

  const parser = new QueryParser(root);
  const filter = where ? parser.filter(recordOf(where)) : () => true;
  const orders = parser.orders(orderBy);
  const start = parseCursor(startAt, orders);
  const end = parseCursor(endAt, orders);
  // Its own name every document has, so the last order needs no look.
  const needed = orders.filter(({ field }) => field !== NAME);

  return {
    collection: parent ? `${parent}/${collectionId}` : collectionId,
    matches(document) {
      if (!filter(document) || needed.some(({ read }) => !read(document))) return false;
      if (start) {
        const place = compareToCursor(document, orders, start.values);
        if (start.isBefore ? place < 0 : place <= 0) return false;
      }
      if (!end) return true;
      const place = compareToCursor(document, orders, end.values);
      return end.isBefore ? place < 0 : place <= 0;
    },
    compare(a, b) {
      for (const { field, read, sign } of orders) {
        const order = field === NAME ? compareText(a.id, b.id) : compareValues(read(a)!, read(b)!);
        if (order !== 0) return order * sign;
      }
      return 0;
    },
    offset: parseCount(offset, 0),
    limit: parseCount(limit, Number.POSITIVE_INFINITY),
    fields: select
      ? recordsOf(recordOf(select).fields)
          .filter(({ fieldPath }) => fieldPath !== NAME)
          .map(({ fieldPath }) => parseFieldPath(fieldPath))
      : undefined,
  };
}

/** The documents of the result, in its order. */
export function runQuery(documents: Iterable<StoredDocument>, query: Query): StoredDocument[] {
  const found: StoredDocument[] = [];
  for (const document of documents) if (query.matches(document)) found.push(document);
  return found.sort(query.compare).slice(query.offset, query.offset + query.limit);
}
