import { createQueue } from '../../native/createQueue';

type Task = () => Promise<void>;

/** Gives a function that runs tasks one after another. One that fails is reported, and doesn't hold up the next. */
export function createSerialQueue(onError: (error: unknown) => void): (task: Task) => void {
  const enqueue = createQueue();
  return (task) => void enqueue(task).catch(onError);
}
