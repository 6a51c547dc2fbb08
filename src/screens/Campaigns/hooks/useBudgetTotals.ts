import { queryOptions, useQuery } from '@tanstack/react-query';
import { IS_WEB } from '@/config';
import type { CampaignDocument } from '@/schemas';
import { useToday } from '@/services/clock';
import { useCompanyId } from '@/session';
import { sumCurrentBudgets, toBudgetPeriod } from '../rules/budget';
import {
  QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE,
  readCampaigns,
  useCampaignsSignIn,
} from './campaignsProject';
import { useReadEachMonth } from './useReadEachMonth';

const THREE_MINUTES = 3 * 60 * 1000;
const NO_CAMPAIGNS: CampaignDocument[] = [];

async function fetchCampaignsWithABudget(companyId: number) {
  // Only the web edition shows totals and sets budgets.
  if (!IS_WEB) return NO_CAMPAIGNS;
  // Ordering by this month's entry leaves out the campaigns that have none.
  const orderBy = `budgetsAndBalances.${toBudgetPeriod(new Date())}`;
  const campaigns = await readCampaigns(companyId, { paginationOptions: { orderBy, limit: 500 } });
  return campaigns.data();
}

/** The campaigns with a budget for this month: active, paused and removed. */
export const currentCampaignsQuery = (companyId: number) =>
  queryOptions({
    queryKey: [QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE, companyId],
    queryFn: () => fetchCampaignsWithABudget(companyId),
    staleTime: THREE_MINUTES,
    gcTime: THREE_MINUTES,
  });

/** This month's spend and budgets of all campaigns. The sums are 0 until the campaigns are read. */
export function useBudgetTotals() {
  const companyId = useCompanyId('useBudgetTotals must be used within a user context');
  const { isAuthenticated, authError } = useCampaignsSignIn();
  const now = useToday();

  const {
    data: campaigns,
    dataUpdatedAt,
    isPending,
    isError,
    refetch,
  } = useQuery({
    ...currentCampaignsQuery(companyId),
    enabled: isAuthenticated,
  });
  useReadEachMonth(dataUpdatedAt, refetch);

  return {
    currentCampaigns: campaigns ?? NO_CAMPAIGNS,
    budgetTotals: sumCurrentBudgets(campaigns ?? NO_CAMPAIGNS, now),
    isLoading: isPending,
    hasError: !campaigns && (isError || !!authError),
  };
}
