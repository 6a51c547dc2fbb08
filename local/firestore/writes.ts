import type { Database } from './database';
import { getField, parseFieldPath, withField } from './fieldPath';
import { isRecord, type Json, listOf, recordOf, recordsOf } from './json';
import { invalidArgument, RpcError } from './rpcError';
import type { DocumentChange, StoredDocument } from './store';
import {
  areEqual,
  parseFields,
  parseValue,
  sizeOfFields,
  type Value,
  type ValueMap,
} from './values';

const MAX_SIZE = 2 ** 20;

interface Result {
  updateTime: string;
  transformResults?: Value[];
}

/** The name of a document without the project and the database before it. */
export function pathOfName(root: string, name: unknown): string {
  const path =
    typeof name === 'string' && name.startsWith(`${root}/`) ? name.slice(root.length + 1) : '';
  const segments = path.split('/');
  if (segments.length % 2 !== 0 || segments.includes('')) {
    throw invalidArgument(`Document name "${name}" is invalid.`);
  }
  return path;
}

/** The document that a write is about. */
export function targetOf(root: string, write: Json): string {
  const update = recordOf(write.update).name;
  return pathOfName(root, update ?? write.delete ?? write.verify);
}

function checkPrecondition(condition: unknown, path: string, current?: StoredDocument) {
  if (!isRecord(condition)) return;
  if (condition.exists === true && !current) {
    throw new RpcError('NOT_FOUND', `No document to update: ${path}`);
  }
  if (condition.exists === false && current) {
    throw new RpcError('ALREADY_EXISTS', `Document already exists: ${path}`);
  }
  const { updateTime } = condition;
  if (updateTime === undefined) return;
  // The client writes the time with nanoseconds, of which the last three digits are always 0.
  const wanted = parseValue({ timestampValue: updateTime }).timestampValue;
  if (current?.updateTime !== wanted) {
    throw new RpcError(
      'FAILED_PRECONDITION',
      `The document has changed since it was read: ${path}`,
    );
  }
}

function union(stored: readonly Value[], added: readonly Value[]) {
  const values = [...stored];
  for (const value of added) if (!values.some(v => areEqual(v, value))) values.push(value);
  return values;
}

function add(stored: Value | undefined, amount: Value): Value {
  const isNumber = stored?.integerValue !== undefined || stored?.doubleValue !== undefined;
  if (!isNumber) return amount;
  const sum =
    Number(stored.integerValue ?? stored.doubleValue) +
    Number(amount.integerValue ?? amount.doubleValue);
  return stored.integerValue !== undefined && amount.integerValue !== undefined
    ? { integerValue: String(sum) }
    : { doubleValue: sum };
}

/** The field's new value, and what the client is told about it. */
function transform(change: Json, stored: Value | undefined, time: string): [Value, Value] {
  const values = (list: unknown) => parseValue({ arrayValue: list }).arrayValue!.values!;
  const storedValues = stored?.arrayValue?.values ?? [];
  const list = (result: Value[]): [Value, Value] => [
    { arrayValue: { values: result } },
    { nullValue: null },
  ];
  if (change.setToServerValue === 'REQUEST_TIME') {
    const value = { timestampValue: time };
    return [value, value];
  }
  if (change.increment) {
    const value = add(stored, parseValue(change.increment));
    return [value, value];
  }
  if (change.appendMissingElements) {
    return list(union(storedValues, values(change.appendMissingElements)));
  }
  if (change.removeAllFromArray) {
    const removed = values(change.removeAllFromArray);
    return list(storedValues.filter(value => !removed.some(r => areEqual(r, value))));
  }
  throw invalidArgument('Unknown field transform.');
}

function updatedFields(write: Json, current?: StoredDocument): ValueMap {
  const fields = parseFields(recordOf(write.update).fields);
  if (!isRecord(write.updateMask)) return fields;
  return listOf(write.updateMask.fieldPaths)
    .map(parseFieldPath)
    .reduce(
      (merged, path) => withField(merged, path, getField(fields, path)),
      current?.fields ?? {},
    );
}

/** Applies the writes all together, or none of them when one cannot be done. */
export function commitWrites(
  { store, root, project }: Database,
  writes: readonly Json[],
  uid?: string,
) {
  const time = store.tick();
  const changes = new Map<string, DocumentChange>();

  const writeResults = writes.map((write): Result => {
    const path = targetOf(root, write);
    const before = store.get(project, path);
    const current = changes.has(path) ? changes.get(path)!.after : before;
    checkPrecondition(write.currentDocument, path, current);
    if (write.verify) return { updateTime: time };
    if (write.delete) {
      changes.set(path, { path, before });
      return { updateTime: time };
    }

    let fields = updatedFields(write, current);
    const transformResults = recordsOf(write.updateTransforms).map(change => {
      const fieldPath = parseFieldPath(change.fieldPath);
      const [value, result] = transform(change, getField(fields, fieldPath), time);
      fields = withField(fields, fieldPath, value);
      return result;
    });
    if (sizeOfFields(fields) > MAX_SIZE) throw invalidArgument(`Larger than 1 MiB: ${path}`);
    changes.set(path, { path, before, after: store.document(path, fields, time, current) });
    return transformResults.length > 0
      ? { updateTime: time, transformResults }
      : { updateTime: time };
  });

  const real = [...changes.values()].filter(({ before, after }) => before || after);
  if (real.length > 0) store.commit({ project, time, changes: real }, uid);
  return { writeResults, commitTime: time };
}
