import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads a screen reader to what has just opened. Returns the way back, for when it closes. */
export function leadScreenReaderTo(view: HostInstance): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  // Phones find back by themselves.
  return () => {};
}
