/*
 * Builds the write operations on one company's campaigns, bound to its id, its name and the query
 * client. Creation and status changes go to the campaigns API and then through shared helpers: an
 * answer ends in a toast and, on success, in a reset of the cached list, while a rejected request
 * marks the caches stale and passes its cause on. The plain updates of categories, rate bids,
 * geographies and budget return the API's promise as it is, so checking the status, showing toasts
 * and refreshing are left to their caller.
 */
import type { QueryClient } from '@tanstack/react-query';
import {
  type ApiResponse,
  BiddingStrategyApiEnum,
  CampaignAcceptedMembershipApiEnum,
  campaignsApi,
  type RateBidRequest,
  tradesApi,
  UPDATE_API_TYPE,
} from '@/api';
import { showToast } from '@/components';
import { captureException } from '@/services/telemetry';
import { toBudgetPeriod } from '../rules/budget';
import type { CampaignDraft, Creation } from '../rules/draft';
import { transformWorkAreaReducerStateToGeographiesApiType } from '../rules/workAreas';
import { CAMPAIGNS_SENTRY_TAG, CAMPAIGN_DETAILS_REQUEST_RESPONSE_COPY as COPY } from '../texts';
import {
  QUERY_KEY_IN_USE_CATEGORIES,
  QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE,
  readCampaign,
  USE_CAMPAIGNS_QUERY_KEY,
} from './campaignsProject';

const OK = 200;
const CREATED = 201;

export const reportFailure = (cause: unknown) =>
  captureException(cause, { tags: { module: CAMPAIGNS_SENTRY_TAG } });

/**
 * The cause is for requests that threw. An answer with an unwanted status has none, so it gives
 * the toast without a telemetry report.
 */
export function showRequestFailure(cause?: unknown) {
  if (cause) reportFailure(cause);
  showToast({ type: 'error', text1: COPY.ERROR_FIRST_LINE, text2: COPY.ERROR_SECOND_LINE });
}

const categoryOf = (draft: CampaignDraft) => ({
  categoryId: draft.categoryId,
  isSearchable: draft.isPrimaryCategorySearchable,
});

const selectedIdsOf = (draft: CampaignDraft) => draft.subCategories.map(({ subCatID }) => subCatID);

/**
 * Puts the ids under one parent: [5, 6] with parent 2 becomes 5 under 2 and 6 under 2. An empty
 * selection gives an empty list.
 */
const createSubCategoryParentMap = (ids: number[], parentCategoryId: number) =>
  ids.map(categoryId => ({ categoryId, parentCategoryId }));

const geographiesOf = ({ selectedWorkAreas, postcodeAreas }: CampaignDraft) =>
  transformWorkAreaReducerStateToGeographiesApiType(selectedWorkAreas, postcodeAreas);

/**
 * Derived from the factory, so an operation added to the returned object appears in the type by
 * itself.
 */
export type CampaignOperations = ReturnType<typeof createCampaignOperations>;

/**
 * Every change of a company's campaigns. An operation whose request fails rejects, without a toast.
 * Those that change a status show a toast for an answered request, and resolve to whether it succeeded.
 */
