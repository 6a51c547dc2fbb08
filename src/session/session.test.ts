import { waitFor } from '@testing-library/react-native';
import { STORAGE_KEY_FCM_TOKEN } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { getAccessToken, noteSignOut, removeTokens, storeTokens } from '@/services/identity';
import { onSessionEnd } from '@/services/sessionEnd';
import { captureException, logEvent } from '@/services/telemetry';
import { resetAppNavigation, setNavigationReset } from '.';
import { session } from './session';

const mockSecrets = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockSecrets.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockSecrets.set(key, value),
  deleteItemAsync: async (key: string) => void mockSecrets.delete(key),
}));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
  captureException: jest.fn(),
}));
const mockFirebase = {
  signInWithCustomToken: jest.fn(async () => ({
    user: { uid: 'ann', displayName: null, photoURL: null },
  })),
  signOut: jest.fn(async () => {}),
  signOutOfApp: jest.fn(async () => {}),
  getFirebaseAuthToken: jest.fn(async () => null),
  getAuthForApp: () => mockAuth,
};
const mockAuth = { authStateReady: async () => {}, currentUser: null as object | null };
jest.mock(
  '@/services/firebase/auth',
  () =>
    new Proxy({}, { get: (_, name) => name === '__esModule' || mockFirebase[name as 'signOut'] }),
);

const encode = (claims: object) =>
  `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.x`;
const token = (claims: object) =>
  encode({ exp: Date.now() / 1000 + 600, sta: 0, co: 7, ...claims });
const expired = token({ exp: 1 });

let servers: Record<string, (signal: AbortSignal) => Response | Promise<Response>>;
const refusedGrant = () => new Response('{"error":"invalid_grant"}', { status: 400 });
const unreachable = () => Promise.reject(new TypeError('Network request failed'));

beforeEach(async () => {
  await session.signOut(true);
  await removeTokens();
  mockAuth.currentUser = null;
  await deviceStore.remove(STORAGE_KEY_FCM_TOKEN);
  jest.clearAllMocks();
  servers = {
    'openid-configuration': () =>
      Response.json({
        authorization_endpoint: 'https://id.example/auth',
        token_endpoint: 'https://id.example/token',
        revocation_endpoint: 'https://id.example/revocation',
      }),
    token: () => Response.json({ access_token: token({ name: 'new' }), refresh_token: 'second' }),
    revocation: () => new Response(''),
    createCustomToken: () => Response.json('custom'),
    SetFcmRegistrationToken: () => new Response(''),
  };
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url, options) =>
      servers[String(url).split('/').at(-1)!]!(options!.signal!),
    );
});

const settle = () => session.whenSettled(async () => {});
const events = () => jest.mocked(logEvent).mock.calls.map(([name]) => name);
const reports = () =>
  jest.mocked(captureException).mock.calls.map(([, options]) => Object.values(options!.tags!));

