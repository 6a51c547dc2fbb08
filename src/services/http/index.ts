export { ApiError, type ApiResponse, isApiError } from './apiError';
export { type HttpSettings, REQUEST_TIME_LIMIT, sendRequest } from './sendRequest';
export { TimeLimitError, WRITE_TIME_LIMIT, withTimeLimit } from './timeLimit';
