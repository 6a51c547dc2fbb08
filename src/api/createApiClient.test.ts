import { isHttpOfflineError } from '@/services/telemetry';
import { createApiClient } from './createApiClient';
import { httpRetry } from './httpRetry';
import { tradesApi } from './tradesApi';

jest.mock('expo-device', () => ({ deviceName: 'Ann’s phöne', osName: 'Android', osVersion: '15' }));

const fetchMock = jest.spyOn(globalThis, 'fetch');
const answer = (status: number, body: string) =>
  fetchMock.mockImplementationOnce(async () => new Response(body, { status }));
const lastRequest = () => {
  const [url, { method, headers, body }] = fetchMock.mock.lastCall as [string, RequestInit];
  return { url, method, headers, body };
};

beforeEach(() => {
  fetchMock.mockReset();
  fetchMock.mockImplementation(async () => new Response('{}'));
});

test.each([
  ['/a/{id}', { path: { id: 'a b/c' } }, '/a/a%20b%2Fc'],
  ['/a/{id}/{id}', { path: { id: 7 } }, '/a/7/{id}'],
  ['/a/{id}', { path: { id: '$&' } }, '/a/%24%26'],
  ['/a/{id}', {}, '/a/{id}'],
  ['/a', { query: { a: 1, b: null, c: undefined, d: false, e: '' } }, '/a?a=1&d=false&e='],
  ['/a', { query: { q: "it's (é) ~*", list: [1, 2] } }, '/a?q=it%27s+%28%C3%A9%29+%7E*&list=1%2C2'],
  ['/a', { query: { b: null } }, '/a'],
])('%s with %j calls %s', async (path, params, url) => {
  await createApiClient({ baseUrl: 'https://api.example//' }).get(path, { params });
  expect(lastRequest().url).toBe(`https://api.example${url}`);
});

test.each(['.', '..'])('a path value "%s" is refused, as it would call another path', async id => {
  await expect(createApiClient().get('/a/{id}/b', { params: { path: { id } } })).rejects.toThrow();
  expect(fetchMock).not.toHaveBeenCalled();
});

test('headers, bearer token and body', async () => {
  const getBearerToken = jest.fn(async (): Promise<string | null> => 'secret');
  const client = createApiClient({ getBearerToken });

  await client.post('/a', { body: { b: 1 }, params: { header: { 'Content-Type': 'text/x' } } });
  expect(lastRequest()).toMatchObject({
    method: 'POST',
    body: '{"b":1}',
    headers: {
      Authorization: 'Bearer secret',
      'Content-Type': 'text/x',
      'X-BWK-User-Agent': expect.stringMatching(/^Brindlewick\/v.*\) Ann\?s ph\?ne\/Android\/15$/),
    },
  });

  await client.delete('/a', { body: {}, params: { header: { Authorization: 'Bearer own' } } });
  expect(lastRequest()).toMatchObject({
    body: undefined,
    headers: { Authorization: 'Bearer own' },
  });
  expect(getBearerToken).toHaveBeenCalledTimes(1);

  getBearerToken.mockResolvedValueOnce('');
  await expect(client.get('/a', {})).rejects.toThrow('getBearerToken() must return a token');
  expect(fetchMock).toHaveBeenCalledTimes(2);
});

test('failures tell a refusal from an unreachable server', async () => {
  const client = createApiClient({ httpConfig: { timeout: 20 } });
  answer(404, 'gone');
  const refusal = await client.get('/a', {}).catch(error => error);
  expect(refusal).toMatchObject({ response: { status: 404, data: 'gone' } });
  expect(isHttpOfflineError(refusal)).toBe(false);

  fetchMock.mockImplementationOnce(
    (_, init) =>
      new Promise((_resolve, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      }),
  );
  const silence = await client.get('/a', {}).catch(error => error);
  expect(isHttpOfflineError(silence)).toBe(true);
});

test.each([
  [401, '', 1],
  [503, '', 4],
  [200, '{"not":"a text"}', 1],
])('the custom token is asked for after %s %s: %s attempts', async (status, body, attempts) => {
  fetchMock.mockImplementation(async () => new Response(body, { status }));
  const exchange = httpRetry(() => tradesApi.createCustomToken('token'), {
    retries: 3,
    minTimeout: 1,
    maxTimeout: 2,
  });
  await expect(exchange).rejects.toThrow();
  expect(fetchMock).toHaveBeenCalledTimes(attempts);
});
