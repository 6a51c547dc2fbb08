/*
 * Sends real HTTP requests to a server started in this process and checks both the answers and
 * what the store holds afterwards. The store, the failures and the log are shared by all tests, so
 * documents written by one test are still there for the next, and tests that count log lines empty
 * the log first. Requests go out as "owner" unless a test passes a token of its own, as those
 * about the rules do.
 */
import { createIdToken } from '../auth/tokens';
import { Failures } from '../failures';
import { startFirestore } from './server';
import { FirestoreStore } from './store';

const PROJECT = 'brindlewick-local';
const store = new FirestoreStore();
const failures = new Failures();
const logged: string[] = [];
let server: Awaited<ReturnType<typeof startFirestore>>;

/**
 * Takes "METHOD /path" with a single space and appends the path to the documents root, so
 * ":commit" works as well as "/companies/1". A string body is sent as it stands, which lets a test
 * send broken JSON; an undefined body stays undefined, as fetch requires for a GET.
 */
async function call(request: string, body?: unknown, bearer = 'owner', project = PROJECT) {
  const [method, path] = request.split(' ');
  const root = `http://127.0.0.1:${server.port}/v1/projects/${project}/databases/(default)/documents`;
  const response = await fetch(root + path, {
    method,
    headers: { Authorization: `Bearer ${bearer}` },
    body: typeof body === 'string' ? body : JSON.stringify(body),
  });
  return { status: response.status, body: await response.json() };
}

const text = (stringValue: string) => ({ stringValue });

beforeAll(async () => {
  // Port 0 lets the system choose a free port, which is then read from server.port.
  server = await startFirestore({ store, port: 0, failures, log: line => logged.push(line) });
});

afterAll(() => server.stop());

test('tools create, read, change, list, find and delete documents', async () => {
  const logo = { mapValue: { fields: { url: text('a'), status: text('b') } } };
  const created = await call('POST /companies?documentId=1', { fields: { logo } });
  expect(created.body).toMatchObject({
    name: `projects/${PROJECT}/databases/(default)/documents/companies/1`,
    fields: { logo },
  });
  expect((await call('POST /companies?documentId=1', {})).body.error.status).toBe('ALREADY_EXISTS');

  // The mask names two fields but the body holds only one of them: "name" is set, "logo.status" is
  // removed for want of a value, and "logo.url" stays because the mask does not name it.
  const mask = 'updateMask.fieldPaths=logo.status&updateMask.fieldPaths=name';
  await call(`PATCH /companies/1?${mask}&currentDocument.exists=true`, {
    fields: { name: text('Alder Roofing') },
  });
  expect(store.read(PROJECT, 'companies/1')).toEqual({ name: 'Alder Roofing', logo: { url: 'a' } });
  expect((await call('PATCH /companies/2?currentDocument.exists=true', {})).status).toBe(404);
  // Without a mask the whole document is replaced, so the logo is gone afterwards.
  await call('PATCH /companies/1', { fields: { name: text('New') } });
  expect((await call('GET /companies/1')).body.fields).toEqual({ name: text('New') });

  await call('PATCH /companies/2', { fields: { name: text('Second') } });
  // With two companies and a page size of 1, the first page carries a token and the second, being
  // the last, has none.
  const page = (await call('GET /companies?pageSize=1')).body;
  expect(page.documents).toHaveLength(1);
  const next = (await call(`GET /companies?pageSize=1&pageToken=${page.nextPageToken}`)).body;
  expect(next.documents[0].fields.name).toEqual(text('Second'));
  expect(next.nextPageToken).toBeUndefined();

  const structuredQuery = {
    from: [{ collectionId: 'companies' }],
    where: { fieldFilter: { field: { fieldPath: 'name' }, op: 'EQUAL', value: text('Second') } },
  };
  // Company 1 is called "New" by now, so a single document matches.
  expect((await call('POST :runQuery', { structuredQuery })).body).toEqual([
    expect.objectContaining({
      document: expect.objectContaining({ fields: { name: text('Second') } }),
    }),
  ]);

  await call('DELETE /companies/2');
  expect((await call('GET /companies/2')).body.error.status).toBe('NOT_FOUND');
});

