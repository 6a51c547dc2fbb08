import { z } from 'zod';
import { config } from '@/config';
import {
  FirebaseAdditionalAppName,
  getFirebaseAuthToken,
  getFirebaseUser,
} from '@/services/firebase';
import { isApiError } from '@/services/http';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const JBCustomTokenResponseSchema = z.object({ token: z.string() });

const RefusalSchema = z.object({
  reason: z.enum(['job-not-available', 'job-closed-by-homeowner', 'job-expired']),
});
export type ExpressInterestErrorReason = z.infer<typeof RefusalSchema>['reason'];

/** The back end's no, for a reason that the member can be told. */
export class ExpressInterestError extends Error {
  readonly reason: ExpressInterestErrorReason;

  constructor(reason: ExpressInterestErrorReason) {
    super();
    this.name = 'ExpressInterestError';
    this.reason = reason;
  }
}

export async function getAuthUser() {
  const user = getFirebaseUser(FirebaseAdditionalAppName.JOBS_BOARD);
  if (!user) throw new Error('Jobs Board firebase app is not authenticated');
  return user;
}

/** The jobs board's own ID token. Firebase renews it when it has expired. */
export const getAuthToken = async () => (await getAuthUser()).getIdToken();

const jobsBoardAuthApi = createApiClient({ baseUrl: config.jobsBoardBaseUrl });
const jobsBoardApi = createApiClient({
  baseUrl: config.jobsBoardBaseUrl,
  getBearerToken: getAuthToken,
});

/** Exchanges the main app's ID token for the token that signs the jobs board's app in. */
export async function fetchCustomAuthToken(): Promise<string> {
  const mainToken = await getFirebaseAuthToken();
  if (!mainToken) throw new Error('User has signed out');
  const headers = { Authorization: `Bearer ${mainToken}` };
  const response = await jobsBoardAuthApi.get('/api/auth', {}, { headers });
  return parseData(response, JBCustomTokenResponseSchema).data.token;
}

async function postInterest(path: string, jobId: string): Promise<void> {
  try {
    await jobsBoardApi.post(path, { body: { jobId } });
  } catch (error) {
    const refusal = RefusalSchema.safeParse(isApiError(error) && error.response?.data);
    throw refusal.success ? new ExpressInterestError(refusal.data.reason) : error;
  }
}

/** Spends a credit. */
export const expressInterest = (jobId: string) => postInterest('/api/express-interest', jobId);

/** Costs the job's price if the homeowner accepts. */
export const expressInterestPpl = (jobId: string) =>
  postInterest('/api/express-interest-ppl', jobId);
