import { fetchCustomAuthToken } from '@/api/campaignsApi';
import type { CampaignDocument } from '@/schemas';
import {
  CampaignsFirestoreCollection,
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

const pathOf = (companyId: number, campaignId?: string) => ({
  collection: CampaignsFirestoreCollection.TRADES,
  doc: String(companyId),
  sub: { collection: CampaignsFirestoreCollection.CAMPAIGNS, doc: campaignId },
});

export const readCampaigns = (
  companyId: number,
  query: Pick<QueryDescriptor, 'queryFilters' | 'paginationOptions'>,
) => getCollectionWithSchema<CampaignDocument>({ ...pathOf(companyId), ...query }, APP);

/** The first screen that asks starts the sign-in. */
export const useCampaignsSignIn = () => useSecondaryFirebaseAppContext(APP, fetchCustomAuthToken);

/** One campaign, live. Without an id nothing is read. */
export const useCampaignsFirestoreDoc = (companyId: number, campaignId?: string) =>
  useSecondaryFirestoreDocument<CampaignDocument>(
    {
      ...pathOf(companyId, campaignId),
      enabled: !!campaignId,
      sentryContext: {
        tags: { module: CAMPAIGNS_SENTRY_TAG, companyId },
        extra: { action: 'Fetching singular campaign' },
      },
    },
    APP,
    fetchCustomAuthToken,
  );
