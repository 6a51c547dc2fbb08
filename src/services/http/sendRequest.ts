import { ApiError, type ApiResponse } from './apiError';
import { readBody } from './readBody';

export const REQUEST_TIME_LIMIT = 30_000;

export interface HttpSettings {
  headers?: Record<string, string>;
  /** Milliseconds until the whole exchange counts as unanswered. */
  timeout?: number;
  signal?: AbortSignal;
}

export interface HttpRequest extends HttpSettings {
  method: string;
  url: string;
  body?: string;
}

function decodeBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Sends one request. Resolves for a status from 200 to 299, else rejects with an `ApiError`. */
export async function sendRequest({
  method,
  url,
  headers,
  body,
  timeout = REQUEST_TIME_LIMIT,
  signal,
}: HttpRequest): Promise<ApiResponse> {
  const request = { method, url };
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, timeout);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();

  let response: ApiResponse;
  try {
    const answer = await fetch(url, { method, headers, body, signal: controller.signal });
    const text = await readBody(answer);
    // On a phone an abort ends the body without failing it.
    if (controller.signal.aborted) throw new Error('The answer was cut short');
    response = {
      status: answer.status,
      statusText: answer.statusText,
      headers: Object.fromEntries(answer.headers.entries()),
      data: decodeBody(text),
    };
  } catch (cause) {
    if (signal?.aborted) {
      throw new ApiError('Request cancelled', { code: 'ERR_CANCELED', request, cause });
    }
    throw controller.signal.aborted
      ? new ApiError(`No answer within ${timeout} ms`, { code: 'ETIMEDOUT', request, cause })
      : new ApiError('Network Error', { code: 'ERR_NETWORK', request, cause });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }

  if (response.status < 200 || response.status > 299) {
    throw new ApiError(`Request failed with status code ${response.status}`, {
      code: response.status < 500 ? 'ERR_BAD_REQUEST' : 'ERR_BAD_RESPONSE',
      request,
      response,
    });
  }
  return response;
}
