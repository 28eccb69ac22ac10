import { useEffect } from 'react';
import { cancelAlerts } from '../native/alertAnswers';
import { cancelActionSheet } from './sheets/useActionSheet';

const open = new Set<() => void>();

/** For a menu, a question or anything else that lies over a page and belongs to it. `close` does what the back key does. */
export function useClosableOverlay(close: () => void, disabled = false) {
  useEffect(() => {
    if (disabled) return;
    open.add(close);
    return () => void open.delete(close);
  }, [close, disabled]);
}

/**
 * For whatever leads people elsewhere from outside, such as a notification, before it does. Else another photo or chat
 * would stand behind the question about the last one, and seem to be meant by it.
 */
export function closeOverlays() {
  for (const close of [...open].reverse()) close();
  cancelActionSheet();
  cancelAlerts();
}
