/** Counts failures for each key; a key with too many is blocked for a while. */
export function createAttemptLimit({ most, pauseMs }: { most: number; pauseMs: number }) {
  const failures = new Map<string, { count: number; last: number }>();

  const current = (key: string) => {
    const entry = failures.get(key);
    return entry && Date.now() - entry.last < pauseMs ? entry.count : 0;
  };

  return {
    isBlocked: (key: string) => current(key) >= most,
    failed: (key: string) => failures.set(key, { count: current(key) + 1, last: Date.now() }),
    succeeded: (key: string) => failures.delete(key),
  };
}
