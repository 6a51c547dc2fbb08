/*
 * Checks that useCategories keeps its loaded categories, and reports no error, when a refetch
 * fails after a successful first read.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { getCollectionWithSchema } from '@/services/firestore';
import { useCategories } from './library';

jest.mock('@/services/firestore/getCollectionWithSchema');

test('what has loaded outlives a later read that fails', async () => {
  const categories = [{ _documentId: '120', name: 'Heating engineer' }];
  const read = jest.mocked(getCollectionWithSchema);
  // Answers are used up in order: this one serves the first load, and the rejection below serves
  // the refetch.
  read.mockResolvedValueOnce({ empty: false, size: 1, data: () => categories });
  read.mockRejectedValueOnce(new Error('offline'));

  // Without retries the failed read settles at once. A gcTime of 0 drops unused cache entries
  // right away instead of holding them on a timer.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(() => useCategories({ fetchAll: true }), { wrapper });
  await waitFor(() => expect(result.current.isLoading).toBe(false));

  await act(async () => {
    await client.refetchQueries();
    // The hook hears of the failed read a moment later.
    await new Promise(resolve => setTimeout(resolve));
  });
  // Proves that the failing read took place. Otherwise the next check would pass on the first load
  // alone.
  expect(read).toHaveBeenCalledTimes(2);
  expect(result.current).toEqual({ categories, isLoading: false, hasError: false });
});
