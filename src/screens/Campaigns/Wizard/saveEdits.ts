import { type PriceItem, UPDATE_API_TYPE } from '@/api';
import type { CampaignDocument } from '@/schemas';
import type { CampaignOperations } from '../hooks/campaignOperations';
import { type BudgetPlan, type ConfirmedBudget, getBudgetUpdates } from '../rules/budget';
import { type CampaignDraft, getChanges, type Selection, type Sent } from '../rules/draft';
import { getPricesList, toRateBids } from '../rules/prices';
import { bidsManually } from '../rules/status';

interface Edit {
  campaign?: CampaignDocument;
  opening: Selection;
  agreed: BudgetPlan;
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
  { campaign, opening, agreed, sent, onSend, selection, draft, prices, confirmed }: Edit,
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
        agreed,
        sent: sent.flatMap(({ budget }) => budget ?? []),
      })
    : [];

  async function updateBudget(maxBudget: number, from: Date) {
    onSend({ budget: maxBudget, agreed });
    await operations.updateBudget(id, maxBudget, from);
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

  await operations.updateGeographies(id, draft);

  // Last, so that a member who gives up after a failure above hasn't changed what they pay.
  for (const { maxBudget, from } of budgetUpdates) await updateBudget(maxBudget, from);
  if (!confirmed || campaign.isActive) return;
  try {
    const isActivated = await operations.activateCampaign(id);
    if (!isActivated) throw new Error('The campaign was not activated');
  } catch (error) {
    // Inactive with a budget, it would count as removed and block the credit.
    await updateBudget(agreed.now, new Date());
    throw error;
  }
}
