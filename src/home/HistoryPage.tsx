import type { ReactNode } from 'react';
import { useDerivedValue } from 'react-native-reanimated';
import { TouchGate } from '../native/TouchGate';
import { useDimensions } from '../ui/useDimensions';
import { useHistoryProgress } from './chrome/useHistoryProgress';
import { useMotionState } from './chrome/useMotionState';

/**
 * Takes touches only while it is the nearer page: a finger that catches it on its way out brings the page
 * back, and doesn't turn its moments.
 */
export function HistoryPage({ children }: { children: ReactNode }) {
  const { appHeight } = useDimensions();
  const progress = useHistoryProgress();
  const isNearer = useMotionState(
    useDerivedValue(() => progress.value > 0.5),
    false,
  );
  return (
    <TouchGate open={isNearer} style={{ height: appHeight }}>
      {children}
    </TouchGate>
  );
}
