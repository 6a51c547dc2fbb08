import type { z } from 'zod';
import { FirestoreCollection } from './collections';
import type { QueryDescriptor, StoredFields } from './descriptor';
import { readableFields } from './readableFields';
import { reportReadFailure } from './readFailures';
import { findSchemaForCollection } from './schemaLookup';

type Parsed<T> = { data: T; error?: undefined } | { data?: undefined; error: Error };

/** The document was read, but doesn't fit its schema. */
export class DamagedDocumentError extends Error {}

/** Without the company's records no screen opens, and without the user's nobody can opt out. */
const READ_BY_FIELD: string[] = [
  FirestoreCollection.Company,
  FirestoreCollection.Companies,
  FirestoreCollection.Users,
];

const results = new WeakMap<StoredFields, z.ZodSafeParseResult<unknown>>();

/** Parses each fields object once, and so reports a damaged document once. */
function parseOnce(
  schema: z.ZodType,
  fields: StoredFields,
  descriptor: QueryDescriptor,
  appName?: string,
) {
  const known = results.get(fields);
  if (known) return known;
  const result = schema.safeParse(fields);
  results.set(fields, result);
  if (!result.success) {
    reportReadFailure(result.error, descriptor, appName, fields._documentId);
  }
  return result;
}

const noSchemaError = ({ collection }: QueryDescriptor) =>
  new Error(`No schema found for collection: ${collection}`);

/** In a company's or user's record, `known` stands in for damaged fields: it is what was read before. */
export function parseDocument<T>(
  fields: StoredFields,
  descriptor: QueryDescriptor<T>,
  appName?: string,
  known?: T,
): Parsed<T> {
  const schema = findSchemaForCollection(descriptor, appName);
  if (!schema) return { error: noSchemaError(descriptor) };
  const result = parseOnce(schema, fields, descriptor, appName);
  if (result.success) return { data: result.data as T };
  if (!descriptor.sub && READ_BY_FIELD.includes(descriptor.collection)) {
    return { data: readableFields(schema, fields, known) as T };
  }
  return { error: new DamagedDocumentError('Schema validation failed: please review the schema.') };
}

/** Leaves damaged documents out, so that one of them doesn't hide the others. Fails when all are damaged. */
export function parseList<T>(
  list: StoredFields[],
  descriptor: QueryDescriptor<T>,
  appName?: string,
): Parsed<T[]> {
  if (list.length === 0) return { data: [] };
  const schema = findSchemaForCollection(descriptor, appName);
  if (!schema) return { error: noSchemaError(descriptor) };
  const data: T[] = [];
  let firstError: Error | undefined;
  for (const fields of list) {
    const result = parseOnce(schema, fields, descriptor, appName);
    if (result.success) data.push(result.data as T);
    else firstError ??= result.error;
  }
  return firstError && data.length === 0 ? { error: firstError } : { data };
}
