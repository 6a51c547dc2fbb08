import { z } from 'zod';
import { config } from '@/config';
import { getFirebaseAuthToken } from '@/services/firebase';
import { type ApiResponse, isApiError } from '@/services/http';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const BrazeExternalIdResponseSchema = z.object({ external_id: z.string().optional() });
type BrazeExternalId = z.infer<typeof BrazeExternalIdResponseSchema>;

/** The member's id at the engagement service. */
class CommunicationApi {
  client = createApiClient({
    baseUrl: config.communicationsApiBaseUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });

  /** A member whom the service does not know gives status 404 and no id. */
  async getBrazeExternalId(): Promise<ApiResponse<BrazeExternalId>> {
    try {
      const response = await this.client.get('/api/trade/user/get-external-id', {});
      return parseData(response, BrazeExternalIdResponseSchema);
    } catch (error) {
      if (isApiError(error) && error.response?.status === 404) {
        return { ...error.response, data: {} };
      }
      throw error;
    }
  }
}

export const communicationApi = new CommunicationApi();