test.each<{
  name: string;
  stored?: { accessToken: string; refreshToken?: string };
  server?: typeof servers;
  user?: string;
  event?: string;
  isReported?: boolean;
  isKept?: boolean;
}>([
  { name: 'no tokens: nobody is signed out' },
  {
    name: 'a stored session is renewed',
    stored: { accessToken: expired, refreshToken: 'first' },
    user: 'ann',
    isKept: true,
  },
  {
    name: 'an expired token that cannot be refreshed',
    stored: { accessToken: expired },
    event: 'user_signout_expired_token',
    isKept: true,
  },
  {
    name: 'a suspended member',
    stored: { accessToken: token({ sta: 1 }) },
    event: 'user_signout_suspend',
  },
  {
    name: 'a member who has been suspended since',
    stored: { accessToken: token({}), refreshToken: 'first' },
    server: { token: () => Response.json({ access_token: token({ sta: 1 }) }) },
    event: 'user_signout_suspend',
  },
  {
    name: 'a refresh token that the server rejects',
    stored: { accessToken: expired, refreshToken: 'first' },
    server: { token: refusedGrant },
    event: 'user_signout_automatic',
    isReported: true,
    isKept: true,
  },
  {
    name: 'a rejected refresh token, while the access token lives',
    stored: { accessToken: token({}), refreshToken: 'first' },
    server: { token: refusedGrant },
    user: 'ann',
    isKept: true,
  },
  {
    name: 'a token that may have expired on its way',
    stored: { accessToken: token({ exp: Date.now() / 1000 + 30 }) },
    server: { createCustomToken: () => new Response('', { status: 401 }) },
    event: 'user_signout_expired_token',
    isKept: true,
  },
  {
    name: 'a member whom the trades API refuses',
    stored: { accessToken: expired, refreshToken: 'first' },
    server: { createCustomToken: () => new Response('', { status: 403 }) },
    event: 'user_signout_automatic',
    isReported: true,
  },
  ...Object.entries<typeof servers>({
    'The identity server is down': {
      token: () => new Response('{"error":"invalid_grant"}', { status: 503 }),
    },
    'The identity server is busy': { token: () => new Response('', { status: 429 }) },
    'A page in place of tokens': { token: () => new Response('<html>Back soon</html>') },
    'The trades API is busy': { createCustomToken: () => new Response('', { status: 429 }) },
    'An object in place of a token': { createCustomToken: () => Response.json({}) },
  }).map(([name, server]) => ({
    name: `${name}: everything stays`,
    stored: { accessToken: expired, refreshToken: 'first' },
    server,
    isReported: true,
    isKept: true,
  })),
  {
    name: 'no connection: everything stays',
    stored: { accessToken: expired, refreshToken: 'first' },
    server: { token: unreachable },
    isKept: true,
  },
])('refresh: $name', async ({ stored, server, user, event, isReported, isKept }) => {
  if (stored) await storeTokens(stored);
  Object.assign(servers, server);
  await session.refresh();
  await settle();
  expect(session.getState().user?.uid).toBe(user);
  expect(events()).toEqual(event ? [event] : []);
  expect(reports()).toEqual(isReported ? [['useUser', 'handleTokenRefresh']] : []);
  expect(mockSecrets.size > 0).toBe(!!isKept);
});

describe('a start beside the user whom Firebase has kept', () => {
  const COMPANIES = { 'bwk.org': { 7: 'active' } };
  const customToken = (uid: string, claims: object) => encode({ sub: 'server', uid, claims });
  let finishSignIn: (user?: object) => void;

  /** Firebase has kept Ann, and the trades API has answered; the sign-in to Firebase is under way. */
  async function start(custom: string, keptClaims: object = COMPANIES, lives = 3000) {
    const claims = { sub: 'ann', aud: 'x', exp: Date.now() / 1000 + lives, ...keptClaims };
    const getIdTokenResult = async () => ({ token: encode(claims), claims });
    mockAuth.currentUser = { uid: 'ann', displayName: 'Kept', getIdTokenResult };
    await storeTokens({ accessToken: expired, refreshToken: 'first' });
    servers.createCustomToken = () => Response.json(custom);
    await new Promise<void>(onAsked => {
      mockFirebase.signInWithCustomToken.mockImplementationOnce(
        () =>
          new Promise((onUser, onFailure) => {
            finishSignIn = user => (user ? onUser({ user } as never) : onFailure(userDisabled));
            onAsked();
          }),
      );
      void session.refresh();
    });
  }
  const userDisabled = Object.assign(new Error('Disabled'), { code: 'auth/user-disabled' });
  const shown = () => session.getState().user?.displayName;

  test.each<[what: string, isShown: boolean, ...Parameters<typeof start>]>([
    ['the same member', true, customToken('ann', COMPANIES)],
    ['another member', false, customToken('bob', COMPANIES)],
    ['another company', false, customToken('ann', { 'bwk.org': { 8: 'active' } })],
    ['fewer rights', false, customToken('ann', COMPANIES), { ...COMPANIES, admin: true }],
    ['a token that has run out unnoticed', false, customToken('ann', COMPANIES), COMPANIES, -60],
    ['an unreadable token', false, 'custom'],
  ])('%s: shown before the sign-in: %s', async (_, isShown, ...kept) => {
    await start(...kept);
    expect(shown()).toBe(isShown ? 'Kept' : undefined);
    finishSignIn({ uid: 'ann', displayName: 'Signed in' });
    await settle();
    expect(shown()).toBe('Signed in');
  });

  test('the refused sign-in ends the session', async () => {
    await start(customToken('ann', COMPANIES));
    expect(shown()).toBe('Kept');
    finishSignIn();
    await settle();
    // A sign-out follows the refresh that asked for it.
    await settle();
    expect(session.getState()).toMatchObject({ user: undefined, isLoaded: true });
    expect(mockSecrets.size).toBe(0);
  });

  test('a log-out does not wait for the sign-in, whose late answer is undone', async () => {
    await start(customToken('ann', COMPANIES));
    await session.signOut();
    expect(shown()).toBeUndefined();
    expect(mockSecrets.size).toBe(0);

    mockFirebase.signOutOfApp.mockClear();
    finishSignIn({ uid: 'ann', displayName: 'Signed in' });
    await waitFor(() => expect(mockFirebase.signOutOfApp).toHaveBeenCalled());
  });

  test('the next member is signed in after the late answer for the former one', async () => {
    await start(customToken('ann', COMPANIES));
    await session.signOut();
    const next = token({ co: 8 });
    await storeTokens({ accessToken: next });
    const loggedIn = session.signIn(next);
    // Long enough for the trades API to answer.
    await new Promise(resolve => setTimeout(resolve, 50));
    expect(mockFirebase.signInWithCustomToken).toHaveBeenCalledTimes(1);
    finishSignIn({ uid: 'ann', displayName: 'Signed in' });
    await loggedIn;
    expect(mockFirebase.signInWithCustomToken).toHaveBeenCalledTimes(2);
    expect(session.getState().user?.companies).toEqual([8]);
  });
});

