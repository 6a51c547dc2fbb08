import { format } from 'date-fns/format';

interface BudgetedCampaign {
  isActive?: boolean | null;
  budgetsAndBalances: Record<string, { balance: number; maxBudget: number }>;
}

const toPence = (pounds = 0) => Math.round(pounds * 100);

/** This month's spend and its share of the budgets. In pence: £7 of £100 must not round up to 8%. */
export function summariseBudgets(campaigns: BudgetedCampaign[], now: Date) {
  const firstOfCurrentMonth = format(now, 'yyyy-MM-01');
  let spent = 0;
  let budget = 0;
  for (const { isActive, budgetsAndBalances } of campaigns) {
    const month = budgetsAndBalances[firstOfCurrentMonth];
    spent += toPence(month?.balance);
    // An inactive campaign can spend no more than it has.
    budget += toPence(isActive ? month?.maxBudget : month?.balance);
  }
  return {
    totalBalance: spent / 100,
    progress: budget && spent / budget,
    percentage: `${budget && Math.ceil((spent * 100) / budget)}%`,
  };
}
