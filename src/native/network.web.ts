/*
 * Combines the simulated phone's network switch with the browser's own state; the app is connected
 * only when both say so.
 */
import { onPhoneChange, phone } from './browser/phone';

export const isConnected = async () => phone.online && navigator.onLine;

/** Reports whether there is a network, first now and then at each change. */
export function observeConnection(listener: (connected: boolean) => void): () => void {
  let last: boolean | undefined;
  const report = () => {
    const connected = phone.online && navigator.onLine;
    // Several events can report the same state; the listener hears only of changes.
    if (connected === last) return;
    last = connected;
    listener(connected);
  };
  const stopListening = onPhoneChange(report);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  queueMicrotask(report);
  return () => {
    // A first report still in the queue then finds nothing new and stays silent.
    last = phone.online && navigator.onLine;
    stopListening();
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
