import { addMonths } from 'date-fns/addMonths';
import { differenceInDays } from 'date-fns/differenceInDays';
import { format } from 'date-fns/format';
import { lastDayOfMonth } from 'date-fns/lastDayOfMonth';
import type { CampaignBudget, CampaignDocument } from '@/schemas';

/** In pounds, like every amount of a campaign. */
export const MONTHLY_BUDGET_MINIMUM_AMOUNT = 60;

/** A budget period is named by the first day of its month. */
export const toBudgetPeriod = (date: Date) => format(date, 'yyyy-MM-01');

/** The key names the month. The stored `period` is a moment, which can lie in the month before. */
export const getCurrentBudgetAndBalance = (
  campaign: CampaignDocument,
): CampaignBudget | undefined => campaign.budgetsAndBalances[toBudgetPeriod(new Date())];

export function currentPeriodUsedBudgetPercentage(budget?: CampaignBudget) {
  if (!budget?.maxBudget) return 0;
  return Math.min(Math.round((budget.balance * 100) / budget.maxBudget), 100);
}

/** Whole days until the month's last day begins. */
export const daysLeftOfThisMonth = (now: Date) => differenceInDays(lastDayOfMonth(now), now);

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
  /** This month's before the wizard sends one, if there is any. */
  agreedBudget?: number;
  /** Where the slider started: the credit can change afterwards, the slider stays. */
  startBudget: number;
  /** Where the member has put it, if anywhere. */
  chosenBudget?: number;
}

/** A budget as the member confirms it. */
export interface ConfirmedBudget {
  budget: number;
  /** The agreed budget, which the member has left as it was. */
  isKept: boolean;
}

/** Half-way between the least and the most that can be set. */
export const getStartBudget = (remainingCredit: number) =>
  Math.floor((MONTHLY_BUDGET_MINIMUM_AMOUNT + Math.floor(remainingCredit)) / 2);

/** The budget to show and send. The credit can shrink after a choice, so a choice is held under it. */
export function getBudgetOffer({
  remainingCredit,
  agreedBudget = 0,
  startBudget,
  chosenBudget,
}: BudgetQuestion) {
  const maximum = Math.floor(remainingCredit);
  const canChoose = maximum >= MONTHLY_BUDGET_MINIMUM_AMOUNT;
  const isKept = agreedBudget > 0 && (!canChoose || chosenBudget === undefined);
  const onSlider = Math.max(
    MONTHLY_BUDGET_MINIMUM_AMOUNT,
    Math.min(chosenBudget ?? startBudget, maximum),
  );
  const budget = isKept ? agreedBudget : onSlider;
  const canConfirm = canChoose || (isKept && budget >= MONTHLY_BUDGET_MINIMUM_AMOUNT);
  return { confirmed: { budget, isKept }, maximum, canChoose, canConfirm };
}

/** This month's budget and, where another one is set for a later month, that one. */
export interface BudgetPlan {
  now: number;
  later?: number;
}

export function getBudgetPlan(campaign?: CampaignDocument): BudgetPlan {
  if (!campaign) return { now: 0 };
  const now = getCurrentBudgetAndBalance(campaign)?.maxBudget ?? 0;
  const thisMonth = toBudgetPeriod(new Date());
  const later = Object.entries(campaign.budgetsAndBalances).find(
    ([period, { maxBudget }]) => period > thisMonth && maxBudget !== now,
  );
  return { now, later: later?.[1].maxBudget };
}

interface BudgetChange extends ConfirmedBudget {
  agreed: BudgetPlan;
  /** The budgets that this wizard has sent before. Any may be stored. */
  sent: number[];
}

/** What to send for a confirmed budget, in this order. Each holds from its month on. */
export function getBudgetUpdates({ budget, isKept, agreed, sent }: BudgetChange) {
  const thisMonth = new Date();
  const fromNow = (maxBudget: number) => ({ maxBudget, from: thisMonth });
  const fromNextMonth = (maxBudget: number) => ({ maxBudget, from: addMonths(thisMonth, 1) });

  // An untouched budget must not cancel a lower one to come.
  if (isKept && !sent.length && agreed.later !== undefined) return [];
  // This month's budget has been agreed: a lower one applies from the next.
  const later = isKept ? agreed.later : budget < agreed.now ? budget : undefined;
  if (later === undefined) return [fromNow(budget)];
  const hasRaised = sent.some(earlier => earlier > agreed.now);
  return [...(hasRaised ? [fromNow(agreed.now)] : []), fromNextMonth(later)];
}

/**
 * What brings back the budgets from before this wizard. It is sent even if they stand already, as a
 * lost request may still arrive. Nothing, if others have set another one since.
 */
export function getBudgetsToRestore(stored: BudgetPlan, agreed: BudgetPlan, sent: number[]) {
  const own = [undefined, agreed.now, agreed.later, ...sent];
  if (!own.includes(stored.now) || !own.includes(stored.later)) return [];
  return getBudgetUpdates({ budget: agreed.now, isKept: true, agreed, sent });
}
