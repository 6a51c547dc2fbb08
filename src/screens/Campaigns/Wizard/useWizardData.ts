import { useQuery } from '@tanstack/react-query';
import { memberDataApi } from '@/api';
import { useCompanyId } from '../hooks/campaignsProject';
import { useCategories, usePostcodeAreas, useRegions } from '../hooks/library';
import { useBudgetTotals } from '../hooks/useBudgetTotals';

function useTradeCredit() {
  const companyId = useCompanyId('useTradeCredit');
  const { data, isPending, isError } = useQuery({
    queryKey: ['query-key-member-data-credit', companyId],
    queryFn: async () => (await memberDataApi.getTradeCredit(companyId)).data,
  });
  return { creditLimit: data, isLoading: isPending, hasError: isError };
}

/** All that the wizard needs before it shows a page, the sign-in of the campaigns app included. */
export function useWizardData() {
  const categories = useCategories({ fetchAll: true });
  const regions = useRegions();
  const areas = usePostcodeAreas();
  const credit = useTradeCredit();
  const totals = useBudgetTotals();
  const reads = [categories, regions, areas, credit, totals];

  return {
    categories: categories.categories,
    regions: regions.regions,
    postcodeAreas: areas.postcodeAreas,
    maximumCredit: credit.creditLimit?.maximumCredit,
    totalSetBudget: totals.budgetTotals.totalSetBudget,
    isLoading: reads.some(({ isLoading }) => isLoading),
    hasError: reads.some(({ hasError }) => hasError),
  };
}
