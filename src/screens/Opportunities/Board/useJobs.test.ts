/*
 * Tests useJobs with the API, the network state and the focus hook mocked, and with fake timers.
 * Each unanswered read leaves a function in answers, so a test decides when and in which order the
 * reads finish. The cases cover overlapping loads, the wait after a pull, and the reload when the
 * signal returns.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getAllJobs, type JBJobSummary } from '@/api';
import { useNetwork } from '@/services/connectivity';
import { useJobs } from './useJobs';

// A company id is needed, because without one the hook goes idle and reads nothing.
jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));
// The leads come at once and are empty, so only getAllJobs holds a load up.
jest.mock('@/api', () => ({ getAllJobs: jest.fn(), getAllTradeLeads: async () => [] }));
jest.mock('@/services/connectivity', () => ({ useNetwork: jest.fn() }));
jest.mock('../hooks/records', () => ({ reportContext: () => ({}) }));
// Stands in as a plain effect: the screen counts as focused from the first render, and a changed
// callback still cleans up and runs again.
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}));

/**
 * The hook sees the change only at its next render, hence the rerender after each call.
 */
const setOnline = (isOnline: boolean) => jest.mocked(useNetwork).mockReturnValue({ isOnline });

/** One answer for each read, in the order asked. */
let answers: ((...ids: string[]) => Promise<void>)[];

beforeEach(() => {
  jest.useFakeTimers();
  setOnline(true);
  answers = [];
  jest.mocked(getAllJobs).mockImplementation(
    () =>
      new Promise(resolve => {
        // Resolving inside act lets the state updates that follow settle before the test goes on.
        // The jobs hold nothing but an id.
        answers.push((...ids) => act(async () => resolve(ids.map(id => ({ id }) as JBJobSummary))));
      }),
  );
});

// Three reads are open: answers[0] from mounting, then one for each refresh. The first two were
// aborted by their successors, so their answers change nothing, whether they come before or after
// the newest.
test('only the newest load counts', async () => {
  const { result } = await renderHook(useJobs);
  await act(async () => void result.current.refresh(true));
  await act(async () => void result.current.refresh(true));

  await answers[0]!('oldest');
  expect(result.current).toMatchObject({ loading: true, lists: undefined });
  await answers[2]!('newest');
  await answers[1]!('older');
  expect(result.current).toMatchObject({ loading: false, lists: { jobs: [{ id: 'newest' }] } });
});

// At 999 ms the read from mounting is still the only one; one millisecond later the second is
// made.
test('a pull waits a second, loading all the while', async () => {
  const { result } = await renderHook(useJobs);
  await answers[0]!();
  await act(async () => void result.current.refresh());
  await act(() => jest.advanceTimersByTimeAsync(999));
  expect([result.current.loading, answers.length]).toEqual([true, 1]);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect([result.current.loading, answers.length]).toEqual([true, 2]);
});

// The rejected read adds nothing to answers, so the last entry belongs to the load that starts
// when the signal is back.
test('a load that the signal has cut short is made again once it is back', async () => {
  const { result, rerender } = await renderHook(useJobs);
  jest.mocked(getAllJobs).mockRejectedValueOnce(new Error('Network Error'));
  await act(async () => void result.current.refresh(true));
  expect(result.current.error).toBe(true);

  setOnline(false);
  await rerender({});
  setOnline(true);
  await rerender({});
  await answers.at(-1)!('J1');
  expect(result.current).toMatchObject({ error: false, lists: { jobs: [{ id: 'J1' }] } });
});
