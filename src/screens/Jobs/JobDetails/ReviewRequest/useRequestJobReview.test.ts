/*
 * Checks when a review request reuses the id of an earlier attempt and when it gets a new one. The
 * hooks and the bookkeeping of failed attempts run for real, with mocked writes at the far end.
 * That bookkeeping outlives a single test, and nothing here clears it, so a new test should use a
 * job or customer that no earlier test left unconfirmed.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Lead } from '@/schemas';
import { setConfirmed } from '@/services/firestore';
import { storeReviewRequest } from './storeReviewRequest';
import { useRequestJobReview } from './useRequestJobReview';

jest.mock('@/components', () => ({
  ...jest.requireActual('@/components/useSingleAction'),
  showToast: jest.fn(),
}));
jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 101 }) }));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
  captureException: jest.fn(),
}));
jest.mock('@/services/firestore', () => {
  // Counts on through the whole run, so ids don't repeat between tests: compare them with each
  // other and not with a fixed "request-1".
  let ids = 0;
  return {
    ...jest.requireActual('@/services/firestore/collections'),
    ...jest.requireActual('@/services/firestore/documents'),
    // A plain string in place of the delete marker lets the last test see which fields were
    // cleared.
    deleteField: () => 'deleted',
    generateId: () => `request-${++ids}`,
    serverTimestamp: jest.fn(),
    setConfirmed: jest.fn(),
  };
});

const write = jest.mocked(setConfirmed);
const writtenIds = () => write.mock.calls.map(([{ sub }]) => sub?.doc);

/** Opens the job's page afresh and presses its button, all presses before the next render. */
async function press(jobId: string, times = 1) {
  const job = { jobId, consumerName: 'Jane Doe', consumerDetails: { phone: '07700900123' } };
  const { result, unmount } = await renderHook(() => useRequestJobReview(job as Lead));
  // The presses share one result, so the second comes before a render could show the button as
  // busy.
  await act(() => Promise.all(Array.from({ length: times }, () => result.current.requestReview())));
  await unmount();
}

beforeEach(() => write.mockReset().mockResolvedValue(true));
afterEach(() => jest.restoreAllMocks());

test('a double tap stores one request', async () => {
  await press('A', 2);
  expect(write).toHaveBeenCalledTimes(1);
});

test('a retry keeps its id; another job, and a request after the success, get their own', async () => {
  write.mockRejectedValueOnce(new Error('timed out'));
  // The first A fails and stays on record, B doesn't match it, the second A takes over its id and
  // succeeds, which clears the record, so the last A starts afresh.
  for (const jobId of ['A', 'B', 'A', 'A']) await press(jobId);

  const [failed, other, retry, later] = writtenIds();
  expect(retry).toBe(failed);
  expect(new Set([failed, other, later]).size).toBe(3);
});

test('a day after a failure it is a new request', async () => {
  write.mockRejectedValueOnce(new Error('timed out'));
  await press('A');
  // The argument still reads the real clock, as the spy calls through until it gets a value. 25
  // hours is just past the one-day limit.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 3_600_000);
  await press('A');
  expect(new Set(writtenIds()).size).toBe(2);
});

const EMAIL = 'ann@homeowners.example';
test.each([
  ['the phone number added', { email: EMAIL, phone: '077' }, true],
  ['the e-mail address left out', { phone: '0117' }, true],
  ['another customer', { email: 'bob@homeowners.example' }, false],
])('the form is sent again after a failure, with %s', async (_, contact, isSame) => {
  write.mockRejectedValueOnce(new Error('timed out'));
  // Without a job id, attempts are matched by e-mail address or phone number.
  await storeReviewRequest(7, { fullName: 'Ann', email: EMAIL, phone: '0117' }).catch(() => {});
  await storeReviewRequest(7, { fullName: 'Ann', ...contact });

  const [failed, retry] = writtenIds();
  expect(retry === failed).toBe(isSame);
  if (isSame) {
    // Details from the first attempt that the second lacks must be deleted: with just the phone
    // sent again, email is 'deleted' and phone is '0117'.
    const stored = { email: 'deleted', phone: 'deleted', ...contact };
    expect(write.mock.calls[1]![0].document).toMatchObject(stored);
  }
});
