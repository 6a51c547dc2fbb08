/*
 * Checks what is written to the device when a job is marked before the stored ids have been read,
 * and when the listed jobs change.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { JBJobSummary } from '@/api';
import { deviceStore } from '@/services/deviceStore';
import { useViewedJobs } from './useViewedJobs';

jest.mock('@/state', () => jest.requireActual('@/state/atomWithAsyncStorage'));

const jobs = (...ids: string[]) => ids.map(id => ({ id }) as JBJobSummary);

// 'Z' is marked during the read and joins the stored ids in one write. Marking 'X' again writes
// nothing, nor does a list that still holds all three. The list with only 'Y' then drops the other
// two.
test('an early mark keeps the stored ids, and only jobs that left are forgotten', async () => {
  let finishReading = (_: string) => {};
  jest.spyOn(deviceStore, 'read').mockReturnValue(new Promise(done => (finishReading = done)));
  const write = jest.spyOn(deviceStore, 'write').mockResolvedValue();
  const { result, rerender } = await renderHook(useViewedJobs, { initialProps: jobs('X') });

  await act(async () => result.current.markJobAsViewed('Z'));
  await act(async () => finishReading('["X","Y"]'));
  await act(async () => result.current.markJobAsViewed('X'));
  await rerender(jobs('X', 'Y', 'Z', 'new'));
  await rerender(jobs('Y'));

  expect(write.mock.calls.map(([, stored]) => stored)).toEqual(['["X","Y","Z"]', '["Y"]']);
  expect([...result.current.viewedJobs]).toEqual(['Y']);
});
