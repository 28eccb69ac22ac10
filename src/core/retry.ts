import { delay } from './async';

interface RetryConfig {
  maxRetries: number;
  /** Wait before the first retry; it doubles before each further one. */
  initialDelayMs: number;
}

interface RetryOptions {
  /** Only an explicit `false` stops. */
  shouldRetry?: (error: unknown) => boolean | undefined;
}

export const withRetry =
  ({ maxRetries, initialDelayMs }: RetryConfig) =>
  async <T>(operation: () => Promise<T>, { shouldRetry }: RetryOptions = {}): Promise<T> => {
    for (let retries = 0; ; retries++) {
      try {
        return await operation();
      } catch (error) {
        if (retries >= maxRetries || shouldRetry?.(error) === false) throw error;
        await delay(initialDelayMs * 2 ** retries);
      }
    }
  };

export const withDefaultRetry = withRetry({ maxRetries: 3, initialDelayMs: 1000 });
export const withAggressiveRetry = withRetry({ maxRetries: 5, initialDelayMs: 500 });
export const withConservativeRetry = withRetry({ maxRetries: 1, initialDelayMs: 2000 });
