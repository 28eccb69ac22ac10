/** Runs at most `most` pieces of work at a time, in the order in which they came. */
export function limitConcurrency(most: number) {
  const waiting: (() => void)[] = [];
  let running = 0;
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    if (running >= most) await new Promise<void>((resolve) => waiting.push(resolve));
    else running++;
    try {
      return await work();
    } finally {
      // Whoever waited longest takes over the place.
      const next = waiting.shift();
      if (next) next();
      else running--;
    }
  };
}
