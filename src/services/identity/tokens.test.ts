import { STORAGE_KEY_ACCESS_TOKEN, STORAGE_KEY_REFRESH_TOKEN } from '@/config';
import { secrets } from '@/services/secrets';
import {
  decodeIdServerJwt,
  getAccessToken,
  getVettingStatus,
  hasBegunSignOut,
  noteSignOut,
  refreshAccessToken,
  removeTokens,
  revokeAccessToken,
  storeTokens,
} from '.';

const mockStore = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => {
    if (!/^[\w.-]+$/.test(key)) throw new Error('Invalid key');
    return mockStore.get(key) ?? null;
  },
  setItemAsync: async (key: string, value: string) => void mockStore.set(key, value),
  deleteItemAsync: async (key: string) => void mockStore.delete(key),
}));

const mockSignOut = jest.fn(async () => {});
jest.mock('@/services/firebase/auth', () => ({ signOut: () => mockSignOut() }));

const base64 = (text: string) => Buffer.from(text).toString('base64url');
const token = (claims: object) => `head.${base64(JSON.stringify(claims))}.signature`;
const inSeconds = (seconds: number) => Date.now() / 1000 + seconds;
const validToken = (name: string) => token({ name, sta: 0, exp: inSeconds(600) });
const expired = token({ sta: 0, exp: inSeconds(-60) });

const server = { token: jest.fn<object, [URLSearchParams]>(), revocation: jest.fn() };
const requests: string[] = [];

beforeEach(() => {
  mockStore.clear();
  requests.length = 0;
  mockSignOut.mockClear();
  server.revocation.mockReset();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const path = String(url).split('/').at(-1)!;
    requests.push(path);
    const form = new URLSearchParams(String(init?.body));
    if (path === 'token') return Response.json(server.token(form));
    if (path === 'revocation') return server.revocation(form) ?? new Response('');
    return Response.json({
      authorization_endpoint: 'https://id.example/auth',
      token_endpoint: 'https://id.example/token',
      revocation_endpoint: 'https://id.example/revocation',
    });
  });
});

const readStored = () =>
  Promise.all([STORAGE_KEY_ACCESS_TOKEN, STORAGE_KEY_REFRESH_TOKEN].map(secrets.read));

test('callers that meet an expired token share one refresh', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });
  const fresh = validToken('fresh');
  server.token.mockReturnValue({ access_token: fresh, refresh_token: 'second' });

  expect(await Promise.all([getAccessToken(), getAccessToken(), refreshAccessToken()])).toEqual([
    fresh,
    fresh,
    { newAccessToken: fresh, newRefreshToken: 'second' },
  ]);
  expect(requests.filter(path => path === 'token')).toHaveLength(1);
  expect(server.token.mock.lastCall![0].get('refresh_token')).toBe('first');
  expect(await readStored()).toEqual([fresh, 'second']);

  requests.length = 0;
  expect(await getAccessToken()).toBe(fresh);
  expect(requests).toEqual([]);
});

test('a request gets no token of another company or member than it began with', async () => {
  await storeTokens({ accessToken: token({ co: 7, exp: 1 }), refreshToken: 'first' });
  const moved = token({ co: 8, sta: 0, exp: inSeconds(600) });
  server.token.mockReturnValue({ access_token: moved, refresh_token: 'second' });
  expect(await getAccessToken()).toBeNull();
  expect(await getAccessToken()).toBe(moved);
});

test('a refresh that ends after a sign-out stores nothing', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });
  server.token.mockReturnValue({ access_token: validToken('late'), refresh_token: 'second' });
  const refresh = refreshAccessToken();
  await removeTokens();
  expect(await refresh).toEqual({ newAccessToken: null, newRefreshToken: null });
  expect(await readStored()).toEqual([null, null]);
});

