import { act, renderHook } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';
import { type Lead, LeadStatus } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { useJobAnswer } from './useJobAnswer';

const mockUpdate = jest.fn(() => new Promise<void>(() => {}));
const mockNavigation = { addListener: jest.fn((_event: string, _onBlur: () => void) => () => {}) };
jest.mock('../../hooks/useLeadUpdates', () => ({
  useLeadUpdates: () => ({ updateJobStatus: mockUpdate }),
}));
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

async function declineTwice() {
  jest.clearAllMocks();
  const job = { jobId: 'A', status: LeadStatus.Offered } as Lead;
  const { result } = await renderHook(() => useJobAnswer(job));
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
  expect(result.current.question).toBe('isInterested');
});

test('leaving commits the decline at once, and logs it without waiting for the server', async () => {
  await declineTwice();
  await act(async () => mockNavigation.addListener.mock.lastCall![1]());
  expect(mockUpdate.mock.calls).toEqual([['A', LeadStatus.TentativelyDeclined]]);
  expect(events()).toEqual(['jobs_job_undo_toast_declined']);
});

test('an acceptance that is stored before the job shows it is not asked for again', async () => {
  mockUpdate.mockResolvedValueOnce();
  const { result } = await renderHook(() => useJobAnswer({ status: LeadStatus.Offered } as Lead));
  await act(() => result.current.accept());
  expect(result.current.question).toBeUndefined();
});
