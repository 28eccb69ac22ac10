import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';
import { useLedScreenReader } from './useLedScreenReader';

/** Leads a screen reader to the view while it is mounted, for what can't call the hook just then. */
export function ScreenReaderLead({ to }: { to: RefObject<HostInstance | null> }) {
  useLedScreenReader(to);
  return null;
}