test.each([
  ['the member out', removeTokens, undefined],
  ['another one in', () => storeTokens({ accessToken: token({ co: 8 }) }), [8]],
])('another tab logs %s during the refresh', async (_, changeTokens, companies) => {
  await storeTokens({ accessToken: token({}) });
  servers.createCustomToken = async () => {
    servers.createCustomToken = () => Response.json('next');
    await changeTokens();
    return Response.json('custom');
  };
  await session.refresh();
  expect(session.getState()).toMatchObject({ isLoaded: true });
  expect(session.getState().user?.companies).toEqual(companies);
  expect(mockFirebase.signInWithCustomToken).not.toHaveBeenCalledWith('custom');
});

describe('a request finds that its token', () => {
  beforeEach(async () => {
    await storeTokens({ accessToken: token({}), refreshToken: 'first' });
    await session.refresh();
    await storeTokens({ accessToken: expired, refreshToken: 'next' });
  });

  test.each([
    ['its member, and goes on', {}, true],
    ['another one, and is dropped', { co: 8 }, false],
  ])('has run out: it waits for the log-in of %s', async (_, claims, goesOn) => {
    servers.token = refusedGrant;
    const asked = getAccessToken();
    await waitFor(() =>
      expect(session.getState()).toMatchObject({ isExpired: true, user: { uid: 'ann' } }),
    );
    const next = token(claims);
    await storeTokens({ accessToken: next });
    await session.signIn(next);
    expect(await asked).toBe(goesOn ? next : null);
  });

  test('belongs to a suspended member', async () => {
    servers.token = () => {
      servers.token = refusedGrant;
      return Response.json({ access_token: token({ sta: 1 }), refresh_token: 'last' });
    };
    await getAccessToken();
    await settle();
    // A sign-out follows the refresh that asked for it.
    await settle();
    expect(session.getState()).toMatchObject({ isExpired: false, user: undefined });
  });
});

test('a hiccup of Firebase leaves the member signed in', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });
  await session.refresh();
  mockFirebase.signInWithCustomToken.mockRejectedValueOnce(new Error('auth/internal-error'));
  await session.refresh();
  await settle();
  expect(session.getState().user?.uid).toBe('ann');
  expect(reports()).toEqual([['useUser', 'handleTokenRefresh']]);
});

test('a log-out that the end of the app cut short is finished by the next start', async () => {
  await storeTokens({ accessToken: token({}), refreshToken: 'first' });
  await noteSignOut();
  await session.refresh();
  await settle();
  expect(session.getState()).toMatchObject({ user: undefined, isLoaded: true });
  expect(mockSecrets.size).toBe(0);

  await storeTokens({ accessToken: token({}), refreshToken: 'next' });
  await session.refresh();
  expect(session.getState().user?.uid).toBe('ann');
});

