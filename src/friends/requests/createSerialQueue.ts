type Task = () => Promise<void>;

/** Gives a function that runs tasks one after another. One that fails doesn't hold up the next. */
export function createSerialQueue(onError?: (error: unknown) => void): (task: Task) => void {
  let last = Promise.resolve();
  return (task) => {
    last = last
      .then(task)
      .catch(onError)
      .catch(() => {});
  };
}
