import { privateApi } from '@/api';
import { STORAGE_KEY_FCM_TOKEN } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { messaging } from './messaging';
import { giveUpPushToken, registerFcmToken, unregisterFcmToken } from './registration';

let mockMember: { sub: string; 'bwk.org': Record<string, string> } | undefined;
jest.mock('@/services/firebase/auth', () => ({
  getFirebaseAuthToken: async () =>
    mockMember ? `.${Buffer.from(JSON.stringify(mockMember)).toString('base64url')}.` : null,
}));

const mockUsers = new Map<string, Record<string, unknown>>();
let mockIsFirestoreDown = false;
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  arrayUnion: (value: string) => `+${value}`,
  arrayRemove: (value: string) => `-${value}`,
  setConfirmed: async ({ doc, document }: { doc: string; document: unknown }) => {
    if (mockIsFirestoreDown) throw new Error('unavailable');
    const fields = typeof document === 'function' ? document(mockUsers.get(doc)) : document;
    mockUsers.set(doc, { ...mockUsers.get(doc), ...fields });
  },
}));

const sendToken = jest.spyOn(privateApi, 'setFcmRegistrationToken');
const sentTokens = () => sendToken.mock.calls.map(([token]) => token);

beforeEach(async () => {
  await deviceStore.remove(STORAGE_KEY_FCM_TOKEN, '@BWK_TRADE_FCM_TOKEN_OWNER');
  mockUsers.clear();
  mockIsFirestoreDown = false;
  mockMember = { sub: 'ann', 'bwk.org': { '30': 'left', '12': 'active', '7': 'active' } };
  jest.mocked(messaging.getToken).mockResolvedValue('phone-1');
  jest.mocked(messaging.renewToken).mockResolvedValue('phone-2');
  sendToken.mockReset().mockResolvedValue({} as never);
});

test('a member is registered once, and their sound stays', async () => {
  mockUsers.set('ann', { userId: 'older-id', pushNotifications: { sound: 'default' } });
  await registerFcmToken();
  expect(mockUsers.get('ann')).toEqual({
    userId: 'older-id',
    companyIds: ['7', '12'],
    pushNotifications: { pushTokens: '+phone-1', sound: 'default' },
  });
  expect(await deviceStore.read(STORAGE_KEY_FCM_TOKEN)).toBe('phone-1');
  await registerFcmToken();
  expect(sentTokens()).toEqual(['phone-1']);
});

test('whoever is approved or changes firm with the phone registered gets the pushes of the new one', async () => {
  mockMember = { sub: 'ann', 'bwk.org': {} };
  await registerFcmToken();
  expect(mockUsers.get('ann')).toMatchObject({ companyIds: [] });
  mockMember = { sub: 'ann', 'bwk.org': { '12': 'active' } };
  await registerFcmToken();
  expect(mockUsers.get('ann')).toMatchObject({ companyIds: ['12'] });
  await registerFcmToken();
  expect(sentTokens()).toEqual(['phone-1', 'phone-1']);
});

test('a new user document gets the id and the jingle', async () => {
  await registerFcmToken();
  expect(mockUsers.get('ann')).toMatchObject({
    userId: 'ann',
    pushNotifications: { sound: 'jingle.mp3' },
  });
});

test.each<[string, () => Promise<void>]>([
  ['an automatic sign-out', registerFcmToken],
  [
    'a registration whose outcome is unknown',
    async () => {
      mockIsFirestoreDown = true;
      await registerFcmToken();
      mockIsFirestoreDown = false;
    },
  ],
  [
    'a sign-out before the registration is known to have arrived',
    async () => {
      sendToken.mockRejectedValueOnce(new Error('no answer'));
      await registerFcmToken();
      await unregisterFcmToken();
    },
  ],
  [
    'a sign-out that could not take the token back',
    async () => {
      await registerFcmToken();
      mockMember = undefined;
      await unregisterFcmToken();
    },
  ],
])('the next member on the device gets a token of their own after %s', async (_, useAsAnn) => {
  await useAsAnn();
  mockMember = { sub: 'bob', 'bwk.org': {} };
  await registerFcmToken();
  expect(mockUsers.get('bob')).toMatchObject({ pushNotifications: { pushTokens: '+phone-2' } });
  expect(sentTokens().at(-1)).toBe('phone-2');
});

