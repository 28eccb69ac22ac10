// Stand-in: it takes no notification or link, so no start counts as one from a notification.
import { type ReactNode, useEffect } from 'react';

/** Whether a notification started the app; then its routing hides the splash screen. */
export type NotificationReadiness = 'initial_notification' | 'ready';

interface Props {
  initialURLPromise: Promise<string | null>;
  onReady: (readiness: NotificationReadiness) => void;
  children: ReactNode;
}

export function NotificationProvider({ onReady, children }: Props) {
  useEffect(() => onReady('ready'), [onReady]);
  return children;
}
