import { isRecord, recordOf } from './json';
import { invalidArgument } from './rpcError';

/** A stored value in the form in which it travels; one of the fields is set. */
export interface Value {
  nullValue?: null;
  booleanValue?: boolean;
  integerValue?: string;
  doubleValue?: number | 'NaN' | 'Infinity' | '-Infinity';
  timestampValue?: string;
  stringValue?: string;
  bytesValue?: string;
  referenceValue?: string;
  geoPointValue?: { latitude?: number; longitude?: number };
  arrayValue?: { values?: Value[] };
  mapValue?: { fields?: ValueMap };
}

export type ValueMap = Record<string, Value>;

/** Plain values; a Date is a timestamp. */
export type Fields = Record<string, unknown>;

/** What has no plain JavaScript counterpart (bytes, references, places) passes through as it is. */
class Opaque {
  constructor(readonly value: Value) {}
}

/** Timestamps are kept in one form of fixed length, so that they sort as text. */
function parseTimestamp(text: unknown) {
  const match = /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d)(?:\.(\d{1,9}))?(Z|[+-]\d\d:\d\d)$/.exec(
    String(text),
  );
  const date = new Date(match ? `${match[1]}${match[3]}` : Number.NaN);
  if (!match || Number.isNaN(date.getTime())) throw invalidArgument(`Invalid timestamp: ${text}`);
  return `${date.toISOString().slice(0, 19)}.${(match[2] ?? '').padEnd(6, '0').slice(0, 6)}Z`;
}

function parseDouble(value: unknown): Value['doubleValue'] {
  const number = Number(value);
  if (Number.isFinite(number)) return number;
  const text = String(value);
  if (text === 'NaN' || text === 'Infinity' || text === '-Infinity') return text;
  throw invalidArgument(`Invalid number: ${text}`);
}

function parseText(value: unknown) {
  if (typeof value !== 'string') throw invalidArgument('A text value must be a text');
  return value;
}

/** Checks a value that a client sent and brings it into the stored form. */
export function parseValue(input: unknown): Value {
  if (isRecord(input)) {
    const [type, ...others] = Object.keys(input);
    const value = type === undefined ? undefined : input[type];
    if (others.length > 0) throw invalidArgument('A value must have exactly one type');
    switch (type) {
      case 'nullValue':
        return { nullValue: null };
      case 'booleanValue':
        if (typeof value !== 'boolean') throw invalidArgument('A boolean must be true or false');
        return { booleanValue: value };
      case 'integerValue':
        if (!/^-?\d+$/.test(String(value))) throw invalidArgument(`Invalid integer: ${value}`);
        return { integerValue: String(value) };
      case 'doubleValue':
        return { doubleValue: parseDouble(value) };
      case 'timestampValue':
        return { timestampValue: parseTimestamp(value) };
      case 'stringValue':
      case 'bytesValue':
      case 'referenceValue':
        return { [type]: parseText(value) };
      case 'geoPointValue': {
        const { latitude, longitude } = recordOf(value);
        return {
          geoPointValue: { latitude: Number(latitude ?? 0), longitude: Number(longitude ?? 0) },
        };
      }
      case 'arrayValue': {
        const values = recordOf(value).values ?? [];
        if (!Array.isArray(values)) throw invalidArgument('A list must have "values"');
        return { arrayValue: { values: values.map(parseValue) } };
      }
      case 'mapValue':
        return { mapValue: { fields: parseFields(recordOf(value).fields) } };
    }
  }
  throw invalidArgument(`Not a typed value: ${JSON.stringify(input)?.slice(0, 80)}`);
}

export function parseFields(input: unknown): ValueMap {
  if (input === undefined || input === null) return {};
  if (!isRecord(input)) throw invalidArgument('"fields" must be an object');
  return Object.fromEntries(
    Object.entries(input).map(([name, value]) => [name, parseValue(value)]),
  );
}

function encodeValue(value: unknown): Value {
  switch (typeof value) {
    case 'boolean':
      return { booleanValue: value };
    case 'string':
      return { stringValue: value };
    case 'number':
      return Number.isSafeInteger(value) && !Object.is(value, -0)
        ? { integerValue: String(value) }
        : { doubleValue: parseDouble(value) };
    case 'object':
      if (value === null) return { nullValue: null };
      if (value instanceof Date) return { timestampValue: parseTimestamp(value.toISOString()) };
      if (value instanceof Opaque) return value.value;
      if (Array.isArray(value)) return { arrayValue: { values: value.map(encodeValue) } };
      return { mapValue: { fields: encodeFields(value as Fields) } };
    default:
      throw new TypeError(`A ${typeof value} cannot be stored`);
  }
}

function sizeOf(value: Value): number {
  const { stringValue: text = value.referenceValue, arrayValue, mapValue } = value;
  if (text !== undefined) return Buffer.byteLength(text) + 1;
  if (mapValue) return sizeOfFields(mapValue.fields ?? {});
  if (arrayValue) return (arrayValue.values ?? []).reduce((sum, one) => sum + sizeOf(one), 0);
  return value.nullValue === null || value.booleanValue !== undefined ? 1 : 8;
}

