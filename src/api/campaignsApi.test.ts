import { campaignsApi } from './campaignsApi';

jest.mock('@/services/firebase', () => ({ getFirebaseAuthToken: async () => 'token' }));

test('requests about one campaign take turns, whether or not the earlier ones succeed', async () => {
  const sent: string[] = [];
  const answers: ((response: Response) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, request) => {
    sent.push(`${String(url).split('/').at(-2)} ${request?.body}`);
    return new Promise(resolve => answers.push(resolve));
  });

  const first = campaignsApi.updateCampaignAvailability(7, 'a', new Date(2024, 0, 5));
  const second = campaignsApi.updateCampaignAvailability(7, 'a', new Date(2024, 0, 9));
  const other = campaignsApi.updateCampaignAvailability(7, 'b');
  await new Promise(setImmediate);
  expect(sent).toEqual(['a {"pausedUntil":"2024-01-05"}', 'b {}']);

  answers[0]?.(new Response('', { status: 500 }));
  answers[1]?.(new Response(''));
  await expect(first).rejects.toThrow('500');
  await other;
  await new Promise(setImmediate);
  expect(sent.at(-1)).toBe('a {"pausedUntil":"2024-01-09"}');
  answers[2]?.(new Response(''));
  await second;
});
