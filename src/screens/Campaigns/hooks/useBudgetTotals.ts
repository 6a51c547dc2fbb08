import { queryOptions, useQuery } from '@tanstack/react-query';
import { IS_WEB } from '@/config';
import { useCompanyId } from '@/session';
import { sumCurrentBudgets, toBudgetPeriod } from '../rules/budget';
import {
  QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE,
  readCampaigns,
  useCampaignsSignIn,
} from './campaignsProject';

const THREE_MINUTES = 3 * 60 * 1000;
const NOTHING = { totalBalance: 0, totalSetBudget: 0 };

async function fetchBudgetTotalsFromAllCurrentCampaigns(companyId: number) {
  // Only the web edition shows totals and sets budgets.
  if (!IS_WEB) return NOTHING;
  // Ordering by this month's entry leaves out the campaigns that have none.
  const orderBy = `budgetsAndBalances.${toBudgetPeriod(new Date())}`;
  const campaigns = await readCampaigns(companyId, { paginationOptions: { orderBy, limit: 500 } });
  return sumCurrentBudgets(campaigns.data());
}

export const budgetTotalsQuery = (companyId: number) =>
  queryOptions({
    queryKey: [QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE, companyId],
    queryFn: () => fetchBudgetTotalsFromAllCurrentCampaigns(companyId),
    staleTime: THREE_MINUTES,
    gcTime: THREE_MINUTES,
  });

/** This month's spend and budgets of all campaigns. Zeros mean nothing while it loads or fails. */
export function useBudgetTotals() {
  const companyId = useCompanyId('useBudgetTotals must be used within a user context');
  const { isAuthenticated, authError } = useCampaignsSignIn();

  const { data, isPending, isLoadingError } = useQuery({
    ...budgetTotalsQuery(companyId),
    enabled: isAuthenticated,
  });
  return {
    budgetTotals: data ?? NOTHING,
    isLoading: isPending,
    hasError: isLoadingError || !!authError,
  };
}