// The rows fail at different stages: reading the JSON, decoding the path, parsing masks, queries
// and counts, finding the method, or checking the writes and their preconditions.
test.each([
  ['PATCH /companies/3', '{'],
  ['PATCH /companies/3', { fields: { name: 'untyped' } }],
  ['PATCH /companies/3', { fields: { at: { timestampValue: 'yesterday' } } }],
  ['PATCH /companies/3?updateMask.fieldPaths=a..b', {}],
  ['PATCH /companies/3?currentDocument.updateTime=2026-01-01T00:00:00Z', {}],
  ['PATCH /companies/%', {}],
  ['POST :runQuery', { structuredQuery: {} }],
  ['POST :runQuery', { structuredQuery: { from: { collectionId: 'a' } } }],
  ['POST /companies/3/:runQuery', { structuredQuery: { from: [{ collectionId: 'a' }] } }],
  ['POST :commit', { writes: [{ delete: 'companies/3' }] }],
  ['POST :commit', { writes: [null] }],
  ['POST :nonsense', {}],
  ['GET /companies?pageSize=-1', undefined],
  ['POST :runQuery', { structuredQuery: { from: [{ collectionId: 'a' }], limit: 'many' } }],
])('refuses %s with %j and says so once', async (request, body) => {
  logged.length = 0;
  expect((await call(request, body)).status).toBe(400);
  expect(logged).toHaveLength(1);
  // Shows that a refused write has left nothing behind.
  expect(store.read(PROJECT, 'companies/3')).toBeUndefined();
});

// The limit is 1,048,576 bytes. The first text leaves 576 bytes for the rest of the document,
// while the second is too long by itself.
test('takes documents of up to 1 MiB', async () => {
  const write = (size: number) =>
    call('PATCH /companies/large', { fields: { a: text('x'.repeat(size)) } });
  expect((await write(1_048_000)).status).toBe(200);
  expect((await write(1_049_000)).body.error.status).toBe('INVALID_ARGUMENT');
});

test('refuses a stream that it does not know, and lives on', async () => {
  logged.length = 0;
  await fetch(`http://127.0.0.1:${server.port}/google.firestore.v1.Firestore/constructor/channel`, {
    method: 'POST',
    body: 'count=1&req0___data__={}',
  });
  // The plain request that follows shows that the server still answers after the error.
  expect(logged).toEqual([expect.stringContaining('No such stream')]);
  expect((await call('GET /categories')).status).toBe(200);
});

describe('rules', () => {
  const tokenFor = (project: string) =>
    createIdToken({
      project,
      uid: 'u7',
      claims: { 'bwk.org': { 7: 'active', 8: 'suspended', categories: 'active' } },
    });

  // Companies go by the claims: 7 is active, 8 is suspended and 9 is absent. Users go by the uid,
  // so "users/u7" is open and "users/7" is not.
  test.each([
    // path, may read, may write
    ['companies/7', true, true],
    ['companies/7/leads/x', true, true],
    ['company/7', true, true],
    ['profile/7', true, true],
    ['users/u7', true, true],
    ['users/7', false, false],
    ['users/u8', false, false],
    ['companies/8', false, false],
    ['companies/9/leads/7', false, false],
    ['categories/7', true, false],
    ['postcodeAreas/x', true, false],
  ])('%s: read %s, write %s', async (path, canRead, canWrite) => {
    // Written straight to the store, past the rules, so that a permitted read finds a document and
    // gives 200 instead of 404.
    store.write(PROJECT, path, {});
    const token = tokenFor(PROJECT);
    expect((await call(`GET /${path}`, undefined, token)).status).toBe(canRead ? 200 : 403);
    expect((await call(`PATCH /${path}`, {}, token)).status).toBe(canWrite ? 200 : 403);
  });

  test('the other projects are only read, and each token is good for one project', async () => {
    const project = 'brindlewick-jobs-local';
    store.write(project, 'jobs/1', {});
    expect((await call('GET /jobs/1', undefined, tokenFor(project), project)).status).toBe(200);
    expect((await call('PATCH /jobs/1', {}, tokenFor(project), project)).status).toBe(403);
    // A token for another project counts as no valid login (401), whereas a valid token without
    // the right gives 403.
    expect((await call('GET /jobs/1', undefined, tokenFor(PROJECT), project)).status).toBe(401);
    expect((await call('GET /companies/7', undefined, 'nonsense')).status).toBe(401);
  });
});

test('fails for the path that was asked for, and only as often', async () => {
  store.write(PROJECT, 'companies/7', {});
  failures.add({ service: 'firestore', path: 'companies/7', status: 503 });
  // A request for another path does not use up the failure. The first read of companies/7 does,
  // and the second succeeds.
  expect((await call('GET /categories')).status).toBe(200);
  expect((await call('GET /companies/7')).body.error.status).toBe('UNAVAILABLE');
  expect((await call('GET /companies/7')).status).toBe(200);
});
