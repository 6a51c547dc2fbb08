/*
 * Decides which status a campaign is shown with, and holds the wording, icon and colours of each
 * status. The predicates read the stored campaign, and those that depend on time take `now` as an
 * argument, so one moment can be used for a whole screen. getStatusFromCampaignData asks them in a
 * fixed order, activity, then pause, then budget, and returns one of the shared content objects.
 */
import type { IconName } from '@bwk/kit';
import { darken, tessal } from '@bwk/style';
import { startOfMonth } from 'date-fns/startOfMonth';
import { BiddingStrategyDatabaseTypeEnum, type CampaignDocument } from '@/schemas';
import { currentPeriodUsedBudgetPercentage, getCurrentBudgetAndBalance } from './budget';

/**
 * Inclusive: 80 already counts as near the limit, 79 is still live.
 */
const NEAR_LIMIT_PERCENTAGE = 80;

/**
 * A pause ends by itself: once `now` reaches `pausedUntil` this is false, though the date is still
 * stored.
 */
export const isCampaignPaused = ({ pausedUntil }: CampaignDocument, now: Date) =>
  !!pausedUntil && pausedUntil > now;

/** The campaign has never had a budget. */
export const isCampaignPending = ({ budgetsAndBalances }: CampaignDocument) =>
  !Object.values(budgetsAndBalances).some(({ maxBudget }) => maxBudget > 0);

/** For an inactive campaign, which stays in the list until the month of its removal ends. */
export const isCampaignRemoved = (campaign: CampaignDocument, now: Date) =>
  !isCampaignPending(campaign) &&
  !!campaign.dateUpdated &&
  campaign.dateUpdated >= startOfMonth(now);

/** Whether the category can't have another campaign. */
export const isCampaignInUse = (campaign: CampaignDocument) =>
  !!campaign.isActive || isCampaignPending(campaign);

/**
 * False without a campaign.
 */
export const bidsManually = (campaign?: CampaignDocument) =>
  campaign?.biddingStrategy.type === BiddingStrategyDatabaseTypeEnum.Manual;

interface CampaignStatus {
  statusText: string;
  icon: IconName;
  color: string;
  /** Where `color` is too light to read on white. */
  textColor?: string;
  /**
   * Optional: `live` and `pending` set none, so a progress bar needs a colour of its own for them.
   */
  progressBarColor?: string;
  explanationText?: string;
  budgetLimitText?: string;
  budgetLimitDescription?: string;
}

/**
 * Also the base of `nearBudgetLimit`, so a new colour or text here changes that status too.
 */
const live: CampaignStatus = {
  statusText: 'Campaign live',
  icon: 'check-circle-fill',
  color: tessal.tokenColorSystemGreen,
  textColor: darken(tessal.tokenColorSystemGreen, 0.33),
};

/**
 * Also the base of `budgetUsed`, which therefore shows the same "Campaign paused" and explanation
 * as a pause that the member chose.
 */
const paused: CampaignStatus = {
  statusText: 'Campaign paused',
  icon: 'pause',
  color: tessal.tokenColorSystemOrange,
  textColor: darken(tessal.tokenColorSystemOrange, 0.33),
  progressBarColor: tessal.tokenColorSystemYellow,
  explanationText:
    'Whilst this campaign is paused, you will not receive any leads for this category',
};

/**
 * Breaks off after "in": whoever shows it has to add the time that is left.
 */
const budgetLimitDescription =
  "Increase your limit to ensure you don't miss out on leads in your area. Your budget will reset in";

/**
 * `satisfies` checks each entry but keeps the exact keys, so a misspelt status name doesn't
 * compile.
 */
export const campaignStatusContent = {
  live,
  paused,
  pending: {
    statusText: 'Campaign pending',
    icon: 'timelapse',
    color: tessal.tokenColorPrimaryBlue,
    explanationText: "We're checking the homeowner demand in your area",
  },
  deactivated: {
    statusText: 'Campaign removed',
    icon: 'cross-circle',
    color: tessal.tokenColorPrimaryRed,
    progressBarColor: tessal.tokenColorSystemYellow,
    explanationText: 'This campaign will be removed from your account on the next billing cycle.',
  },
  nearBudgetLimit: {
    ...live,
    icon: 'circle-outline',
    budgetLimitText: "You're close to your monthly budget.",
    budgetLimitDescription,
  },
  budgetUsed: {
    ...paused,
    budgetLimitText: "You've used 100% of your monthly budget.",
    budgetLimitDescription,
  },
} satisfies Record<string, CampaignStatus>;

export function getStatusFromCampaignData(campaign: CampaignDocument, now: Date): CampaignStatus {
  const { pending, deactivated, budgetUsed, nearBudgetLimit } = campaignStatusContent;
  // Comes first, so neither a pause date nor the spending of an inactive campaign matters.
  if (!campaign.isActive) return isCampaignPending(campaign) ? pending : deactivated;
  if (isCampaignPaused(campaign, now)) return paused;

  const used = currentPeriodUsedBudgetPercentage(getCurrentBudgetAndBalance(campaign, now));
  // Has to precede the next test, which 100 would pass as well.
  if (used === 100) return budgetUsed;
  return used >= NEAR_LIMIT_PERCENTAGE ? nearBudgetLimit : live;
}
