type Enqueue = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Runs one piece of work after another, whether or not the one before has failed. */
export function createQueue(): Enqueue {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const result = last.then(work, work);
    last = result;
    return result;
  };
}

/** A queue for each key: what has different ones doesn't wait for each other. */
export function createQueues() {
  const queues = new Map<string, Enqueue>();
  return <Result>(key: string, work: () => Promise<Result>): Promise<Result> => {
    const enqueue = queues.get(key) ?? createQueue();
    queues.set(key, enqueue);
    return enqueue(work);
  };
}