test('a token that cannot be removed keeps no other, and the next start tries again', async () => {
  await storeTokens({ accessToken: 'access', refreshToken: 'refresh' });
  await noteSignOut();
  const remove = jest.spyOn(secrets, 'remove').mockRejectedValueOnce(new Error('full'));
  await expect(removeTokens()).rejects.toThrow('full');
  remove.mockRestore();
  expect([await readStored(), await hasBegunSignOut()]).toEqual([['access', null], true]);
  await removeTokens();
  expect([await readStored(), await hasBegunSignOut()]).toEqual([[null, null], false]);
});

test('what a refresh keeps', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });

  const suspended = token({ sta: 1 });
  server.token.mockReturnValue({ access_token: suspended, refresh_token: 'second' });
  expect(await refreshAccessToken()).toMatchObject({ newAccessToken: null, isSuspended: true });

  const unrotated = validToken('unrotated');
  server.token.mockReturnValue({ access_token: unrotated });
  expect(await getAccessToken()).toBe(unrotated);
  expect(await readStored()).toEqual([suspended, 'second']);
});

test('a sign-in without a refresh token leaves none of an earlier one', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });
  await storeTokens({ accessToken: expired });
  expect(await readStored()).toEqual([expired, null]);
  expect(await getAccessToken()).toBeNull();
});

test('every Firebase app is signed out, whatever comes of the revocation', async () => {
  await revokeAccessToken('');
  expect(server.revocation).not.toHaveBeenCalled();
  expect(mockSignOut).toHaveBeenCalledTimes(1);

  server.revocation.mockImplementation(() => new Response('', { status: 503 }));
  await storeTokens({ accessToken: 'access', refreshToken: 'refresh' });
  await expect(revokeAccessToken('access')).rejects.toThrow(
    'Failed to revoke access token: Request failed with status code 503',
  );
  expect(server.revocation.mock.calls.map(([form]) => form.get('token'))).toEqual([
    'access',
    'refresh',
  ]);
  expect(mockSignOut).toHaveBeenCalledTimes(2);
});

test('claims are read as UTF-8, and the company id as a number', () => {
  expect(decodeIdServerJwt(token({ name: 'Zoë 🔧', co: '123' }))).toEqual({
    name: 'Zoë 🔧',
    co: 123,
  });
  expect(decodeIdServerJwt(token({})).co).toBeNaN();
  expect(() => decodeIdServerJwt('no-token')).toThrow();
});

test.each([
  [0, 'active'],
  [2, 'active'],
  [3, 'pending'],
  ['3', 'pending'],
  [1, 'suspend'],
  [4, 'suspend'],
  [5, 'suspend'],
  [undefined, 'suspend'],
  [null, 'suspend'],
  ['', 'suspend'],
])('the vetting code %j means %s', (code, status) => {
  expect(getVettingStatus(code)).toBe(status);
});

describe('a token lives from its arrival, whatever the clock says', () => {
  const HOUR = 3600;
  // By a clock that is a day ahead.
  const fresh = token({ sta: 0, exp: inSeconds(HOUR - 24 * HOUR) });
  afterEach(() => jest.restoreAllMocks());

  test.each([
    ['in time', 3500, 3500, true],
    ['too late', 3700, 3700, false],
    ['the clock was set ahead since', 3500, 24 * HOUR, true],
    ['the clock was put right since', 3700, -24 * HOUR, false],
  ])('%s', async (_, running, clock, isAlive) => {
    await storeTokens({ accessToken: expired, refreshToken: 'first' });
    server.token.mockReturnValue({ access_token: fresh, expires_in: HOUR });
    await refreshAccessToken();
    await storeTokens({ accessToken: fresh });

    const [start, now] = [performance.now(), Date.now()];
    jest.spyOn(performance, 'now').mockReturnValue(start + running * 1000);
    jest.spyOn(Date, 'now').mockReturnValue(now + clock * 1000);
    expect(await getAccessToken()).toBe(isAlive ? fresh : null);
  });

  test('after a restart', () =>
    jest.isolateModulesAsync(async () => {
      const { lifeLeft } = require('./tokenLife');
      expect((await lifeLeft(fresh)).atLeast).toBeCloseTo(HOUR, -1);
    }));
});
