import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { subMonths } from 'date-fns/subMonths';
import type { PropsWithChildren } from 'react';
import { showFailureToast } from '@/components';
import { USE_CAMPAIGNS_QUERY_KEY } from './campaignsProject';
import { fetchCampaigns } from './fetchCampaigns';
import { useCampaigns } from './useCampaigns';

jest.mock('@/components/Toast/showFailureToast');
jest.mock('@/session', () => ({ useCompanyId: () => 7 }));
jest.mock('./campaignsProject', () => ({
  USE_CAMPAIGNS_QUERY_KEY: 'campaigns',
  useCampaignsSignIn: () => ({ isAuthenticated: true }),
}));
jest.mock('./fetchCampaigns');

const openList = (client: QueryClient) =>
  renderHook(() => useCampaigns(), {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    ),
  });

const page = (id: string) => ({ data: [{ _documentId: id }], hasNextPage: false, end: {} });

test('a refresh or a further page that fails says so and leaves the list', async () => {
  const data = [{ _documentId: 'a' }] as never[];
  const read = jest.mocked(fetchCampaigns).mockRejectedValue(new Error('offline'));
  read.mockResolvedValueOnce({ data, hasNextPage: true, end: {} });

  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  const { result } = await openList(client);
  await waitFor(() => expect(result.current.isLoading).toBe(false));

  await act(async () => result.current.onRefresh());
  await waitFor(() => expect(showFailureToast).toHaveBeenCalledTimes(1));
  expect(result.current).toMatchObject({ campaigns: data, isLoading: false, error: null });

  await act(async () => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.nextPage).toBe('failed'));
  expect(result.current).toMatchObject({ campaigns: data, error: null });
});

test("a list of last month's is read again, for the new budgets", async () => {
  jest.mocked(fetchCampaigns).mockResolvedValueOnce(page('new') as never);
  const client = new QueryClient({
    defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } },
  });
  const old = { pages: [page('old')], pageParams: [{}] };
  const updatedAt = subMonths(new Date(), 1).getTime();
  client.setQueryData([USE_CAMPAIGNS_QUERY_KEY, 7, 10], old, { updatedAt });
  const { result } = await openList(client);
  await waitFor(() => expect(result.current.campaigns).toEqual(page('new').data));
});

test('a list that is refreshed while it loads shows what has changed', async () => {
  let answer = () => {};
  // As in Firestore's client, equal reads at the same time share one answer.
  let underWay: Promise<unknown> | undefined = new Promise(resolve => {
    answer = () => resolve(page('old'));
  });
  jest.mocked(fetchCampaigns).mockImplementation(async () => (underWay ?? page('new')) as never);
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const { result } = await openList(client);

  void client.resetQueries();
  await act(async () => {
    underWay = undefined;
    answer();
  });
  await waitFor(() => expect(result.current.campaigns).toEqual(page('new').data));
});
