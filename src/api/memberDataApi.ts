import { z } from 'zod';
import { config } from '@/config';
import { getFirebaseAuthToken } from '@/services/firebase';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const miles = z.number().int().positive();

const WorkRadiusResponseSchema = z.object({
  workRadiusInMiles: miles,
  maxWorkRadiusInMiles: miles,
});
const UpdateWorkRadiusRequestSchema = z.object({ workRadiusInMiles: miles });
const CreditResponseSchema = z.object({
  maximumCredit: z.number().int().nullish(),
  creditSafeLimit: z.number().int().nullish(),
});
const MemberPromiseResponseSchema = z.object({ status: z.boolean() });

/** Work radius, trade credit and member promise of a company. */
class MemberDataApi {
  client = createApiClient({
    baseUrl: config.memberDataApiBaseUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });

  async getWorkRadius(companyId: number) {
    const response = await this.client.get('/api/v1/company/{companyId}/work-radius', {
      params: { path: { companyId } },
    });
    return parseData(response, WorkRadiusResponseSchema);
  }

  async updateWorkRadius(companyId: number, workRadiusInMiles: number) {
    return this.client.patch('/api/v1/company/{companyId}/work-radius', {
      params: { path: { companyId } },
      body: UpdateWorkRadiusRequestSchema.parse({ workRadiusInMiles }),
    });
  }

  async getTradeCredit(companyId: number) {
    const response = await this.client.get('/api/v1/company/{companyId}/credit', {
      params: { path: { companyId } },
    });
    return parseData(response, CreditResponseSchema);
  }

  async getMemberPromise(companyId: number) {
    const response = await this.client.get('/api/v1/company/{companyId}/member-promise', {
      params: { path: { companyId } },
    });
    return parseData(response, MemberPromiseResponseSchema);
  }
}

export const memberDataApi = new MemberDataApi();
