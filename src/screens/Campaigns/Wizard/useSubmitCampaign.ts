import { useRef } from 'react';
import type { PriceItem } from '@/api';
import { showToast, useSingleAction } from '@/components';
import { EVENT_TYPE } from '@/services/telemetry';
import { reportFailure, showRequestFailure } from '../hooks/campaignOperations';
import { useCompanyId } from '../hooks/campaignsProject';
import { fetchInUseCategoryIds } from '../hooks/fetchCampaigns';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { logClick } from '../parts/logClick';
import type { CampaignDraft, Selection } from '../rules/draft';
import { CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY } from '../texts';
import { saveEdits } from './saveEdits';

interface Options {
  isEditMode: boolean;
  campaignId?: string;
  opening: Selection;
  draft: CampaignDraft;
  onDone: () => void;
}

/** Sends what the last page shows. It belongs to the wizard, so that its guard outlives that page. */
export function useSubmitCampaign({ isEditMode, campaignId, opening, draft, onDone }: Options) {
  const companyId = useCompanyId('useSubmitCampaign');
  const { campaignDetails: campaign, operations } = useCampaignDetails(campaignId);
  const hasTriedToCreate = useRef(false);

  async function create(budget?: number) {
    // A request that got no answer may have arrived all the same.
    if (hasTriedToCreate.current) {
      const inUse = await fetchInUseCategoryIds(companyId);
      if (inUse.includes(draft.categoryId)) return operations.refreshCampaigns();
    }
    hasTriedToCreate.current = true;
    await operations.createCampaign(draft, budget);
  }

  const [submit, isSubmitting] = useSingleAction((prices: PriceItem[], budget?: number) => {
    if (budget === undefined) {
      logClick(EVENT_TYPE.CAMPAIGN_REVIEW_AND_CONFIRM_PAGE_CONTINUE, { isEditMode });
    } else {
      logClick(EVENT_TYPE.CAMPAIGN_SET_YOUR_MONTHLY_BUDGET_PAGE_CONTINUE, { isEditMode, budget });
    }

    if (!isEditMode) return create(budget).then(onDone, showRequestFailure);
    return (
      saveEdits(operations, { campaign, opening, draft, prices, budget })
        // Also after a failure: the requests before it have changed the campaign.
        .finally(operations.refreshCampaigns)
        .then(onDone, showUpdateFailure)
    );
  });

  return { campaign, submit, isSubmitting };
}

export type Submission = ReturnType<typeof useSubmitCampaign>;

function showUpdateFailure(cause: unknown) {
  reportFailure(cause);
  showToast({ type: 'error', text1: CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY.ERROR_UPDATE_CAMPAIGN });
}
