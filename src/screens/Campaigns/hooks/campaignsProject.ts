import { fetchCustomAuthToken } from '@/api/campaignsApi';
import { type StoredCampaign, salvageCampaign } from '@/schemas';
import {
  campaignDocument,
  Filter,
  FirebaseAdditionalAppName,
  getCollectionWithSchema,
  type QueryDescriptor,
} from '@/services/firestore';
import { useSecondaryFirebaseAppContext, useSecondaryFirestoreDocument } from '@/session';
import { CAMPAIGNS_SENTRY_TAG } from '../texts';

// Campaigns live in a Firebase project of their own, which the app only reads.
const APP = FirebaseAdditionalAppName.CAMPAIGNS;

export const USE_CAMPAIGNS_QUERY_KEY = 'query-key-use-campaigns';
export const QUERY_KEY_TOTAL_CAMPAIGNS_CURRENT_BALANCE =
  'query-key-total-campaigns-current-balance';
export const QUERY_KEY_IN_USE_CATEGORIES = 'query-key-in-use-categories';

/** Damaged campaigns come with their readable fields: their category and budget may be in use. */
export const readCampaigns = (
  companyId: number,
  query: Pick<QueryDescriptor, 'queryFilters' | 'paginationOptions'>,
) =>
  getCollectionWithSchema<StoredCampaign>(
    { ...campaignDocument(companyId), ...query },
    APP,
    salvageCampaign,
  );

/** One campaign as it is stored now, whatever a screen has last heard of it. */
export async function readCampaign(companyId: number, campaignId: string) {
  const queryFilters = [Filter.where('__name__', 'in', [campaignId])];
  const found = await getCollectionWithSchema(
    { ...campaignDocument(companyId), queryFilters },
    APP,
  );
  const [campaign] = found.data();
  if (!campaign) throw new Error('There is no such campaign');
  return campaign;
}

/** Signs the campaigns app in, when the first screen needs it. */
export const useCampaignsSignIn = () => useSecondaryFirebaseAppContext(APP, fetchCustomAuthToken);

/** One campaign, live. Without an id nothing is read. */
export const useCampaignsFirestoreDoc = (companyId: number, campaignId?: string) =>
  useSecondaryFirestoreDocument(
    {
      ...campaignDocument(companyId, campaignId),
      enabled: !!campaignId,
      sentryContext: {
        tags: { module: CAMPAIGNS_SENTRY_TAG, companyId },
        extra: { action: 'Fetching singular campaign' },
      },
    },
    APP,
    fetchCustomAuthToken,
  );
