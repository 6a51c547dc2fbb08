import { useCategories, usePostcodeAreas, useRegions } from '../hooks/library';
import { useBudgetTotals } from '../hooks/useBudgetTotals';
import { useTradeCredit } from './credit';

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
    currentCampaigns: totals.currentCampaigns,
    isLoading: reads.some(({ isLoading }) => isLoading),
    hasError: reads.some(({ hasError }) => hasError),
  };
}
