export { ApiError, type ApiResponse, isApiError } from '@/services/http';
export { type BwkNowApi, bwkNowApi, NotificationSoundPreference } from './bwkNowApi';
export {
  BiddingStrategyApiEnum,
  CampaignAcceptedMembershipApiEnum,
  type GeographyRequest,
  GeographyTypeApiEnum,
  type RateBidRequest,
  UPDATE_API_TYPE,
} from './campaignRequests';
export { campaignsApi } from './campaignsApi';
export { type ChatApi, chatApi } from './chatApi';
export * from './communicationApi';
export {
  type ApiClient,
  type ApiClientOptions,
  type ApiRequestOptions,
  createApiClient,
} from './createApiClient';
export { createFinalURL, defaultSerializer } from './createFinalURL';
export { defaultRetryOptions, httpRetry, type RetryOptions } from './httpRetry';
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
