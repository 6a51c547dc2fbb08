import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { mayHaveArrived, type PriceItem } from '@/api';
import { showToast, useSingleAction } from '@/components';
import type { CampaignDocument } from '@/schemas';
import { useNow } from '@/services/clock';
import { createQueue } from '@/services/queue';
import { EVENT_TYPE } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { reportFailure, showRequestFailure } from '../hooks/campaignOperations';
import { fetchCampaignsInUse } from '../hooks/fetchCampaigns';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { logClick } from '../parts/logClick';
import { type ConfirmedBudget, getBudgetPlan, getBudgetsToRestore } from '../rules/budget';
import {
  type CampaignDraft,
  creationsOf,
  isAsAskedFor,
  type Selection,
  type Sent,
} from '../rules/draft';
import { isCampaignInUse } from '../rules/status';
import { CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY } from '../texts';
import { checkCredit } from './credit';
import { saveEdits } from './saveEdits';

// A link can open a second wizard over one that still sends. The second waits, so that its checks
// see the outcome.
const inTurn = createQueue();

interface Options {
  isEditMode: boolean;
  /** The campaign to edit, and whether it was active when the wizard was opened. */
  campaignId?: string;
  wasActive?: boolean;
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
  wasActive = false,
  opening,
  selection,
  draft,
  sent,
  onSend,
  onDone,
}: Options) {
  // Remembered by the campaign alone, the agreed budget would outlast its month.
  'use no memo';
  useNow();
  const companyId = useCompanyId('useSubmitCampaign must be used within a user context');
  const { campaignDetails, operations } = useCampaignDetails(campaignId);
  const queryClient = useQueryClient();
  /** The campaign that a request without an answer has turned out to have made. */
  const [madeId, setMadeId] = useState<string>();
  const creations = creationsOf(sent);
  const sentBudgets = sent.flatMap(({ budget }) => budget ?? []);

  /** Others may change the budgets until this wizard sends one: what is confirmed is what is shown. */
  const agreed = sent.find(part => part.agreed)?.agreed ?? getBudgetPlan(campaignDetails);

  /** The campaign that is edited, or that a request of this wizard has made without an answer. */
  function isOwn(campaign: CampaignDocument) {
    const ownId = campaignId ?? madeId;
    return ownId
      ? campaign._documentId === ownId
      : isCampaignInUse(campaign) && creations.some(asked => isAsAskedFor(campaign, asked));
  }

  /** Remembers what a request carries, unless it is refused. */
  async function send(part: Sent[number], request: () => Promise<unknown>) {
    try {
      await request();
    } catch (cause) {
      if (mayHaveArrived(cause)) onSend(part);
      throw cause;
    }
    onSend(part);
  }

  async function save(id: string, prices: PriceItem[], confirmed?: ConfirmedBudget) {
    const campaign = await operations.readCampaign(id);
    if (wasActive && !campaign.isActive) throw new Error('Somebody has removed the campaign');
    await checkCredit(queryClient, companyId, confirmed?.budget, campaign);

    const before = campaignId ? [opening] : [];
    const earlier = [...before, ...sent.flatMap(part => part.selection ?? [])];
    const sendBudget = (budget: number, from: Date) =>
      send({ budget, agreed }, () => operations.updateBudget(id, budget, from));
    const choice = { selection, draft, prices, confirmed };
    onSend({ selection });
    await saveEdits(operations, { campaign, earlier, ...choice, agreed, sentBudgets, sendBudget })
      // Also after a failure: the requests before it have changed the campaign.
      .finally(operations.refreshCampaigns);
  }

  async function create(prices: PriceItem[], confirmed?: ConfirmedBudget) {
    const creation = { selection, draft, budget: confirmed?.budget ?? 0 };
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
      setMadeId(own._documentId);
      await save(own._documentId, prices, confirmed);
      return operations.reportCreation(own._documentId, creation);
    }

    await checkCredit(queryClient, companyId, creation.budget);
    await send(creation, () => operations.createCampaign(creation));
  }

  /** The member gives up after a failure. What was sent may be stored all the same. */
  async function takeBack() {
    const made = creations.at(-1);
    if (made) {
      const own = (await fetchCampaignsInUse(companyId)).find(isOwn);
      if (!own) return;
      const { now } = getBudgetPlan(own);
      // Also if no raise is stored: a lost one may still arrive.
      if (sentBudgets.includes(now) && Math.max(...sentBudgets) > made.budget) {
        await operations.updateBudget(own._documentId, Math.min(now, made.budget), new Date());
      }
      // It stays: removed, it would block its budget for the month.
      return operations.reportCreation(own._documentId, made);
    }
    if (!campaignId || !sentBudgets.length) return;

    const stored = await operations.readCampaign(campaignId);
    if (stored.isActive && !wasActive) return operations.reportActivation();
    const updates = getBudgetsToRestore(getBudgetPlan(stored), agreed, sentBudgets);
    for (const { maxBudget, from } of updates) {
      await operations.updateBudget(campaignId, maxBudget, from);
    }
    // Live without a budget, as a lost activation can still make it, it could not even be removed.
    if (updates.length && !wasActive) await operations.deactivateCampaign(campaignId);
    operations.refreshCampaigns();
  }

  const [submit, isSubmitting] = useSingleAction(
    (prices: PriceItem[], confirmed?: ConfirmedBudget) => {
      if (confirmed) {
        const { budget } = confirmed;
        logClick(EVENT_TYPE.CAMPAIGN_SET_YOUR_MONTHLY_BUDGET_PAGE_CONTINUE, { isEditMode, budget });
      } else {
        logClick(EVENT_TYPE.CAMPAIGN_REVIEW_AND_CONFIRM_PAGE_CONTINUE, { isEditMode });
      }

      return campaignId
        ? inTurn(() => save(campaignId, prices, confirmed)).then(onDone, showUpdateFailure)
        : inTurn(() => create(prices, confirmed)).then(onDone, showRequestFailure);
    },
  );

  return {
    campaign: campaignDetails,
    agreed,
    isOwn,
    submit,
    isSubmitting,
    takeBack: () => void inTurn(takeBack).catch(showRequestFailure),
  };
}

export type Submission = ReturnType<typeof useSubmitCampaign>;

function showUpdateFailure(cause: unknown) {
  reportFailure(cause);
  showToast({ type: 'error', text1: CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY.ERROR_UPDATE_CAMPAIGN });
}
