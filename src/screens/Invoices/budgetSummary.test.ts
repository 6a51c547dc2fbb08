/*
 * Checks the month's spend and its share of the budgets, rounding and inactive campaigns included.
 */
import { summariseBudgets } from './budgetSummary';

/**
 * Builds a campaign with figures for a single month, so any other month finds nothing in it.
 */
const campaign = (balance: number, maxBudget: number, isActive = true, month = '2025-01-01') => ({
  isActive,
  budgetsAndBalances: { [month]: { balance, maxBudget } },
});

// 50 of 60 is 83.3%, shown as 84%. The inactive campaign adds its balance of 15 to the budget, not
// its 200: 35 of 85 is 41.2%, shown as 42%.
test.each([
  ['no campaigns', [], 0, '0%'],
  ['a share that rounds up', [campaign(50, 60)], 50, '84%'],
  ['an exact share', [campaign(7, 100)], 7, '7%'],
  ['pence that add up exactly', [campaign(0.1, 1), campaign(0.2, 2)], 0.3, '10%'],
  ['an inactive campaign', [campaign(20, 70), campaign(15, 200, false)], 35, '42%'],
  ['overspending', [campaign(75, 60)], 75, '125%'],
  ['another month', [campaign(50, 60, true, '2024-12-01')], 0, '0%'],
])('%s', (_, campaigns, totalBalance, percentage) => {
  expect(summariseBudgets(campaigns, new Date(2025, 0, 31, 23))).toMatchObject({
    totalBalance,
    percentage,
  });
});
