import { z } from 'zod';
import { config } from '@/config';
import { getAccessToken } from '@/services/identity';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const LegacyCompanyResponseSchema = z.object({
  data: z.object({
    companyId: z.number(),
    companyName: z.string(),
    displayAddress: z.string().nullish(),
    latitude: z.number().optional(),
    longitude: z.number().optional(),
    maxWorkDistance: z.number(),
    ttrId: z.number(),
    workDistance: z.number().default(0),
    workLocations: z
      .string()
      .nullish()
      .transform(locations => locations ?? ''),
  }),
});

export const UpdateLegacyCompanyRequestSchema = z.object({
  companyId: z.number(),
  workLocations: z.string(),
  workRadius: z.number(),
});
export type UpdateLegacyCompanyRequest = z.infer<typeof UpdateLegacyCompanyRequestSchema>;

const AccreditationsResponseSchema = z.object({
  data: z.array(
    z.object({
      accreditationId: z.number(),
      companyId: z.number(),
      accreditationTypeId: z.number(),
      accreditationType: z.string(),
      accreditationDescription: z.string().nullish(),
      expiryDate: z.string().nullish(),
      accreditationRegNumber: z.string().nullish(),
      accreditationStatusId: z.number(),
      accreditationStatusCode: z.enum(['Approved', 'Pending', 'Expired', 'Rejected', 'Missing']),
      accreditationNotes: z.string().nullish(),
      accreditationProof: z.string().nullish(),
      visibleOnWebsite: z.number().nullish(),
      approvedDate: z.string().nullish(),
      lastUpdatedDate: z.string().nullish(),
      lastUpdatedBy: z.string().nullish(),
    }),
  ),
});

/** The older member system: company record, accreditation list and push registration. */
class PrivateApi {
  client = createApiClient({
    baseUrl: config.memberAppApiBaseUrl,
    getBearerToken: getAccessToken,
  });

  async fetchCompanyById(companyId: number) {
    const response = await this.client.get('/api/CompanyApi/GetCompanyById', {
      params: { query: { companyId } },
    });
    return parseData(response, LegacyCompanyResponseSchema);
  }

  async updateCompanyWorkLocations(request: UpdateLegacyCompanyRequest) {
    return this.client.put('/api/company/locations/work/update', {
      body: UpdateLegacyCompanyRequestSchema.parse(request),
    });
  }

  async getAccreditations() {
    const response = await this.client.get('/api/company/accreditations/list', {});
    return parseData(response, AccreditationsResponseSchema);
  }

  /** The empty text clears the registration. */
  setFcmRegistrationToken(token: string) {
    return this.client.post('/api/TradeAppSettingsApi/SetFcmRegistrationToken', {
      body: { token },
    });
  }
}

export const privateApi = new PrivateApi();
