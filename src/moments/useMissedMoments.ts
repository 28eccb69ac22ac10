/*
 * Keeps a count in state that is null until a read brings one. Each time the app becomes active
 * the count is read again through the bridge, and clearing sets it to zero. Both operations drop
 * calls that come too soon.
 */
import { useEffect, useMemo, useState } from 'react';
import { logger } from '../core/logger';
import { useAppState } from '../core/useAppState';
import { clearMissedMoments, readLatestMoment } from './widgetBridge';

const PAUSE_MS = 1000;

/** Says no while its last yes is less than a second ago. */
function createThrottle() {
  // With 0 here, a first call within a second of the page's time origin would be refused.
  let last = Number.NEGATIVE_INFINITY;
  return () => {
    if (performance.now() - last < PAUSE_MS) return false;
    last = performance.now();
    return true;
  };
}

export type MissedMoments = ReturnType<typeof useMissedMoments>;

/** How many moments came since the user last looked, as the home-screen widget counts them. */
export function useMissedMoments() {
  const [missedMomentsCount, setCount] = useState<number | null>(null);
  const appState = useAppState();

  // Made once per mount: new throttles on each render would forget their last yes, and new
  // functions would rerun the effect below.
  const [operations] = useState(() => {
    const mayRefresh = createThrottle();
    const mayClear = createThrottle();
    return {
      async refreshMissedMomentsCount() {
        if (!mayRefresh()) return;
        const latest = await readLatestMoment();
        // Without a latest moment the old count stays.
        if (latest) setCount(latest.missed_moments_count ?? null);
      },
      async clearMissedMomentsCount() {
        if (!mayClear()) return;
        try {
          await clearMissedMoments();
          setCount(0);
        } catch (cause) {
          logger.error(new Error('Failed to clear the missed moments count', { cause }), 'HistoryProvider');
        }
      },
    };
  });

  useEffect(() => {
    if (appState === 'active') operations.refreshMissedMomentsCount().catch(logger.error);
  }, [appState, operations]);

  return useMemo(() => ({ missedMomentsCount, ...operations }), [missedMomentsCount, operations]);
}
