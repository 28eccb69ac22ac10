/** Runs a task once the phone has time for it: what moves on the screen goes first. */
export function runAfterInteractions(task: () => void): () => void {
  const id = requestIdleCallback(task, { timeout: 1000 });
  return () => cancelIdleCallback(id);
}
