/*
 * Checks that invoices already read survive a failed refresh, and that a timed-out request isn't
 * retried.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { tradesApi } from '@/api';
import { ApiError } from '@/services/http';
import { useZuoraInvoices } from './useZuoraInvoices';

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));

test('the invoices stay when a later read gets no answer, which is not waited for again', async () => {
  // A lone invoice needs no invoiceDate here, since sorting one element never calls the
  // comparison.
  const invoices = [{ id: 'a' }];
  const unanswered = new ApiError('No answer', { code: 'ETIMEDOUT' });
  // The rejection is the standing answer; the single success queued after it is used up first, by
  // the initial read.
  const read = jest.spyOn(tradesApi, 'getZuoraInvoices').mockRejectedValue(unanswered);
  read.mockResolvedValueOnce({ status: 200, data: { invoices } } as never);

  // With no retry setting of its own, the client leaves the hook's retry rule in force.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const { result } = await renderHook(useZuoraInvoices, {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.isLoading).toBe(false));

  await act(async () => {
    await client.refetchQueries();
    // Its observers hear of it a moment later.
    await new Promise(resolve => setTimeout(resolve));
  });
  // One initial read and one refresh. If the time limit were retried like other errors, three more
  // reads would make it five.
  expect(read).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ invoicesData: invoices, error: null });
});
