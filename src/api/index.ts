export { ApiError, type ApiResponse, isApiError } from '@/services/http';
export { type BwkNowApi, bwkNowApi, NotificationSoundPreference } from './bwkNowApi';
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
export * from './memberDataApi';
export * from './privateApi';
export * from './secureContactApi';
export * from './tradesApi';
