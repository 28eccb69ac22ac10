import {
  type DocumentError,
  type ListenOptions,
  onSnapshot,
  type Query,
  type QuerySnapshot,
} from '../native/documents';
import { keepTrying } from './keepTrying';

/**
 * Reports what a query finds, now and at each change, until stopped. Use it in place of `onSnapshot`, which ends for
 * good with its first error: this one then listens anew, and reports all documents as added once more.
 */
export function listen<T>(
  query: Query<T>,
  options: ListenOptions,
  next: (snapshot: QuerySnapshot<T>) => void,
  onError: (error: DocumentError) => void,
): () => void {
  const life = new AbortController();
  let stop = () => {};
  const listenOnce = () =>
    new Promise<never>((_, reject) => {
      stop = onSnapshot(query, options, next, (error) => {
        onError(error);
        reject(error);
      });
    });
  keepTrying(listenOnce, life.signal);
  return () => {
    life.abort();
    stop();
  };
}
