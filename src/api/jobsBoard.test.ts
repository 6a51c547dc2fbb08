import { getFirebaseAuthToken, getFirebaseUser } from '@/services/firebase';
import { captureException } from '@/services/telemetry';
import { expressInterest, fetchCustomAuthToken } from './jobsBoardApi';
import { getAllJobs, getAllTradeLeads } from './jobsBoardReads';

jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));
jest.mock('@/services/firebase', () => ({
  FirebaseAdditionalAppName: {},
  getFirebaseAuthToken: jest.fn(),
  getFirebaseUser: jest.fn(),
}));

const fetched = jest.fn();
const answer = (body: unknown, status = 200) =>
  fetched.mockResolvedValue({ status, headers: new Map(), text: async () => JSON.stringify(body) });
const found = (...documents: object[]) =>
  answer([{ readTime: 'now' }, ...documents.map(fields => ({ document: { fields } }))]);
const string = (stringValue: string) => ({ stringValue });
const { signal } = new AbortController();

beforeEach(() => {
  globalThis.fetch = fetched.mockReset();
  jest.mocked(getFirebaseUser).mockReturnValue({
    getIdToken: async () => 'board-token',
    getIdTokenResult: async () => ({ claims: { shortId: 'x1' } }),
  } as any);
});

test('nothing is sent for somebody who is not signed in', async () => {
  jest.mocked(getFirebaseAuthToken).mockResolvedValue(null);
  jest.mocked(getFirebaseUser).mockReturnValue(null);
  await expect(fetchCustomAuthToken()).rejects.toThrow('User has signed out');
  await expect(expressInterest('J1')).rejects.toThrow('Jobs Board firebase app is not auth');
  expect(fetched).not.toHaveBeenCalled();
});

test.each([
  [409, { reason: 'job-expired' }, { name: 'ExpressInterestError', reason: 'job-expired' }],
  [500, { reason: 'job-not-available' }, { reason: 'job-not-available' }],
  [400, { reason: 'no-credit' }, { name: 'ApiError' }],
  [400, '', { name: 'ApiError' }],
])('a refusal with status %i and %j', async (status, body, failure) => {
  answer(body, status);
  await expect(expressInterest('J1')).rejects.toMatchObject(failure);
});

test('jobs come newest first; what one lacks does not cost the others', async () => {
  const at = (time: string) => ({ timestampValue: `2025-03-01T${time}:00Z` });
  found(
    { id: string('bare') },
    { id: string('early'), dateCreated: at('10:00'), interestedTradesCount: { integerValue: '3' } },
    { title: string('No id') },
    { id: string('late'), dateCreated: at('11:00'), additionalData: { arrayValue: {} } },
  );
  expect(await getAllJobs(signal)).toMatchObject([
    { id: 'late', additionalData: [] },
    { id: 'early', interestedTradesCount: 3 },
    { id: 'bare', title: '', categoryId: undefined, interestedTradesCount: 0 },
  ]);
  expect(captureException).toHaveBeenCalledTimes(1);
});

test('leads that belong to no job are skipped', async () => {
  const [jobId, status] = [string('J1'), string('Pending')];
  found({ status: string('Open') }, { jobId }, { jobId, status });
  expect(await getAllTradeLeads(7, signal)).toEqual([{ jobId: 'J1', status: 'Pending' }]);
});

test('a refused read names its status, and an aborted one is an "AbortError"', async () => {
  answer({}, 403);
  await expect(getAllJobs(signal)).rejects.toThrow('Unable to load jobs. Status code: 403');

  const controller = new AbortController();
  controller.abort();
  fetched.mockRejectedValue(new Error('Cancelled'));
  await expect(getAllJobs(controller.signal)).rejects.toMatchObject({ name: 'AbortError' });
  found();
  await expect(getAllJobs(controller.signal)).rejects.toMatchObject({ name: 'AbortError' });
});
