import { type RefObject, useEffect } from 'react';
import type { HostInstance } from 'react-native';
import { leadScreenReaderTo } from '../native/screenReader';
import { useFocusReturn } from './useFocusReturn';

/**
 * For what opens above the screen: leads a screen reader there, and back when it closes. Without it the reader stays
 * beneath, where nobody hears that something has opened. A new `text` is worth hearing, too.
 */
export function useLedScreenReader(view: RefObject<HostInstance | null>, text?: string) {
  useFocusReturn();
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (view.current) leadScreenReaderTo(view.current);
  }, [view, text]);
}
