/*
 * Follows an answer to a new job when it is tapped twice, undone, left behind, refused, or stored
 * before the job shows it. The lead update is mocked below the real answer logic, so tests look at
 * the change handed to it. Toasts and navigation listeners are captured as well, which lets a test
 * undo or leave by calling the recorded callbacks.
 */
import { act, renderHook } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';
import { type Lead, LeadStatus } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { useJobAnswer } from './useJobAnswer';

type Change = (stored: object) => object | undefined;
/**
 * By default a write never settles, so it stays under way unless a test sets another result.
 */
const mockUpdate = jest.fn((_jobId: string, _change: Change) => new Promise<void>(() => {}));
const mockNavigation = { addListener: jest.fn((_event: string, _onBlur: () => void) => () => {}) };
jest.mock('../../hooks/useUpdateLeadDocument', () => ({
  useUpdateLeadDocument: () => mockUpdate,
  useMarkLead: () => {},
}));
jest.mock('@/session', () => ({ setNavigationReset() {}, useUserContext: () => ({}) }));
// Turns every flag on, so decline offers an undo toast and skips the second question.
jest.mock('@/state', () => ({ useFeatureFlag: () => true }));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ params: {} }),
}));

const show = jest.spyOn(Toast, 'show').mockImplementation(() => {});
const events = () => jest.mocked(logEvent).mock.calls.map(([name]) => name);

const job = { jobId: 'A', status: LeadStatus.Offered } as Lead;
const openJob = async () => (await renderHook(() => useJobAnswer(job))).result;

async function declineTwice() {
  // Drops the recorded calls but keeps the implementations, so counts and lastCall belong to the
  // current test.
  jest.clearAllMocks();
  const result = await openJob();
  await act(async () => {
    result.current.decline();
    result.current.decline();
  });
  return result;
}

test('a second tap on "Not for me" leaves the decline to be undone', async () => {
  const result = await declineTwice();
  await act(async () => show.mock.lastCall![0].onPress!());
  expect(mockUpdate).not.toHaveBeenCalled();
  expect(result.current.stage).toBe('isInterested');
});

test('leaving commits the decline at once, and logs it without waiting for the server', async () => {
  await declineTwice();
  // Runs the callback of the last listener added, as leaving the screen would.
  await act(async () => mockNavigation.addListener.mock.lastCall![1]());
  expect(mockUpdate).toHaveBeenCalledTimes(1);
  const [jobId, change] = mockUpdate.mock.lastCall!;
  // The update gets a function and not a finished document, so it is applied to the job here to
  // see the status it would store.
  expect([jobId, change(job)]).toMatchObject(['A', { status: LeadStatus.TentativelyDeclined }]);
  expect(events()).toEqual(['jobs_job_undo_toast_declined']);
});

test('a job that is opened again shows the decline on its way, and asks anew if that fails', async () => {
  let refuse = (_: Error) => {};
  // The promise runs its executor at once, so refuse already holds the real reject function when
  // the test calls it.
  mockUpdate.mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
  const left = await openJob();
  // void keeps act from waiting for an answer that settles only after the refusal further down.
  await act(async () => void left.current.confirmDecline());

  // This second instance has no stage of its own for the decline: it learns of it from the answer
  // under way for the same job id.
  const result = await openJob();
  expect(result.current).toMatchObject({ stage: 'isDeclineMeant', isAnswering: true });
  await act(async () => refuse(new Error('Refused')));
  expect(result.current).toMatchObject({ stage: 'isInterested', isAnswering: false });
});

test('an acceptance that is stored before the job shows it is not asked for again', async () => {
  mockUpdate.mockResolvedValueOnce();
  const result = await openJob();
  await act(() => result.current.accept());
  // The job passed in is still Offered, so this stage can come only from the hook's own state.
  expect(result.current.stage).toBe('isAnswered');
});
