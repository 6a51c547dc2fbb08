import { mayHaveArrived, type PriceItem, UPDATE_API_TYPE } from '@/api';
import type { CampaignDocument } from '@/schemas';
import type { CampaignOperations } from '../hooks/campaignOperations';
import { type BudgetPlan, type ConfirmedBudget, getBudgetUpdates } from '../rules/budget';
import { type CampaignDraft, getChanges, type Selection, toSelection } from '../rules/draft';
import { getPricesList, toRateBids } from '../rules/prices';
import { bidsManually } from '../rules/status';

interface Edit {
  /** As it is stored now. */
  campaign: CampaignDocument;
  /** The selection that the wizard was opened with, and those it has sent since. */
  earlier: Selection[];
  selection: Selection;
  draft: CampaignDraft;
  prices: PriceItem[];
  /** Only the web edition sets a budget. */
  confirmed?: ConfirmedBudget;
  agreed: BudgetPlan;
  /** The budgets that the wizard has sent before. */
  sentBudgets: number[];
  sendBudget: (maxBudget: number, from: Date) => Promise<unknown>;
}

/**
 * Sends what the member has changed, on top of what is stored: one request after another, until one
 * fails. A save may be repeated.
 */
export async function saveEdits(operations: CampaignOperations, edit: Edit) {
  const { campaign, earlier, selection, draft, prices, confirmed } = edit;
  const id = campaign._documentId;
  const stored = toSelection(campaign, draft.postcodeAreas);
  const changes = getChanges(stored, selection, earlier);
  const { isCategoryTouched, isPrimaryCategorySearchable, types, areas } = changes;
  const next = { ...draft, isPrimaryCategorySearchable, selectedWorkAreas: areas.merged };
  const rateBids = bidsManually(campaign)
    ? toRateBids(draft.categoryId, types.added, getPricesList(draft, prices, campaign))
    : undefined;

  if (isCategoryTouched) await operations.updateParentCategory(id, next);

  if (rateBids) {
    if (rateBids.length) await operations.updateRateBids(id, rateBids);
    if (types.removed.length) {
      await operations.updateSubCategories(id, next, types.removed, UPDATE_API_TYPE.REMOVE);
    }
  } else if (types.isTouched) {
    await operations.updateSubCategories(id, next, types.merged);
  }

  if (types.added.length || (isCategoryTouched && isPrimaryCategorySearchable)) {
    operations.sendAccreditationsNeededEmail(id, draft);
  }

  if (areas.isTouched) await operations.updateGeographies(id, next);

  // Last, so that a member who gives up after a failure above hasn't changed what they pay.
  if (confirmed) await saveBudget(operations, edit, confirmed);

  if (rateBids && rateBids.length < types.added.length) {
    throw new Error('Types of work without a price have not joined the campaign');
  }
}

async function saveBudget(
  operations: CampaignOperations,
  { campaign, agreed, sentBudgets: sent, sendBudget }: Edit,
  confirmed: ConfirmedBudget,
) {
  for (const { maxBudget, from } of getBudgetUpdates({ ...confirmed, agreed, sent })) {
    await sendBudget(maxBudget, from);
  }
  if (campaign.isActive) return;

  const id = campaign._documentId;
  const isActivated = await operations.activateCampaign(id).catch(async cause => {
    if ((await operations.readCampaign(id)).isActive) return operations.reportActivation();
    // An inactive campaign with a budget would count as removed and block the credit. But the lost
    // request may still arrive, and a live campaign without a budget couldn't be paused or removed.
    if (!mayHaveArrived(cause)) await sendBudget(agreed.current ?? 0, agreed.now);
    throw cause;
  });
  if (!isActivated) throw new Error('The campaign was not activated');
}