/** In bytes, roughly as the database counts them. */
export const sizeOfFields = (fields: ValueMap): number =>
  Object.entries(fields).reduce(
    (sum, [name, value]) => sum + Buffer.byteLength(name) + 1 + sizeOf(value),
    0,
  );

/** Fields without a value are left out. */
export function encodeFields(fields: Fields): ValueMap {
  const encoded: ValueMap = {};
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) encoded[name] = encodeValue(value);
  }
  return encoded;
}

function decodeValue(value: Value): unknown {
  if (value.stringValue !== undefined) return value.stringValue;
  if (value.integerValue !== undefined) return Number(value.integerValue);
  if (value.doubleValue !== undefined) return Number(value.doubleValue);
  if (value.booleanValue !== undefined) return value.booleanValue;
  if (value.timestampValue !== undefined) return new Date(value.timestampValue);
  if (value.mapValue) return decodeFields(value.mapValue.fields ?? {});
  if (value.arrayValue) return (value.arrayValue.values ?? []).map(decodeValue);
  if (value.nullValue === null) return null;
  return new Opaque(value);
}

export function decodeFields(fields: ValueMap): Fields {
  const decoded: Fields = {};
  for (const name in fields) decoded[name] = decodeValue(fields[name]!);
  return decoded;
}

function rankOf(value: Value) {
  if (value.nullValue === null) return 0;
  if (value.booleanValue !== undefined) return 1;
  if (value.integerValue !== undefined || value.doubleValue !== undefined) return 2;
  if (value.timestampValue !== undefined) return 3;
  if (value.stringValue !== undefined) return 4;
  if (value.bytesValue !== undefined) return 5;
  if (value.referenceValue !== undefined) return 6;
  if (value.geoPointValue) return 7;
  return value.arrayValue ? 8 : 9;
}

export const areSameKind = (a: Value, b: Value) => rankOf(a) === rankOf(b);

const isSurrogate = (unit: number) => unit >= 0xd800 && unit <= 0xdfff;

/** Orders text by its UTF-8 bytes, as the database does, not by its UTF-16 units. */
export function compareText(a: string, b: string) {
  if (a === b) return 0;
  const length = Math.min(a.length, b.length);
  for (let i = 0; i < length; i++) {
    const x = a.charCodeAt(i);
    const y = b.charCodeAt(i);
    if (x === y) continue;
    return isSurrogate(x) === isSurrogate(y) ? x - y : isSurrogate(x) ? 1 : -1;
  }
  return a.length - b.length;
}

function compareLists<T>(a: readonly T[], b: readonly T[], compare: (x: T, y: T) => number) {
  const length = Math.min(a.length, b.length);
  for (let i = 0; i < length; i++) {
    const order = compare(a[i]!, b[i]!);
    if (order !== 0) return order;
  }
  return a.length - b.length;
}

function compareNumbers(a: number, b: number) {
  if (Number.isNaN(a) || Number.isNaN(b)) return Number(Number.isNaN(b)) - Number(Number.isNaN(a));
  return a < b ? -1 : Number(a > b);
}

const numberOf = (value: Value) => Number(value.integerValue ?? value.doubleValue);

const bytesOf = ({ bytesValue }: Value) => Buffer.from(bytesValue!, 'base64').toString('latin1');

function sortedEntries({ mapValue }: Value) {
  return Object.entries(mapValue?.fields ?? {}).sort(([a], [b]) => compareText(a, b));
}

/** The order of the database: first by kind, then by value. */
export function compareValues(a: Value, b: Value): number {
  const rank = rankOf(a);
  const difference = rank - rankOf(b);
  if (difference !== 0) return difference;
  switch (rank) {
    case 0:
      return 0;
    case 1:
      return Number(a.booleanValue) - Number(b.booleanValue);
    case 2:
      return compareNumbers(numberOf(a), numberOf(b));
    case 3:
      return compareText(a.timestampValue!, b.timestampValue!);
    case 4:
      return compareText(a.stringValue!, b.stringValue!);
    case 5:
      return compareText(bytesOf(a), bytesOf(b));
    case 6:
      return compareLists(a.referenceValue!.split('/'), b.referenceValue!.split('/'), compareText);
    case 7:
      return (
        compareNumbers(a.geoPointValue!.latitude ?? 0, b.geoPointValue!.latitude ?? 0) ||
        compareNumbers(a.geoPointValue!.longitude ?? 0, b.geoPointValue!.longitude ?? 0)
      );
    case 8:
      return compareLists(a.arrayValue!.values ?? [], b.arrayValue!.values ?? [], compareValues);
    default:
      return compareLists(
        sortedEntries(a),
        sortedEntries(b),
        ([nameA, x], [nameB, y]) => compareText(nameA, nameB) || compareValues(x, y),
      );
  }
}

export const areEqual = (a: Value, b: Value) => compareValues(a, b) === 0;
