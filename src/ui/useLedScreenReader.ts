import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { leadScreenReaderTo } from '../native/screenReader';

/**
 * For the title of what opens above the screen. Without it a screen reader stays beneath, where nobody
 * hears that something has opened.
 */
export function useLedScreenReader<Title extends HostInstance>(text: string | undefined) {
  const title = useRef<Title>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new title is worth hearing, too.
  useEffect(() => (title.current ? leadScreenReaderTo(title.current) : undefined), [text]);
  return title;
}
