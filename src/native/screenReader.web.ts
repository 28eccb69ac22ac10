import type { HostInstance } from 'react-native';
import { isTextField } from './keyboard';

/** Leads a screen reader to what has just opened. Returns the way back, for when it closes. */
export function leadScreenReaderTo(view: HostInstance): () => void {
  const element = view as unknown as HTMLElement;
  const former = document.activeElement;
  // Whoever is typing goes on.
  if (isTextField(former)) return () => {};
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
  return () => {
    const isLost = document.activeElement === document.body;
    if (isLost && former instanceof HTMLElement) former.focus({ preventScroll: true });
  };
}
