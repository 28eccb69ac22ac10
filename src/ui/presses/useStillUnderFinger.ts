import { useRef, useSyncExternalStore } from 'react';
import { followTouch, isTouched } from './presses';

/**
 * The newest value, or the one before for as long as a finger lies on the screen, so that what it has touched stays
 * beneath it. A browser presses what it finds there as the finger lifts.
 */
export function useStillUnderFinger<T>(newest: T): T {
  const shown = useRef(newest);
  const isKept = useSyncExternalStore(followTouch, () => isTouched() && shown.current !== newest);
  if (!isKept) shown.current = newest;
  return shown.current;
}
