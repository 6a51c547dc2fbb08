/*
 * Tests how the Braze id is fetched, kept and handed to the `braze` sink. Each test sets the API's
 * answer, runs `initBraze` and looks at the calls that follow. The stored id is removed before
 * each test, since one left over would spare the request.
 */
import { communicationApi } from '@/api';
import { STORAGE_KEY_BRAZE_EXTERNAL_ID } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { endSession } from '@/services/sessionEnd';
import { sinks } from '@/services/telemetry/sinks';
import { getBrazeExternalId, initBraze } from '.';

jest.mock('@/api', () => ({ communicationApi: { getBrazeExternalId: jest.fn() } }));

const { braze } = jest.mocked(sinks);
const ask = jest.mocked(communicationApi.getBrazeExternalId);
const answer = (status: number, data: { external_id?: string }) =>
  ask.mockResolvedValue({ status, statusText: '', headers: {}, data });

beforeEach(async () => {
  // This forgets the calls but keeps the implementations, so each test sets its own answer.
  jest.clearAllMocks();
  await deviceStore.remove(STORAGE_KEY_BRAZE_EXTERNAL_ID);
});

it('asks for the Braze user once and keeps it', async () => {
  answer(200, { external_id: 'braze-1' });
  await initBraze();
  // The second run finds the id in the store, yet still calls `changeUser`: one request, two
  // calls.
  await initBraze();
  expect(ask).toHaveBeenCalledTimes(1);
  expect(braze.changeUser.mock.calls).toEqual([['braze-1'], ['braze-1']]);
});

// A refusal and a 200 with a missing or empty id must all leave the store empty, so that the next
// run asks again.
it.each([
  [404, {}],
  [200, {}],
  [200, { external_id: '' }],
])('leaves the Braze user alone after the answer %s %j', async (status, data) => {
  answer(status, data);
  await expect(getBrazeExternalId()).resolves.toBeNull();
  await initBraze();
  expect(braze.changeUser).not.toHaveBeenCalled();
  await expect(deviceStore.read(STORAGE_KEY_BRAZE_EXTERNAL_ID)).resolves.toBeNull();
});

it('drops a Braze id that arrives after the sign-out', async () => {
  // The session ends during the request, after `getBrazeExternalId` has begun to watch it, so its
  // check after the answer must drop the id.
  ask.mockImplementation(async () => {
    await endSession();
    return { status: 200, statusText: '', headers: {}, data: { external_id: 'late' } };
  });
  await initBraze();
  expect(braze.changeUser).not.toHaveBeenCalled();
  await expect(deviceStore.read(STORAGE_KEY_BRAZE_EXTERNAL_ID)).resolves.toBeNull();
});
