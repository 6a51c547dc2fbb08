import { captureException } from '@/services/telemetry';
import type { QueryDescriptor } from './descriptor';
import { type CollectionResult, getCollection } from './operations';
import { createFirestoreErrorContext } from './readFailures';
import { findArraySchemaForCollection } from './schemaLookup';

/** Reads a collection once. One damaged document fails the read. */
export async function getCollectionWithSchema<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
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
    const data = schema.parse(result.data()) as T[];
    return { ...result, data: () => data };
  } catch (error) {
    captureException(error, createFirestoreErrorContext(descriptor, appName));
    throw error;
  }
}
