/*
 * Checks through a real query client that a known answer survives a renewal, whether pending or
 * failed.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { countDocs } from '@/services/firestore';
import { useHasRecentReviews } from './recentActivity';

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  countDocs: jest.fn(),
}));

test('an answer stays while it is renewed, and when that fails', async () => {
  // Without retries, a failure ends the renewal at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  jest.mocked(countDocs).mockResolvedValueOnce(1);
  const { result } = await renderHook(useHasRecentReviews, { wrapper });
  await waitFor(() => expect(result.current).toBe(true));

  // Keeps the reject function of a pending count, so the test decides when the renewal fails.
  let fail = (_: Error) => {};
  jest.mocked(countDocs).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  await act(async () => void client.invalidateQueries());
  // Proves that a renewal is under way; otherwise the next check would show nothing.
  expect(client.isFetching()).toBe(1);
  expect(result.current).toBe(true);
  await act(async () => fail(new Error('No signal')));
  await waitFor(() => expect(client.isFetching()).toBe(0));
  // The query keeps its last data beside the error, so the hook still answers true rather than
  // null.
  expect(result.current).toBe(true);
});
