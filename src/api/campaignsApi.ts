import { format } from 'date-fns/format';
import type { z } from 'zod';
import { config } from '@/config';
import { getFirebaseAuthToken } from '@/services/firebase';
import { isApiError } from '@/services/http';
import { createQueue, type Enqueue } from '@/services/queue';
import {
  CreateCampaignApiSchema,
  CustomTokenResponseApiSchema,
  type RateBidRequest,
  UpdateAvailabilityApiSchema,
  UpdateBudgetApiSchema,
  UpdateGeographiesApiSchema,
  UpdateParentCategoryApiSchema,
  UpdateStatusApiSchema,
  UpdateSubcategoriesApiSchema,
} from './campaignRequests';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

class CampaignsAuthApi {
  client = createApiClient({ baseUrl: config.campaignsBaseUrl });

  async createCustomToken(idToken: string) {
    const response = await this.client.post('/v1/auth/tradeApp', {
      params: { header: { Authorization: `Bearer ${idToken}` } },
    });
    return parseData(response, CustomTokenResponseApiSchema);
  }
}

const campaignsAuthApi = new CampaignsAuthApi();

/** The token that signs the campaigns Firebase app in. */
export async function fetchCustomAuthToken() {
  const idToken = await getFirebaseAuthToken();
  if (!idToken) throw new Error('User has signed out');
  return (await campaignsAuthApi.createCustomToken(idToken)).data;
}

const BAD_GATEWAY = 502;
const GATEWAY_TIMEOUT = 504;

/**
 * Whether the service may have carried out a request that failed, or may still do so: not if it
 * refused the request, nor if that never left the device.
 */
export function mayHaveArrived(cause: unknown) {
  if (!isApiError(cause)) return false;
  const status = cause.response?.status;
  return status === undefined || status === BAD_GATEWAY || status === GATEWAY_TIMEOUT;
}

/** Changes campaigns, with the token of the main Firebase app, not that of the campaigns app. */
class CampaignsApi {
  client = createApiClient({
    baseUrl: config.campaignsBaseUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });
  private queues = new Map<string, Enqueue>();

  async createCampaign(companyId: number, request: z.input<typeof CreateCampaignApiSchema>) {
    return this.client.post('/v1/trades/{companyId}/campaigns', {
      params: { path: { companyId } },
      body: CreateCampaignApiSchema.parse(request),
    });
  }

  updateCampaignAvailability = (companyId: number, campaignId: string, pausedUntil?: Date) =>
    this.checkedUpdate('updateAvailability', UpdateAvailabilityApiSchema)(companyId, campaignId, {
      pausedUntil: pausedUntil && format(pausedUntil, 'yyyy-MM-dd'),
    });

  updateCampaignStatus = this.checkedUpdate('updateStatus', UpdateStatusApiSchema);
  updateSubCategories = this.checkedUpdate('updateSubCategories', UpdateSubcategoriesApiSchema);
  updateParentCategory = this.checkedUpdate('updateParentCategory', UpdateParentCategoryApiSchema);
  updateBudget = this.checkedUpdate('updateBudget', UpdateBudgetApiSchema);
  updateGeographies = this.checkedUpdate('updateGeographies', UpdateGeographiesApiSchema);

  /** Also adds the bids' types of work to the campaign. */
  updateRateBids(companyId: number, campaignId: string, rateBids: RateBidRequest[]) {
    return this.update('updateRateBids', companyId, campaignId, { rateBids });
  }

  private checkedUpdate<Schema extends z.ZodType>(action: string, schema: Schema) {
    return async (companyId: number, campaignId: string, request: z.input<Schema>) =>
      this.update(action, companyId, campaignId, schema.parse(request));
  }

  /** Requests about one campaign take turns: a slow one must not undo a later one. */
  private update(action: string, companyId: number, campaignId: string, body: unknown) {
    const inTurn = this.queues.get(campaignId) ?? createQueue();
    this.queues.set(campaignId, inTurn);
    return inTurn(() =>
      this.client.post(`/v1/trades/{companyId}/campaigns/{campaignId}/${action}`, {
        params: { path: { companyId, campaignId } },
        body,
      }),
    );
  }
}

export const campaignsApi = new CampaignsApi();
