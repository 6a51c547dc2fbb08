import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { showFailureToast } from '@/components';
import { fetchCampaigns } from './fetchCampaigns';
import { useCampaigns } from './useCampaigns';

jest.mock('@/components/Toast/showFailureToast');
jest.mock('@/session', () => ({ useCompanyId: () => 7 }));
jest.mock('./campaignsProject', () => ({
  useCampaignsSignIn: () => ({ isAuthenticated: true }),
}));
jest.mock('./fetchCampaigns');

test('a refresh or a further page that fails says so and leaves the list', async () => {
  const data = [{ _documentId: 'a' }] as never[];
  const read = jest.mocked(fetchCampaigns).mockRejectedValue(new Error('offline'));
  read.mockResolvedValueOnce({ data, hasNextPage: true, end: {} });

  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  const { result } = await renderHook(() => useCampaigns(), {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.isLoading).toBe(false));

  await act(async () => result.current.onRefresh());
  await waitFor(() => expect(showFailureToast).toHaveBeenCalledTimes(1));
  expect(result.current).toMatchObject({ campaigns: data, isLoading: false, error: null });

  await act(async () => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.nextPage).toBe('failed'));
  expect(result.current).toMatchObject({ campaigns: data, error: null });
});
