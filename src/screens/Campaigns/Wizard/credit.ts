import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { memberDataApi } from '@/api';
import { useCompanyId } from '@/session';
import { currentCampaignsQuery } from '../hooks/useBudgetTotals';
import { calculateMaxBudgetACampaignCanBeSetTo } from '../rules/budget';

const tradeCreditQuery = (companyId: number) =>
  queryOptions({
    queryKey: ['query-key-member-data-credit', companyId],
    queryFn: async () => (await memberDataApi.getTradeCredit(companyId)).data,
  });

export function useTradeCredit() {
  const companyId = useCompanyId('useTradeCredit must be used within a user context');
  const { data, isPending, isLoadingError } = useQuery(tradeCreditQuery(companyId));
  return { creditLimit: data, isLoading: isPending, hasError: isLoadingError };
}

const AFRESH = { staleTime: 0, retry: false };

/**
 * Fails unless the credit covers a new or raised budget now. The slider's figures may be minutes
 * old; they are read afresh, so that after a refusal the slider offers what is really left.
 */
export async function checkCredit(
  queryClient: QueryClient,
  companyId: number,
  budget = 0,
  agreedBudget = 0,
  campaignId?: string,
) {
  if (budget <= agreedBudget) return;
  const [campaigns, { maximumCredit }] = await Promise.all([
    queryClient.fetchQuery({ ...currentCampaignsQuery(companyId), ...AFRESH }),
    queryClient.fetchQuery({ ...tradeCreditQuery(companyId), ...AFRESH }),
  ]);
  const others = campaigns.filter(({ _documentId }) => _documentId !== campaignId);
  if (budget > calculateMaxBudgetACampaignCanBeSetTo(others, maximumCredit, new Date())) {
    throw new Error('The credit no longer covers the chosen budget');
  }
}
