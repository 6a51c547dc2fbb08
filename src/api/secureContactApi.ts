import { z } from 'zod';
import { config } from '@/config';
import { readableRecords } from '@/schemas';
import { getFirebaseAuthToken } from '@/services/firebase';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

export enum SecureContactTypeEnum {
  CALL = 0,
  SMS = 1,
}

export const LogItemSchema = z.object({
  secureContactId: z.string().nullish(),
  secureContactType: z.enum(SecureContactTypeEnum).nullish(),
  fromPhoneNumber: z.string().nullish(),
  /** ISO 8601. */
  contactTime: z.string().nullish(),
  wasSuccessfulCall: z.boolean().nullish(),
  durationSeconds: z.number().nullish(),
});
export type LogItem = z.infer<typeof LogItemSchema>;

/** Calls of which none can be read are a failure, not an empty list. */
const SecureContactLogsResponseSchema = z
  .tuple([])
  .or(readableRecords(LogItemSchema).refine(calls => calls.length > 0));

/** The calls and text messages that reached the member through a masked number. */
class SecureContactApi {
  client = createApiClient({
    baseUrl: config.memberDataApiBaseUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });

  async getSecureContacts(companyId: string) {
    const response = await this.client.get('/api/v1/leads/secure-contacts-logs/{companyId}', {
      params: { path: { companyId }, query: { Page: 1, Limit: 10 } },
    });
    return parseData(response, SecureContactLogsResponseSchema);
  }
}

export const secureContactApi = new SecureContactApi();
