export { type ApiResponse, isApiError } from '@/services/http';
export { bwkNowApi, NotificationSoundPreference } from './bwkNowApi';
export {
  BiddingStrategyApiEnum,
  CampaignAcceptedMembershipApiEnum,
  type GeographyRequest,
  GeographyTypeApiEnum,
  type RateBidRequest,
  UPDATE_API_TYPE,
} from './campaignRequests';
export { campaignsApi, mayHaveArrived } from './campaignsApi';
export { chatApi } from './chatApi';
export * from './communicationApi';
export type {
  ApiClient,
  ApiClientOptions,
  ApiRequestOptions,
} from './createApiClient';

export type { RetryOptions } from './httpRetry';
export {
  ExpressInterestError,
  type ExpressInterestErrorReason,
  expressInterest,
  expressInterestPpl,
  fetchCustomAuthToken,
} from './jobsBoardApi';
export {
  getAllJobs,
  getAllTradeLeads,
  type JBJobSummary,
  type JBLeadSummary,
  JOBS_BOARD_SENTRY_TAG,
} from './jobsBoardReads';
export * from './memberDataApi';
export { type PriceItem, pricingApi } from './pricingApi';
export * from './privateApi';
export * from './secureContactApi';
export * from './tradesApi';
export * from './youTubeApi';