test('a log-out does not wait for a slow refresh, whose refusal spares the next member', async () => {
  await storeTokens({ accessToken: expired, refreshToken: 'first' });
  const answer = await new Promise<(response: Response) => void>(onAsked => {
    servers.token = () => new Promise(onAsked);
    void session.refresh();
  });
  const asked = getAccessToken();
  await session.signOut();

  await storeTokens({ accessToken: token({ co: 8 }), refreshToken: 'next' });
  await session.signIn(token({ co: 8 }));
  const refresh = session.refresh();
  await new Promise(resolve => setTimeout(resolve));
  answer(new Response('', { status: 400 }));
  expect(await asked).toBeNull();
  await refresh;
  await settle();
  expect(session.getState().user?.companies).toEqual([8]);
  expect(events()).toEqual(['sign_in_success']);
});

test('a log-out does not wait for a trades API that never answers', async () => {
  await storeTokens({ accessToken: token({}) });
  await new Promise<void>(onAsked => {
    servers.createCustomToken = signal =>
      new Promise((_, reject) => {
        signal.addEventListener('abort', () => reject(new Error('aborted')));
        onAsked();
      });
    void session.refresh();
  });
  await session.signOut();
  expect(mockSecrets.size).toBe(0);
});

test('a log-in refuses a suspended member and names the step that failed', async () => {
  await expect(session.signIn(token({ sta: 4 }))).rejects.toThrow(
    'Vetting Status error - user is suspended',
  );
  expect(events()).toEqual([]);

  servers.createCustomToken = () => new Response('', { status: 403 });
  await expect(session.signIn(token({}))).rejects.toThrow();
  expect(events()).toEqual(['sign_in_failure_authoriser']);

  servers.createCustomToken = () => Response.json('');
  await expect(session.signIn(token({}))).rejects.toThrow('customAuthToken undefined');
  expect(events().at(-1)).toBe('sign_in_failure_firebase_auth');
});

test('a log-out forgets the member even when every server fails', async () => {
  await storeTokens({ accessToken: token({}) });
  await deviceStore.write('@BWK_BRAZE_EXTERNAL_ID', 'x');
  await deviceStore.write('sessionCount', '3');
  await session.signIn(token({}));
  expect(session.getState().user).toMatchObject({ uid: 'ann', companies: [7] });

  const order: string[] = [];
  setNavigationReset(() => order.push('navigation'));
  const stop = onSessionEnd(() => {
    order.push('clean-up');
    throw new Error('a faulty clean-up');
  });
  const stopOther = onSessionEnd(() => void order.push('other clean-up'));
  servers.revocation = unreachable;
  mockFirebase.signOut.mockRejectedValueOnce(new Error('auth'));
  mockFirebase.signOutOfApp.mockRejectedValueOnce(new Error('auth'));
  await session.signOut();
  stop();
  stopOther();

  expect(session.getState().user).toBeUndefined();
  expect(order).toEqual(['navigation', 'clean-up', 'other clean-up']);
  expect(mockSecrets.size).toBe(0);
  expect(await deviceStore.read('@BWK_BRAZE_EXTERNAL_ID')).toBeNull();
  expect(await deviceStore.read('sessionCount')).toBe('3');
  expect(reports()).toContainEqual(['auth-utils', 'signOut', 'revokeAccessToken']);

  // The device refused to remove Firebase's user: the next refresh asks again, and that is enough.
  for (let refreshes = 0; refreshes < 2; refreshes++) {
    await session.refresh();
    await settle();
    await settle();
    expect(mockFirebase.signOut).toHaveBeenCalledTimes(2);
  }
  setNavigationReset(() => {});
  resetAppNavigation();
});

test('the Firebase apps are signed out although the access token cannot be read', async () => {
  jest.spyOn(mockSecrets, 'get').mockImplementationOnce(() => {
    throw new Error('The keystore is locked');
  });
  await session.signOut(true);
  expect(mockFirebase.signOut).toHaveBeenCalledTimes(1);
});