export function createCampaignOperations(
  companyId: number,
  companyName: string,
  queryClient: QueryClient,
) {
  // React Query matches keys by their beginning, so this also reaches queries that have more parts
  // after the company id.
  const invalidate = (key: string) => queryClient.invalidateQueries({ queryKey: [key, companyId] });

  function refreshTotals() {
    void invalidate(QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE);
    void invalidate(QUERY_KEY_IN_USE_CATEGORIES);
  }

  function refreshCampaigns() {
    // A reset puts the cached list back to its initial state before mounted queries fetch again.
    // Invalidating would keep the old entries on view in the meantime.
    void queryClient.resetQueries({ queryKey: [USE_CAMPAIGNS_QUERY_KEY, companyId] });
    refreshTotals();
  }

  /** A request that failed may have been carried out: the open list must show that. */
  function rereadCampaigns(cause: unknown): never {
    // Invalidated and not reset, so the list on screen stays while it is read again.
    void invalidate(USE_CAMPAIGNS_QUERY_KEY);
    refreshTotals();
    // Throwing keeps the promise rejected: the code after the await in the calling operation does
    // not run. The return type never also leaves the type of the awaited response unchanged.
    throw cause;
  }

  function reportSuccess(text1: string) {
    showToast({ type: 'success', text1 });
    refreshCampaigns();
  }

  // Success means exactly 200. Any other answered status shows the error toast, leaves the caches
  // alone and gives false.
  function handleRequestFeedback({ status }: ApiResponse, successText: string) {
    if (status === OK) reportSuccess(successText);
    else showRequestFailure();
    return status === OK;
  }

  // Starts the request without waiting for it. A failure goes to telemetry and does not reach the
  // caller, so the e-mail cannot make a creation fail.
  function sendAccreditationsNeededEmail(campaignId: string, draft: CampaignDraft) {
    const { categoryName, accreditations } = draft;
    if (!accreditations.length) return;
    tradesApi
      .sendCampaignAccreditationsNeededEmail(companyId, campaignId, {
        companyName,
        categoryName,
        accreditations,
      })
      .catch(reportFailure);
  }

  /** Asks for the e-mails about a new campaign, and shows the toast. */
  function reportCreation(campaignId: string | undefined, { draft, budget }: Creation) {
    const { categoryName } = draft;
    // A budget of 0 marks a request that still needs its setup completed, so this e-mail goes out
    // for those and not for a live campaign.
    if (campaignId && !budget) {
      tradesApi
        .sendCompleteCampaignSetupEmail(companyId, campaignId, { companyName, categoryName })
        .catch(reportFailure);
    }
    if (campaignId) sendAccreditationsNeededEmail(campaignId, draft);
    // Does not depend on the id: an answer without one skips both e-mails but still shows the
    // toast and refreshes the list.
    reportSuccess(budget ? COPY.SUCCESS_CREATE : COPY.SUCCESS_SUBMITTED);
  }

  // Takes its arguments in two steps: the first call fixes the direction and the toast text, and
  // the function it returns needs just the campaign id.
  const setActive = (isActive: boolean, successText: string) => async (campaignId: string) => {
    const response = await campaignsApi
      .updateCampaignStatus(companyId, campaignId, { isActive })
      .catch(rereadCampaigns);
    return handleRequestFeedback(response, successText);
  };

  return {
    refreshCampaigns,
    sendAccreditationsNeededEmail,
    reportCreation,
    readCampaign: (campaignId: string) => readCampaign(companyId, campaignId),
    /** Shows the success of an activation whose answer was lost. */
    reportActivation() {
      reportSuccess(COPY.SUCCESS_ACTIVATE);
      return true;
    },
    activateCampaign: setActive(true, COPY.SUCCESS_ACTIVATE),
    removeCampaign: setActive(false, COPY.SUCCESS_REMOVE),
    /** Undoes an activation, without a toast. */
    deactivateCampaign: (campaignId: string) =>
      campaignsApi.updateCampaignStatus(companyId, campaignId, { isActive: false }),

    /** A campaign with a budget is live at once; one without is a request for staff to look at. */
    async createCampaign(creation: Creation) {
      const { draft, budget } = creation;
      const { status, data } = await campaignsApi
        .createCampaign(companyId, {
          type: CampaignAcceptedMembershipApiEnum.Ppl,
          biddingStrategyType: BiddingStrategyApiEnum.FullyAutomatic,
          category: categoryOf(draft),
          subCategories: createSubCategoryParentMap(selectedIdsOf(draft), draft.categoryId),
          maxBudget: budget,
          budgetPeriod: toBudgetPeriod(new Date()),
          geographies: geographiesOf(draft),
          isActive: budget > 0,
        })
        .catch(rereadCampaigns);
      // Creation is answered with 201, so here even a 200 counts as a failure. Both outcomes
      // resolve to undefined, and the toast tells them apart.
      if (status !== CREATED) return showRequestFailure();
      // The cast checks nothing at run time, hence the optional access: a missing body or id
      // arrives as undefined, which reportCreation accepts.
      reportCreation((data as { campaignId?: string } | undefined)?.campaignId, creation);
    },

    /** Pauses until a date; without one, resumes. */
    async toggleCampaignStatus(campaignId: string, pausedUntil?: Date) {
      const response = await campaignsApi
        .updateCampaignAvailability(companyId, campaignId, pausedUntil)
        .catch(rereadCampaigns);
      const successText = pausedUntil ? COPY.SUCCESS_PAUSE : COPY.SUCCESS_RESUME;
      return handleRequestFeedback(response, successText);
    },

    updateParentCategory: (campaignId: string, draft: CampaignDraft) =>
      campaignsApi.updateParentCategory(companyId, campaignId, { category: categoryOf(draft) }),

    // By default the draft's whole selection replaces what is stored. A caller may pass other ids
    // and another update type, but the parent category still comes from the draft.
    updateSubCategories: (
      campaignId: string,
      draft: CampaignDraft,
      ids = selectedIdsOf(draft),
      updateType = UPDATE_API_TYPE.REPLACE,
    ) =>
      campaignsApi.updateSubCategories(companyId, campaignId, {
        category: categoryOf(draft),
        subCategories: createSubCategoryParentMap(ids, draft.categoryId),
        updateType,
      }),

    updateRateBids: (campaignId: string, rateBids: RateBidRequest[]) =>
      campaignsApi.updateRateBids(companyId, campaignId, rateBids),

    updateGeographies: (campaignId: string, draft: CampaignDraft) =>
      campaignsApi.updateGeographies(companyId, campaignId, { geographies: geographiesOf(draft) }),

    // The caller's date chooses the budget period, whereas createCampaign takes the current date.
    updateBudget: (campaignId: string, maxBudget: number, from: Date) =>
      campaignsApi.updateBudget(companyId, campaignId, {
        maxBudget,
        budgetPeriod: toBudgetPeriod(from),
        isOneTimeTopUp: false,
      }),
  };
}
