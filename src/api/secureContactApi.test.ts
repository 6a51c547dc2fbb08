import { secureContactApi } from './secureContactApi';

jest.mock('@/services/firebase', () => ({ getFirebaseAuthToken: jest.fn() }));

const call = { secureContactId: 'a', secureContactType: 0 };
const damaged = { secureContactId: 'b', secureContactType: 7 };

test.each([
  ['no calls', [], []],
  ['a damaged call beside a good one', [damaged, call], [call]],
  ['damaged calls alone', [damaged], undefined],
])('%s', async (_, data, expected) => {
  jest.spyOn(secureContactApi.client, 'get').mockResolvedValue({ status: 200, data } as never);
  const calls = secureContactApi.getSecureContacts('7').then(response => response.data);
  if (expected) await expect(calls).resolves.toEqual(expected);
  else await expect(calls).rejects.toThrow();
});
