import { type PriceItem, UPDATE_API_TYPE } from '@/api';
import type { CampaignDocument } from '@/schemas';
import type { CampaignOperations } from '../hooks/campaignOperations';
import { type ConfirmedBudget, getBudgetPlan, getBudgetUpdates } from '../rules/budget';
import {
  type CampaignDraft,
  getChanges,
  type Opening,
  type Selection,
  type Sent,
} from '../rules/draft';
import { getPricesList, toRateBids } from '../rules/prices';
import { bidsManually } from '../rules/status';

interface Edit {
  campaign?: CampaignDocument;
  opening: Opening;
  sent: Sent;
  /** Told of everything just before it goes out. */
  onSend: (part: Sent[number]) => void;
  selection: Selection;
  draft: CampaignDraft;
  prices: PriceItem[];
  /** Only the web edition sets one. */
  confirmed?: ConfirmedBudget;
}

/** Sends an edit, one request after another, and stops at the first that fails. All may be repeated. */
export async function saveEdits(
  operations: CampaignOperations,
  { campaign, opening, sent, onSend, selection, draft, prices, confirmed }: Edit,
) {
  if (!campaign) throw new Error('The campaign to save has not been loaded');
  const id = campaign._documentId;
  const changes = getChanges(selection, opening, sent);
  const { addedSubCats, removedSubCats, didCategorySelectedChange } = changes;
  // Before the first request: a missing price must leave the campaign untouched.
  const rateBids = bidsManually(campaign)
    ? toRateBids(draft.categoryId, addedSubCats, getPricesList(draft, prices, campaign))
    : undefined;
  const budgetUpdates = confirmed
    ? getBudgetUpdates({
        ...confirmed,
        opening: opening.budgets,
        stored: getBudgetPlan(campaign),
        sent: sent.flatMap(({ budget }) => budget ?? []),
      })
    : [];

  async function updateBudget() {
    for (const { maxBudget, from } of budgetUpdates) {
      onSend({ budget: maxBudget });
      await operations.updateBudget(id, maxBudget, from);
    }
  }

  onSend({ selection });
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

  if (campaign.isActive) await updateBudget();
  await operations.updateGeographies(id, draft);

  if (confirmed && !campaign.isActive) {
    // With a budget but inactive, it counts as removed: nothing else may fail in between.
    await updateBudget();
    const isActivated = await operations.activateCampaign(id);
    if (!isActivated) throw new Error('The campaign has a budget but was not activated');
  }
}
