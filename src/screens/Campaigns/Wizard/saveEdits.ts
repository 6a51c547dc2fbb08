import { addMonths } from 'date-fns/addMonths';
import { type PriceItem, UPDATE_API_TYPE } from '@/api';
import type { CampaignDocument } from '@/schemas';
import type { CampaignOperations } from '../hooks/campaignOperations';
import { getCurrentBudgetAndBalance } from '../rules/budget';
import { type CampaignDraft, getChanges, type Selection } from '../rules/draft';
import { getPricesList, toRateBids } from '../rules/prices';
import { bidsManually } from '../rules/status';

interface Edit {
  campaign?: CampaignDocument;
  opening: Selection;
  draft: CampaignDraft;
  prices: PriceItem[];
  /** Only the web edition sets one. */
  budget?: number;
}

/** Sends an edit, one request after another, and stops at the first that fails. All may be repeated. */
export async function saveEdits(
  operations: CampaignOperations,
  { campaign, opening, draft, prices, budget }: Edit,
) {
  if (!campaign) throw new Error('The campaign to save has not been loaded');
  const id = campaign._documentId;
  const changes = getChanges(draft, opening, campaign);
  const { addedSubCats, removedSubCats, didCategorySelectedChange } = changes;
  // Before the first request: a missing price must leave the campaign untouched.
  const rateBids = bidsManually(campaign)
    ? toRateBids(draft.categoryId, addedSubCats, getPricesList(draft, prices, campaign))
    : undefined;

  if (didCategorySelectedChange) await operations.updateParentCategory(id, draft);

  if (rateBids) {
    if (rateBids.length) await operations.updateRateBids(id, rateBids);
    if (removedSubCats.length) {
      await operations.updateSubCategories(id, draft, removedSubCats, UPDATE_API_TYPE.REMOVE);
    }
  } else {
    await operations.updateSubCategories(id, draft);
  }

  if (addedSubCats.length || (didCategorySelectedChange && draft.isPrimaryCategorySearchable)) {
    operations.sendAccreditationsNeededEmail(id, draft);
  }

  if (budget !== undefined) {
    // This month's budget has been agreed: a lower one applies from the next.
    const isLowered = budget < (getCurrentBudgetAndBalance(campaign)?.maxBudget ?? 0);
    await operations.updateBudget(id, budget, addMonths(new Date(), isLowered ? 1 : 0));
  }

  await operations.updateGeographies(id, draft);

  if (budget !== undefined && !campaign.isActive) await operations.activateCampaign(id);
}
