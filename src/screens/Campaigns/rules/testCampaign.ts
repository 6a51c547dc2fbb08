/*
 * Builds a complete campaign for tests out of defaults. `budget`, `spent` and `period` are folded
 * into one budget entry, while the other fields are spread last and replace a default whole,
 * `budgetsAndBalances` included.
 */
import { BiddingStrategyDatabaseTypeEnum, type CampaignDocument } from '@/schemas';
import { toBudgetPeriod } from './budget';

export interface TestCampaign extends Partial<CampaignDocument> {
  budget?: number;
  /**
   * Stored as the `balance` of the period.
   */
  spent?: number;
  period?: Date;
}

/** For tests: an active campaign for boiler repairs (121) with a budget for this month. */
export const testCampaign = ({
  budget = 100,
  spent = 0,
  period = new Date(),
  ...fields
}: TestCampaign = {}): CampaignDocument => ({
  _documentId: 'a',
  campaignType: undefined,
  isActive: true,
  dateUpdated: new Date(),
  category: { categoryId: 120, isSearchable: true },
  subCategories: [{ categoryId: 121, isSearchable: true }],
  budgetsAndBalances: { [toBudgetPeriod(period)]: { maxBudget: budget, balance: spent, period } },
  biddingStrategy: { type: BiddingStrategyDatabaseTypeEnum.FullyAutomatic },
  ...fields,
});
