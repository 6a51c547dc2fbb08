import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import type { PriceItem } from '@/api';
import { showToast, useSingleAction } from '@/components';
import { createQueue } from '@/services/queue';
import { EVENT_TYPE } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { reportFailure, showRequestFailure } from '../hooks/campaignOperations';
import { fetchInUseCategoryIds } from '../hooks/fetchCampaigns';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { logClick } from '../parts/logClick';
import type { CampaignDraft, Selection } from '../rules/draft';
import { CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY } from '../texts';
import { checkCredit } from './credit';
import { saveEdits } from './saveEdits';

// A slow submission outlives its wizard. The next one waits, so that its checks see the outcome.
const inTurn = createQueue();

interface Options {
  isEditMode: boolean;
  campaignId?: string;
  opening: Selection;
  draft: CampaignDraft;
  onDone: () => void;
}

/** Sends what the last page shows. It belongs to the wizard, so that its guard outlives that page. */
export function useSubmitCampaign({ isEditMode, campaignId, opening, draft, onDone }: Options) {
  const companyId = useCompanyId('useSubmitCampaign must be used within a user context');
  const { campaignDetails: campaign, operations } = useCampaignDetails(campaignId);
  const queryClient = useQueryClient();
  const triedCategoryIds = useRef(new Set<number>());

  async function create(budget?: number) {
    const inUse = await fetchInUseCategoryIds(companyId);
    if (inUse.includes(draft.categoryId)) {
      // Either this wizard's request arrived without an answer, or the campaign was made elsewhere.
      if (!triedCategoryIds.current.has(draft.categoryId)) showRequestFailure();
      return operations.refreshCampaigns();
    }
    await checkCredit(queryClient, companyId, budget);
    triedCategoryIds.current.add(draft.categoryId);
    await operations.createCampaign(draft, budget).catch(error => {
      // It may have arrived all the same: then the list must show it.
      operations.refreshCampaigns();
      throw error;
    });
  }

  async function save(prices: PriceItem[], budget?: number) {
    await checkCredit(queryClient, companyId, budget, campaign);
    await saveEdits(operations, { campaign, opening, draft, prices, budget })
      // Also after a failure: the requests before it have changed the campaign.
      .finally(operations.refreshCampaigns);
  }

  const [submit, isSubmitting] = useSingleAction((prices: PriceItem[], budget?: number) => {
    if (budget === undefined) {
      logClick(EVENT_TYPE.CAMPAIGN_REVIEW_AND_CONFIRM_PAGE_CONTINUE, { isEditMode });
    } else {
      logClick(EVENT_TYPE.CAMPAIGN_SET_YOUR_MONTHLY_BUDGET_PAGE_CONTINUE, { isEditMode, budget });
    }

    return isEditMode
      ? inTurn(() => save(prices, budget)).then(onDone, showUpdateFailure)
      : inTurn(() => create(budget)).then(onDone, showRequestFailure);
  });

  return { campaign, submit, isSubmitting };
}

export type Submission = ReturnType<typeof useSubmitCampaign>;

function showUpdateFailure(cause: unknown) {
  reportFailure(cause);
  showToast({ type: 'error', text1: CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY.ERROR_UPDATE_CAMPAIGN });
}