test.each<[string, number, () => unknown]>([
  ['a log-out that took the token back', 0, unregisterFcmToken],
  ['an automatic sign-out, after which pushes go on', 0, () => {}],
  [
    'a log-out during which Firestore was down',
    1,
    async () => {
      mockIsFirestoreDown = true;
      await unregisterFcmToken();
    },
  ],
  [
    'a log-out during which the private API failed',
    1,
    async () => {
      sendToken.mockRejectedValueOnce(new Error('500'));
      await unregisterFcmToken();
    },
  ],
  [
    'the log-out of a next member who got no token of their own',
    1,
    async () => {
      mockMember = { sub: 'bob', 'bwk.org': {} };
      jest.mocked(messaging.renewToken).mockRejectedValueOnce(new Error('no network'));
      await registerFcmToken(true);
      await unregisterFcmToken();
    },
  ],
])('after %s the device gives up %d push tokens', async (_, count, signOut) => {
  const { renewToken } = jest.mocked(messaging);
  await registerFcmToken();
  await signOut();
  renewToken.mockReset().mockRejectedValueOnce(new Error('no network'));
  await giveUpPushToken();
  await giveUpPushToken();
  await giveUpPushToken();
  expect(renewToken).toHaveBeenCalledTimes(count && count + 1);
});

test('a push service that never answers holds nobody up', async () => {
  jest.useFakeTimers();
  jest.mocked(messaging.getToken).mockReturnValueOnce(new Promise(() => {}));
  const registration = registerFcmToken();
  await jest.advanceTimersByTimeAsync(5_000);
  jest.useRealTimers();
  await registration;
  expect(sendToken).not.toHaveBeenCalled();
});

test.each<[string, () => void, () => void]>([
  ['the private API fails', () => sendToken.mockRejectedValueOnce(new Error('500')), () => {}],
  [
    'the user document cannot be written',
    () => {
      mockIsFirestoreDown = true;
    },
    () => {
      mockIsFirestoreDown = false;
    },
  ],
])('the registration is made up for after %s', async (_, fail, recover) => {
  fail();
  await registerFcmToken();
  recover();
  await registerFcmToken();
  expect(mockUsers.get('ann')).toMatchObject({ pushNotifications: { pushTokens: '+phone-1' } });
  expect(sentTokens().at(-1)).toBe('phone-1');
  const sent = sentTokens().length;
  await registerFcmToken();
  expect(sentTokens()).toHaveLength(sent);
});

test('a sign-out takes the stored token back everywhere', async () => {
  await unregisterFcmToken();
  expect(sendToken).not.toHaveBeenCalled();

  await registerFcmToken();
  await unregisterFcmToken();
  expect(mockUsers.get('ann')).toMatchObject({ pushNotifications: { pushTokens: '-phone-1' } });
  expect(sentTokens()).toEqual(['phone-1', '']);
  expect(await deviceStore.read(STORAGE_KEY_FCM_TOKEN)).toBeNull();
});

test.each(['write', 'remove'] as const)(
  'a sign-out takes the token back on a full device, which refuses to %s',
  async refused => {
    await registerFcmToken();
    const refusal = jest.spyOn(deviceStore, refused).mockRejectedValue(new Error('full'));
    await unregisterFcmToken();
    refusal.mockRestore();
    expect(mockUsers.get('ann')).toMatchObject({ pushNotifications: { pushTokens: '-phone-1' } });
    expect(sentTokens()).toEqual(['phone-1', '']);
    await registerFcmToken(true);
    expect(sentTokens().at(-1)).toMatch(/^phone/);
  },
);

test('a sign-out takes back a token whose registration ran out of time but arrived', async () => {
  mockIsFirestoreDown = true;
  await registerFcmToken();
  mockIsFirestoreDown = false;
  mockUsers.set('ann', { pushNotifications: { pushTokens: '+phone-1' } });

  await unregisterFcmToken();
  expect(mockUsers.get('ann')).toEqual({ pushNotifications: { pushTokens: '-phone-1' } });
});
