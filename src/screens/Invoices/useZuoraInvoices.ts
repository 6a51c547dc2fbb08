import { useQuery } from '@tanstack/react-query';
import { isApiError, tradesApi } from '@/api';
import { useUserContext } from '@/session';

/** The company's billing invoices, newest first. */
export function useZuoraInvoices() {
  const { companyId } = useUserContext();
  const {
    data: response,
    isPending,
    error,
  } = useQuery({
    queryKey: ['zuoraInvoices', companyId],
    queryFn: () => tradesApi.getZuoraInvoices(companyId!),
    enabled: !!companyId,
    // At its time limit a request has kept the member waiting for two minutes already.
    retry: (failures, { code }: Error & { code?: string }) => failures < 3 && code !== 'ETIMEDOUT',
  });

  return {
    invoicesData: [...(response?.data.invoices ?? [])].sort(
      (one, other) => other.invoiceDate.getTime() - one.invoiceDate.getTime(),
    ),
    statusCode: response?.status ?? (isApiError(error) ? error.response?.status : undefined),
    isLoading: isPending,
    // What was read stays when a later read fails.
    error: response ? null : error,
  };
}
