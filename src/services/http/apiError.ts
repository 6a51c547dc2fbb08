export interface ApiResponse<Data = unknown> {
  status: number;
  statusText: string;
  headers: Record<string, string>;
  /** The body as JSON when it is valid JSON, else as text. */
  data: Data;
}

interface ApiErrorDetails {
  code: string;
  request?: { method: string; url: string };
  response?: ApiResponse;
  cause?: unknown;
}

/** A failed HTTP exchange. Without a response the server did not answer: the device counts as offline. */
export class ApiError extends Error {
  readonly code: string;
  readonly request?: { method: string; url: string };
  readonly response?: ApiResponse;

  constructor(message: string, { code, request, response, cause }: ApiErrorDetails) {
    super(message);
    this.name = 'ApiError';
    this.code = code;
    this.request = request;
    this.response = response;
    this.cause = cause;
  }
}

export function isApiError(value: unknown): value is ApiError {
  return value instanceof ApiError;
}
