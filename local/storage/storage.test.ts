/*
 * Runs the real Firebase client against the local storage server. The object store and the failure
 * list are shared with the server, so the tests can look behind the client's back and plan faults.
 * All tests use one server, one member and one list of uploads, and keep apart by using different
 * paths.
 */
import { initializeApp } from 'firebase/app';
import {
  connectStorageEmulator,
  deleteObject,
  getDownloadURL,
  getMetadata,
  getStorage,
  ref,
  uploadBytes,
  uploadBytesResumable,
} from 'firebase/storage';
import { createIdToken } from '../auth/tokens';
import { Failures } from '../failures';
import { ObjectStore, startStorage, type Upload } from './server';

const PROJECT = 'brindlewick-local';
const BUCKET = `${PROJECT}.appspot.example`;
const objects = new ObjectStore();
const failures = new Failures();
const storage = getStorage(initializeApp({ projectId: PROJECT, storageBucket: BUCKET }));
const uploads: Upload[] = [];
let server: Awaited<ReturnType<typeof startStorage>>;

/**
 * 251 is prime, so the pattern does not line up with pieces whose size is a power of two; a
 * swapped or repeated piece would show.
 */
const big = Uint8Array.from({ length: 700_000 }, (_, index) => index % 251);
/**
 * Line breaks, dashes and a blank line resemble the marks that the multipart parser searches for,
 * and must survive as content.
 */
const small = new TextEncoder().encode('\r\n--a small file\r\n\r\n');

beforeAll(async () => {
  server = await startStorage({ objects, port: 0, failures, log: () => {} });
  // The port is known only once the server listens. The member is active in company 7 and
  // suspended in 8; 9 is not in the token.
  connectStorageEmulator(storage, '127.0.0.1', server.port, {
    mockUserToken: createIdToken({
      project: PROJECT,
      uid: 'u7',
      claims: { 'bwk.org': { 7: 'active', 8: 'suspended' } },
    }),
  });
  objects.onUpload(upload => uploads.push(upload));
});

afterAll(() => server.stop());

test.each([
  ['one request', small],
  ['several pieces', big],
])('stores a file sent in %s', async (_how, data) => {
  const file = ref(storage, '7/albumImages/a/b c');
  const progress: number[] = [];
  const task = uploadBytesResumable(file, data, {
    contentType: 'image/png',
    customMetadata: { companyId: '7' },
  });
  task.on('state_changed', ({ bytesTransferred }) => progress.push(bytesTransferred));
  await task;
  expect(progress.at(-1)).toBe(data.length);
  expect(objects.read(BUCKET, '7/albumImages/a/b c')?.data.equals(data)).toBe(true);
  expect(uploads.at(-1)).toEqual({
    bucket: BUCKET,
    path: '7/albumImages/a/b c',
    contentType: 'image/png',
    size: data.length,
    metadata: { companyId: '7' },
    uid: 'u7',
  });

  const response = await fetch(await getDownloadURL(file));
  expect(response.headers.get('content-type')).toBe('image/png');
  expect(Buffer.from(await response.arrayBuffer()).equals(data)).toBe(true);
  await deleteObject(file);
  // The member may still use the path, so the answer is that the file is missing, not that access
  // is denied.
  await expect(getMetadata(file)).rejects.toMatchObject({ code: 'storage/object-not-found' });
});

test('an upload fails midway when asked to, and can be sent again', async () => {
  const file = ref(storage, '7/pliDocuments/x');
  // The first piece counts as "upload/…" and gets through; the fault strikes at the second.
  failures.add({ service: 'storage', path: 'continue/7/pliDocuments', status: 403 });
  const task = uploadBytesResumable(file, big);
  const progress: number[] = [];
  task.on('state_changed', ({ bytesTransferred }) => progress.push(bytesTransferred));
  await expect(task).rejects.toMatchObject({ code: 'storage/unauthorized' });
  expect(Math.max(...progress)).toBeGreaterThan(0);
  // Pieces of an unfinished upload stay with the transfer and never show in the store.
  expect(objects.read(BUCKET, '7/pliDocuments/x')).toBeUndefined();
  // Goes through the same steps again, so it succeeds only if the planned failure was used up.
  await uploadBytesResumable(file, big);
  expect(objects.read(BUCKET, '7/pliDocuments/x')?.size).toBe(big.length);
});

test('a cancelled upload leaves nothing', async () => {
  // Holds back the second piece, so that the cancellation comes while the upload is still under
  // way.
  failures.add({ service: 'storage', path: 'continue/7/cancelled', delayMs: 200 });
  const task = uploadBytesResumable(ref(storage, '7/cancelled'), big);
  task.on('state_changed', ({ bytesTransferred }) => bytesTransferred > 0 && task.cancel());
  await expect(task).rejects.toMatchObject({ code: 'storage/canceled' });
  expect(objects.read(BUCKET, '7/cancelled')).toBeUndefined();
});

// A suspended company, one that the member is not in, and a path without a company.
test.each(['8/logo', '9/logo', 'logo'])('refuses %s, whatever the metadata says', async path => {
  // Put there directly, so that a refusal is about access and not about a missing file.
  objects.put(BUCKET, path, { data: Buffer.from('theirs') });
  const file = ref(storage, path);
  const refusal = { code: 'storage/unauthorized' };
  const customMetadata = { companyId: '7' };
  await expect(uploadBytes(file, small, { customMetadata })).rejects.toMatchObject(refusal);
  await expect(getDownloadURL(file)).rejects.toMatchObject(refusal);
  await expect(deleteObject(file)).rejects.toMatchObject(refusal);
});
