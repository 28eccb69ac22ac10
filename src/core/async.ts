export class TimeoutError extends Error {
  override name = 'TimeoutError';

  constructor(ms: number) {
    super(`Timed out after ${ms}ms`);
  }
}

export const delay = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Fails after `ms`; race it against the work that may take too long. */
export const timeout = (ms: number) =>
  new Promise<never>((_, reject) => setTimeout(() => reject(new TimeoutError(ms)), ms));

export type Outcome<T> = { result: T; err: null } | { result: null; err: unknown };

export const withError = <T>(promise: Promise<T>): Promise<Outcome<T>> =>
  promise.then(
    (result) => ({ result, err: null }),
    (err: unknown) => ({ result: null, err }),
  );

/** Waits for every promise, then fails if any of them failed. */
export async function allSettledOrReject<T>(promises: Promise<T>[]): Promise<PromiseFulfilledResult<T>[]> {
  const outcomes = await Promise.allSettled(promises);
  const failures = outcomes.filter((outcome) => outcome.status === 'rejected');
  if (failures.length > 0) {
    throw new Error(`One or more promises failed: ${failures.map(({ reason }) => String(reason)).join()}`);
  }
  return outcomes.filter((outcome) => outcome.status === 'fulfilled');
}
