import { ZodError } from 'zod';
import { isApiError } from '@/services/http';

export interface RetryOptions {
  retries: number;
  minTimeout: number;
  maxTimeout: number;
  /** Ends the waiting and the retries. */
  signal?: AbortSignal;
}

const defaultRetryOptions: RetryOptions = {
  retries: 3,
  minTimeout: 5_000,
  maxTimeout: 60_000,
};

/** Whether another try is useless: the server refused, or its answer can't be read. */
function isFinal(error: unknown) {
  const status = isApiError(error) ? error.response?.status : undefined;
  return error instanceof ZodError || (!!status && status < 500);
}

function waitBeforeRetry(attempt: number, { minTimeout, maxTimeout, signal }: RetryOptions) {
  const longest = Math.min(maxTimeout, minTimeout * 2 ** attempt);
  const wait = minTimeout + Math.random() * (longest - minTimeout);
  return new Promise<void>(resolve => {
    const goOn = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', goOn);
      resolve();
    };
    const timer = setTimeout(goOn, wait);
    signal?.addEventListener('abort', goOn);
  });
}

/** Repeats an operation that failed for a passing reason. */
export async function httpRetry<Result>(
  operation: () => Promise<Result>,
  changes?: Partial<RetryOptions>,
): Promise<Result> {
  const options = { ...defaultRetryOptions, ...changes };
  for (let attempt = 1; ; attempt++) {
    try {
      return await operation();
    } catch (error) {
      if (attempt > options.retries || isFinal(error) || options.signal?.aborted) throw error;
      await waitBeforeRetry(attempt, options);
      if (options.signal?.aborted) throw error;
    }
  }
}
