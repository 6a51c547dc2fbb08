import { differenceInDays } from 'date-fns/differenceInDays';
import { format } from 'date-fns/format';
import { isThisMonth } from 'date-fns/isThisMonth';
import { lastDayOfMonth } from 'date-fns/lastDayOfMonth';
import type { CampaignBudget, CampaignDocument } from '@/schemas';

/** In pounds, like every amount of a campaign. */
export const MONTHLY_BUDGET_MINIMUM_AMOUNT = 60;

/** A budget period is named by the first day of its month. */
export const toBudgetPeriod = (date: Date) => format(date, 'yyyy-MM-01');

export const getCurrentBudgetAndBalance = (campaign: CampaignDocument) =>
  Object.values(campaign.budgetsAndBalances).find(({ period }) => isThisMonth(period));

export function currentPeriodUsedBudgetPercentage(budget?: CampaignBudget) {
  if (!budget?.maxBudget) return 0;
  return Math.min(Math.round((budget.balance * 100) / budget.maxBudget), 100);
}

/** Whole days until the month's last day begins. */
export function daysLeftOfThisMonth() {
  const now = new Date();
  return differenceInDays(lastDayOfMonth(now), now);
}

export function sumCurrentBudgets(campaigns: CampaignDocument[]) {
  const totals = { totalBalance: 0, totalSetBudget: 0 };
  for (const budget of campaigns.map(getCurrentBudgetAndBalance)) {
    totals.totalBalance += budget?.balance ?? 0;
    totals.totalSetBudget += budget?.maxBudget ?? 0;
  }
  return totals;
}

/** What the other campaigns leave of the credit: less than nothing if they exceed it. */
export const calculateMaxBudgetACampaignCanBeSetTo = (
  totalSetBudget: number,
  currentMaxBudget = 0,
  maximumCredit?: number | null,
) => (maximumCredit ? maximumCredit - totalSetBudget + currentMaxBudget : 0);

interface BudgetQuestion {
  remainingCredit: number;
  currentBudget?: number;
  /** Where the member has put the slider, if anywhere. */
  chosenBudget?: number;
}

/** The budget to show and send. The credit can shrink after a choice, so a choice is held under it. */
export function getBudgetOffer({ remainingCredit, currentBudget, chosenBudget }: BudgetQuestion) {
  const maximum = Math.floor(remainingCredit);
  const canChoose = maximum >= MONTHLY_BUDGET_MINIMUM_AMOUNT;
  const start = currentBudget || Math.floor((MONTHLY_BUDGET_MINIMUM_AMOUNT + maximum) / 2);
  const budget = canChoose && chosenBudget !== undefined ? Math.min(chosenBudget, maximum) : start;
  const canConfirm = canChoose || budget >= MONTHLY_BUDGET_MINIMUM_AMOUNT;
  return { budget, maximum, canChoose, canConfirm };
}
