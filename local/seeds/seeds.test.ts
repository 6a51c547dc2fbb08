/*
 * Plants the seeds into a fresh set of in-memory services and reads the documents back through the
 * app's own schemas. The walk starts at the registry's collections and follows each document found
 * into its subcollections. Every document yields one verdict, so a failure names the path and the
 * schema's complaint.
 */
import { collectionSchemas } from '@/schemas/registry';
import { timestampFromDate } from '@/schemas/timestamps';
import { Accounts } from '../accounts';
import { PROJECTS } from '../addresses';
import { Chat } from '../chat/chat';
import { Failures } from '../failures';
import { FirestoreStore } from '../firestore/store';
import type { Identity } from '../identity/service';
import { Requests } from '../requests';
import { ObjectStore } from '../storage/server';
import { plantSeeds } from './plantSeeds';

// An error that the code under test would only report is thrown at that point instead, so that it
// cannot pass unnoticed.
jest.mock('@/services/telemetry', () => ({
  captureException: (error: unknown) => {
    throw error;
  },
}));

/** Documents as the app reads them: dates are Firestore's own timestamps, and each knows its id. */
function stored(value: unknown): unknown {
  // Dates go first: they are objects without entries of their own, so the last line would turn
  // them into `{}`.
  if (value instanceof Date) return timestampFromDate(value);
  if (Array.isArray(value)) return value.map(stored);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, stored(inner)]));
}

it('plants documents that the app can read', () => {
  const store = new FirestoreStore();
  const accounts = new Accounts();
  const local = {
    accounts,
    chat: new Chat(),
    failures: new Failures(),
    identity: {} as Identity,
    origin: 'http://localhost:28480',
    remoteConfig: new Map(),
    requests: new Requests(),
    storage: new ObjectStore(),
    store,
  };
  plantSeeds(local);

  const check = (schemas: typeof collectionSchemas, parent = '') =>
    Object.entries(schemas).flatMap(([collection, entry]): string[] => {
      // An entry is either a bare schema or a schema with its subcollections.
      const { schema, sub = {} } = 'sub' in entry ? entry : { schema: entry };
      return store.list(PROJECTS.main, parent + collection).flatMap(({ id, path, fields }) => {
        const result = schema.safeParse({ ...(stored(fields) as object), _documentId: id });
        return [
          result.success ? 'readable' : `${path}: ${result.error.message}`,
          ...check(sub, `${path}/`),
        ];
      });
    });

  const results = check(collectionSchemas);
  expect(results.filter(result => result !== 'readable')).toEqual([]);
  // Without this, a planting that wrote nothing would pass, as an empty list has no complaints.
  expect(results.length).toBeGreaterThan(100);
  expect(accounts.seeded().map(({ vettingCode }) => vettingCode)).toEqual([0, 0, 0, 0, 3, 4]);
});
