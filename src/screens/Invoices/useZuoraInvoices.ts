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
