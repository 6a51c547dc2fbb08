import { captureException } from '@/services/telemetry';
import type { QueryDescriptor, StoredFields } from './descriptor';
import { type CollectionResult, getCollection } from './operations';
import { parseDocument } from './parseFields';
import { createFirestoreErrorContext } from './readFailures';
import { findArraySchemaForCollection } from './schemaLookup';

/**
 * Reads a collection once. One damaged document fails the read, unless `salvage` says what stands in
 * for it.
 */
export async function getCollectionWithSchema<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
  salvage?: (fields: StoredFields) => T,
): Promise<CollectionResult<T>> {
  try {
    const schema = findArraySchemaForCollection(descriptor, appName);
    if (!schema) {
      const { collection, sub } = descriptor;
      throw new Error(
        `No schema found for collection: ${JSON.stringify({ collection, sub, appName })}`,
      );
    }
    const result = await getCollection(descriptor, appName);
    const data = salvage
      ? result
          .data()
          .map(fields => parseDocument(fields, descriptor, appName).data ?? salvage(fields))
      : (schema.parse(result.data()) as T[]);
    return { ...result, data: () => data };
  } catch (error) {
    captureException(error, createFirestoreErrorContext(descriptor, appName));
    throw error;
  }
}
