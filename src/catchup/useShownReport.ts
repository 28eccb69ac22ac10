import { useCallback, useEffect, useRef } from 'react';

/** A photo that takes longer fades in by itself. */
const LONGEST_WAIT = 500;

/** Tells once that there is something to see. Gives what the photo in front is to call when it shows. */
export function useShownReport(isTutorialActive: boolean, onShown: () => void) {
  const report = useRef(onShown);
  report.current = onShown;
  useEffect(() => {
    // The card that tells how to catch up has no photo to wait for.
    const timer = setTimeout(() => report.current(), isTutorialActive ? 0 : LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isTutorialActive]);
  return useCallback(() => report.current(), []);
}
