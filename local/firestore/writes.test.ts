import { initializeApp } from 'firebase/app';
import {
  arrayRemove,
  arrayUnion,
  connectFirestoreEmulator,
  deleteDoc,
  deleteField,
  doc,
  getFirestore,
  increment,
  runTransaction,
  serverTimestamp,
  setDoc,
  setLogLevel,
  Timestamp,
  updateDoc,
  writeBatch,
} from 'firebase/firestore/lite';
import { createIdToken } from '../auth/tokens';
import { startFirestore } from './server';
import { type Change, FirestoreStore } from './store';

const PROJECT = 'brindlewick-local';
const store = new FirestoreStore();
const database = getFirestore(initializeApp({ projectId: PROJECT }));
const company = doc(database, 'companies/7');
const read = () => store.read(PROJECT, 'companies/7');
let server: Awaited<ReturnType<typeof startFirestore>>;

beforeAll(async () => {
  setLogLevel('silent');
  server = await startFirestore({ store, port: 0, log: () => {} });
  const member = { project: PROJECT, uid: 'u7', claims: { 'bwk.org': { 7: 'active' } } };
  connectFirestoreEmulator(database, '127.0.0.1', server.port, {
    mockUserToken: createIdToken(member),
  });
});

afterAll(() => server.stop());

beforeEach(() => {
  store.write(PROJECT, 'companies/7', {
    details: { vat: 'GB1', logo: { url: 'old' } },
    tags: ['a', 'b'],
    unread: 2,
  });
});

test('merges maps field by field, but replaces them whole in an update', async () => {
  await setDoc(company, { details: { logo: { status: 'SUBMITTED' } } }, { merge: true });
  expect(read()?.details).toEqual({ vat: 'GB1', logo: { url: 'old', status: 'SUBMITTED' } });
  await updateDoc(company, { 'details.logo': { url: 'new' }, tags: deleteField() });
  expect(read()).toEqual({ details: { vat: 'GB1', logo: { url: 'new' } }, unread: 2 });
  await setDoc(company, { only: true });
  expect(read()).toEqual({ only: true });
});

test('works out the values that only the server knows', async () => {
  const before = Date.now();
  await updateDoc(company, {
    'details.changed': serverTimestamp(),
    tags: arrayUnion('b', 'c'),
    unread: increment(-1.5),
    removed: arrayRemove('x'),
  });
  const { details, ...rest } = read() as { details: { changed: Date } };
  expect(details.changed.getTime()).toBeGreaterThanOrEqual(before);
  expect(rest).toEqual({ tags: ['a', 'b', 'c'], unread: 0.5, removed: [] });
});

test('keeps every kind of value', async () => {
  const values = { none: null, yes: true, whole: 3, part: 0.5, list: [{ a: [] }], text: 'é😀' };
  await setDoc(company, { ...values, at: Timestamp.fromMillis(1_700_000_000_123) });
  expect(read()).toEqual({ ...values, at: new Date(1_700_000_000_123) });
});

test('writes all of a batch or nothing', async () => {
  const batch = writeBatch(database);
  batch.set(company, { lost: true });
  batch.update(doc(database, 'companies/7/leads/missing'), { a: 1 });
  await expect(batch.commit()).rejects.toMatchObject({ code: 'not-found' });
  expect(read()).toHaveProperty('unread', 2);
});

test('a transaction that lost the race runs again on the new document', async () => {
  let runs = 0;
  await runTransaction(database, async transaction => {
    const { unread } = (await transaction.get(company)).data() as { unread: number };
    runs += 1;
    if (runs === 1) store.write(PROJECT, 'companies/7', { unread: 10 }, { merge: true });
    transaction.update(company, { unread: unread + 1 });
  });
  expect(runs).toBe(2);
  expect(read()).toHaveProperty('unread', 11);
});

test('tells the back end who changed what', async () => {
  const changes: Change[] = [];
  const stop = store.onChange(change => changes.push(change));
  await deleteDoc(company);
  store.write(PROJECT, 'companies/7', { a: 1 });
  stop();
  store.remove(PROJECT, 'companies/7');
  expect(changes).toEqual([
    expect.objectContaining({ path: 'companies/7', uid: 'u7', after: undefined }),
    expect.objectContaining({ before: undefined, after: { a: 1 }, uid: undefined }),
  ]);
});
