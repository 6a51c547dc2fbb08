/*
 * Checks that a refused viewed mark isn't tried again while the screen stays mounted.
 */
import { renderHook } from '@testing-library/react-native';
import type { Lead } from '@/schemas';
import { useJobVisit } from './useJobVisit';

const mockMarkJobViewed = jest.fn();
jest.mock('../hooks/useLeadUpdates', () => ({
  useLeadUpdates: () => ({ markJobViewed: mockMarkJobViewed }),
}));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
  captureException: jest.fn(),
}));

test('a viewed mark that is refused is not written again and again', async () => {
  mockMarkJobViewed.mockRejectedValue(new Error('Refused'));
  const { rerender } = await renderHook(
    (viewed: boolean) => useJobVisit({ jobId: 'A', viewed } as Lead),
    { initialProps: false },
  );

  // The job shows the mark at once, and loses it with the refusal.
  await rerender(true);
  // viewed has changed back to false, so the hook's effect runs again. Without its memory of the
  // failure, a second call for 'A' would follow.
  await rerender(false);
  expect(mockMarkJobViewed.mock.calls).toEqual([['A']]);
});
