import { delay } from './async';

interface RetryConfig {
  maxRetries: number;
  /** Wait before the first retry; it doubles before each further one. */
  initialDelayMs: number;
}

interface RetryOptions {
  /** Only an explicit `false` stops. */
  shouldRetry?: (error: unknown) => boolean | undefined;
  /** No retry begins later than this after the first try. */
  patienceMs?: number;
}

export const withRetry =
  ({ maxRetries, initialDelayMs }: RetryConfig) =>
  async <T>(
    operation: () => Promise<T>,
    { shouldRetry, patienceMs = Infinity }: RetryOptions = {},
  ): Promise<T> => {
    const end = performance.now() + patienceMs;
    for (let retries = 0; ; retries++) {
      try {
        return await operation();
      } catch (error) {
        const pause = initialDelayMs * 2 ** retries;
        const isOver = retries >= maxRetries || performance.now() + pause > end;
        if (isOver || shouldRetry?.(error) === false) throw error;
        await delay(pause);
      }
    }
  };

export const withDefaultRetry = withRetry({ maxRetries: 3, initialDelayMs: 1000 });
export const withAggressiveRetry = withRetry({ maxRetries: 5, initialDelayMs: 500 });
export const withConservativeRetry = withRetry({ maxRetries: 1, initialDelayMs: 2000 });
