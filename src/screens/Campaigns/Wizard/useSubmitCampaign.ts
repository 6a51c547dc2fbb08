import { useQueryClient } from '@tanstack/react-query';
import type { PriceItem } from '@/api';
import { showToast, useSingleAction } from '@/components';
import type { CampaignDocument } from '@/schemas';
import { createQueue } from '@/services/queue';
import { EVENT_TYPE } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { reportFailure, showRequestFailure } from '../hooks/campaignOperations';
import { fetchCampaignsInUse } from '../hooks/fetchCampaigns';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { logClick } from '../parts/logClick';
import { type ConfirmedBudget, getBudgetPlan } from '../rules/budget';
import { type CampaignDraft, isAllAsSent, type Selection, type Sent } from '../rules/draft';
import { isCampaignInUse } from '../rules/status';
import { CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY } from '../texts';
import { checkCredit } from './credit';
import { saveEdits } from './saveEdits';

// A link can open a second wizard over one that still sends. The second waits, so that its checks
// see the outcome.
const inTurn = createQueue();

interface Options {
  isEditMode: boolean;
  campaignId?: string;
  opening: Selection;
  selection: Selection;
  draft: CampaignDraft;
  sent: Sent;
  onSend: (part: Sent[number]) => void;
  onDone: () => void;
}

/** Sends what the last page shows. It belongs to the wizard, so that its guard outlives that page. */
export function useSubmitCampaign({
  isEditMode,
  campaignId,
  opening,
  selection,
  draft,
  sent,
  onSend,
  onDone,
}: Options) {
  const companyId = useCompanyId('useSubmitCampaign must be used within a user context');
  const { campaignDetails, operations } = useCampaignDetails(campaignId);
  const queryClient = useQueryClient();

  /** Others may change the budgets until this wizard sends one: what is confirmed is what is shown. */
  const agreed = sent.find(part => part.agreed)?.agreed ?? getBudgetPlan(campaignDetails);

  /** The campaign that is edited, or that a request of this wizard has made without an answer. */
  const isOwn = (campaign: CampaignDocument) =>
    campaignId
      ? campaign._documentId === campaignId
      : isCampaignInUse(campaign) &&
        sent.some(part => part.selection?.selectedCategoryId === campaign.category.categoryId);

  async function save(
    campaign: CampaignDocument | undefined,
    prices: PriceItem[],
    confirmed?: ConfirmedBudget,
  ) {
    await checkCredit(queryClient, companyId, confirmed?.budget, campaign);
    const edit = { campaign, opening, agreed, sent, onSend, selection, draft, prices, confirmed };
    await saveEdits(operations, edit)
      // Also after a failure: the requests before it have changed the campaign.
      .finally(operations.refreshCampaigns);
  }

  async function create(prices: PriceItem[], confirmed?: ConfirmedBudget) {
    const inUse = await fetchCampaignsInUse(companyId);
    const own = inUse.find(isOwn);
    const isTaken = inUse.some(
      campaign => campaign !== own && campaign.category.categoryId === draft.categoryId,
    );
    if (isTaken) {
      showRequestFailure();
      return operations.refreshCampaigns();
    }
    if (own) {
      if (isAllAsSent(sent, selection, confirmed?.budget)) {
        operations.refreshCampaigns();
        operations.sendAccreditationsNeededEmail(own._documentId, draft);
      } else {
        await save(own, prices, confirmed);
      }
      if (!confirmed) operations.sendCompleteSetupEmail(own._documentId, draft);
      return;
    }

    await checkCredit(queryClient, companyId, confirmed?.budget);
    onSend({ selection, budget: confirmed?.budget });
    await operations.createCampaign(draft, confirmed?.budget);
  }

  const [submit, isSubmitting] = useSingleAction(
    (prices: PriceItem[], confirmed?: ConfirmedBudget) => {
      if (confirmed) {
        const { budget } = confirmed;
        logClick(EVENT_TYPE.CAMPAIGN_SET_YOUR_MONTHLY_BUDGET_PAGE_CONTINUE, { isEditMode, budget });
      } else {
        logClick(EVENT_TYPE.CAMPAIGN_REVIEW_AND_CONFIRM_PAGE_CONTINUE, { isEditMode });
      }

      return isEditMode
        ? inTurn(() => save(campaignDetails, prices, confirmed)).then(onDone, showUpdateFailure)
        : inTurn(() => create(prices, confirmed)).then(onDone, showRequestFailure);
    },
  );

  return { campaign: campaignDetails, agreed, isOwn, submit, isSubmitting };
}

export type Submission = ReturnType<typeof useSubmitCampaign>;

function showUpdateFailure(cause: unknown) {
  reportFailure(cause);
  showToast({ type: 'error', text1: CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY.ERROR_UPDATE_CAMPAIGN });
}
