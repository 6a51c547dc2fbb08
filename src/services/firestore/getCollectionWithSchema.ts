import { captureException } from '@/services/telemetry';
import type { QueryDescriptor, StoredFields } from './descriptor';
import { type CollectionResult, getCollection } from './operations';
import { parseDocument } from './parseFields';
import { createFirestoreErrorContext } from './readFailures';
import { findSchemaForCollection } from './schemaLookup';

/**
 * Reads a collection once. A damaged document is left out, unless `salvage` says what stands in for it.
 * Of a whole collection something must be readable.
 */
export async function getCollectionWithSchema<T>(
  descriptor: QueryDescriptor<T>,
  appName?: string,
  salvage?: (fields: StoredFields) => T,
): Promise<CollectionResult<T>> {
  try {
    if (!findSchemaForCollection(descriptor, appName)) {
      const { collection, sub } = descriptor;
      throw new Error(
        `No schema found for collection: ${JSON.stringify({ collection, sub, appName })}`,
      );
    }
    const result = await getCollection(descriptor, appName);
    const data = result
      .data()
      .map(fields => parseDocument(fields, descriptor, appName).data ?? salvage?.(fields))
      .filter(entry => entry !== undefined);
    if (data.length === 0 && !result.empty && !descriptor.queryFilters) {
      throw new Error('No document can be read');
    }
    return { ...result, data: () => data };
  } catch (error) {
    captureException(error, createFirestoreErrorContext(descriptor, appName));
    throw error;
  }
}
