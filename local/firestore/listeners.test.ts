/**
 * The browser build of the client speaks WebChannel, as the app does; the one for Node.js does not.
 *
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["browser", "require"]}
 */
import { initializeApp } from 'firebase/app';
import {
  collection,
  connectFirestoreEmulator,
  doc,
  getFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  serverTimestamp,
  setDoc,
  setLogLevel,
  terminate,
  updateDoc,
} from 'firebase/firestore';
import { createIdToken } from '../auth/tokens';
import { Failures } from '../failures';
import { startFirestore } from './server';
import { FirestoreStore } from './store';

const PROJECT = 'brindlewick-local';
const store = new FirestoreStore();
const failures = new Failures();
const database = getFirestore(initializeApp({ projectId: PROJECT }));
const leads = collection(database, 'companies/7/leads');
let server: Awaited<ReturnType<typeof startFirestore>>;

const write = (id: string, fields: Record<string, unknown>) =>
  store.write(PROJECT, `companies/7/leads/${id}`, fields);

jest.setTimeout(30_000);

async function eventually(check: () => void) {
  const end = Date.now() + 15_000;
  for (;;) {
    try {
      return check();
    } catch (error) {
      if (Date.now() > end) throw error;
      await new Promise(resolve => setTimeout(resolve, 10));
    }
  }
}

/** What a listener has shown so far, newest last. */
function follow(target: Parameters<typeof query>[0]) {
  const seen: string[] = [];
  const stop = onSnapshot(
    target,
    snapshot => seen.push(snapshot.docs.map(({ id }) => id).join(' ')),
    error => seen.push(error.code),
  );
  return { seen, stop };
}

beforeAll(async () => {
  // The client leaves timers behind that would hold up the end of the test run.
  const startTimer = globalThis.setTimeout;
  const unheldTimer = (run: () => void, ms?: number) => startTimer(run, ms).unref();
  globalThis.setTimeout = unheldTimer as typeof setTimeout;
  setLogLevel('silent');
  server = await startFirestore({ store, port: 0, failures, log: () => {} });
  const member = { project: PROJECT, uid: 'u7', claims: { 'bwk.org': { 7: 'active' } } };
  connectFirestoreEmulator(database, '127.0.0.1', server.port, {
    mockUserToken: createIdToken(member),
  });
});

afterAll(async () => {
  await terminate(database);
  await server.stop();
});

beforeEach(() => {
  for (const { path } of store.list(PROJECT, 'companies/7/leads')) store.remove(PROJECT, path);
  for (const [index, id] of ['a', 'b', 'c', 'd'].entries()) write(id, { shown: index });
});

test('a document follows every write, its end included', async () => {
  const seen: unknown[] = [];
  const stop = onSnapshot(doc(leads, 'new'), snapshot => seen.push(snapshot.data() ?? 'missing'));
  await eventually(() => expect(seen).toEqual(['missing']));
  write('new', { a: 1 });
  await eventually(() => expect(seen).toEqual(['missing', { a: 1 }]));
  store.remove(PROJECT, 'companies/7/leads/new');
  await eventually(() => expect(seen).toEqual(['missing', { a: 1 }, 'missing']));
  stop();
});

test('a limited list lets documents in and out as others change', async () => {
  const { seen, stop } = follow(query(leads, orderBy('shown', 'desc'), limit(2)));
  await eventually(() => expect(seen.at(-1)).toBe('d c'));
  write('a', { shown: 9 });
  await eventually(() => expect(seen.at(-1)).toBe('a d'));
  store.remove(PROJECT, 'companies/7/leads/d');
  await eventually(() => expect(seen.at(-1)).toBe('a c'));
  write('a', { other: true });
  await eventually(() => expect(seen.at(-1)).toBe('c b'));
  stop();
});

test("the member's own write comes back with the server's time", async () => {
  const seen: { sent?: { toMillis(): number } | null }[] = [];
  // A document of its own: the client may still hold those of earlier tests.
  write('own', {});
  const stop = onSnapshot(doc(leads, 'own'), snapshot => seen.push(snapshot.data() ?? {}));
  await eventually(() => expect(seen).toHaveLength(1));
  await updateDoc(doc(leads, 'own'), { sent: serverTimestamp() });
  await eventually(() => expect(seen.at(-1)?.sent?.toMillis()).toBeGreaterThan(0));
  const stored = store.read(PROJECT, 'companies/7/leads/own')?.sent as Date;
  expect(seen.at(-1)?.sent?.toMillis()).toBe(stored.getTime());
  stop();
});

test('refuses what belongs to others, and goes on with the rest', async () => {
  const own = follow(leads);
  const other = follow(collection(database, 'companies/8/leads'));
  await eventually(() => expect(other.seen).toEqual(['permission-denied']));
  await expect(setDoc(doc(database, 'companies/8'), { a: 1 })).rejects.toMatchObject({
    code: 'permission-denied',
  });
  await setDoc(doc(leads, 'e'), { a: 1 });
  await eventually(() => expect(own.seen.at(-1)).toBe('a b c d e'));
  own.stop();
});

test('a read fails when asked to', async () => {
  failures.add({ service: 'firestore', path: 'companies/7/quotes', status: 403 });
  const refused = follow(collection(database, 'companies/7/quotes'));
  await eventually(() => expect(refused.seen).toEqual(['permission-denied']));
});

test('a slow list holds up no other, and one that was cut off comes all the same', async () => {
  store.write(PROJECT, 'companies/7/quotes/q', {});
  failures.add({ service: 'firestore', path: 'companies/7/quotes', delayMs: 2000, drop: true });
  const slow = follow(collection(database, 'companies/7/quotes'));
  const quick = follow(collection(database, 'companies/7/reviews'));
  await eventually(() => expect(quick.seen).toEqual(['']));
  expect(slow.seen).toEqual([]);
  await eventually(() => expect(slow.seen.at(-1)).toBe('q'));
  slow.stop();
  quick.stop();
});

test('after a lost connection a list has no documents that went meanwhile', async () => {
  const { seen, stop } = follow(leads);
  await eventually(() => expect(seen.at(-1)).toBe('a b c d'));
  const { port } = server;
  await server.stop();
  store.remove(PROJECT, 'companies/7/leads/b');
  write('f', {});
  server = await startFirestore({ store, port, failures, log: () => {} });
  await eventually(() => expect(seen.at(-1)).toBe('a c d f'));
  stop();
});
