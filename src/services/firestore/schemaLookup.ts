import type { z } from 'zod';
import { onDamagedRecord } from '@/schemas/catchErrorTransformToOptional';
import {
  type CollectionSchemas,
  campaignsCollectionSchemas,
  collectionSchemas,
  jobsBoardCollectionSchemas,
} from '@/schemas/registry';
import { FirebaseAdditionalAppName } from '@/services/firebase';
import { captureException } from '@/services/telemetry';
import type { PathDescriptor } from './descriptor';

onDamagedRecord(error =>
  captureException(error, { tags: { method: 'catchErrorTransformToOptional' } }),
);

function findSchemaInMap(
  { collection, sub }: PathDescriptor,
  schemas: CollectionSchemas,
): z.ZodType | undefined {
  const entry = schemas[collection];
  if (!entry || !('sub' in entry)) return entry;
  return sub ? findSchemaInMap(sub, entry.sub) : entry.schema;
}

function getCollectionSchemasForApp(appName?: string): CollectionSchemas {
  if (appName === FirebaseAdditionalAppName.CAMPAIGNS) return campaignsCollectionSchemas;
  if (appName === FirebaseAdditionalAppName.JOBS_BOARD) return jobsBoardCollectionSchemas;
  return collectionSchemas;
}

export const findSchemaForCollection = (descriptor: PathDescriptor, appName?: string) =>
  findSchemaInMap(descriptor, getCollectionSchemasForApp(appName));
