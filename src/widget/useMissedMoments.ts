import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { delay } from '../core/async';
import { logger } from '../core/logger';
import { useWhenActive } from '../core/useAppState';
import { clearMissedMoments, onLatestMomentChange, readLatestMoment } from './widgetBridge';

const PAUSE_MS = 1000;

/** Runs at most once a second. Calls that come too early are answered together by one more run. */
function throttle(run: () => Promise<void>) {
  let earliest = 0;
  let next: Promise<void> | undefined;
  return () => {
    next ??= delay(earliest - performance.now()).then(() => {
      next = undefined;
      earliest = performance.now() + PAUSE_MS;
      return run();
    });
    return next;
  };
}

export type MissedMoments = ReturnType<typeof useMissedMoments>;

/** How many moments came since the user last looked, as the home-screen widget counts them. */
export function useMissedMoments() {
  const [missedMomentsCount, setCount] = useState<number | null>(null);
  const shownCount = useRef(missedMomentsCount);
  shownCount.current = missedMomentsCount;
  const lastClearing = useRef(Number.NEGATIVE_INFINITY);

  const [operations] = useState(() => ({
    refreshMissedMomentsCount: throttle(async () => {
      const latest = await readLatestMoment();
      if (latest) setCount(latest.missed_moments_count ?? null);
    }),
    /** At once or not at all: a moment later, it would clear what nobody has looked at. */
    async clearMissedMomentsCount() {
      const now = performance.now();
      if (shownCount.current === 0 && now - lastClearing.current < PAUSE_MS) return;
      lastClearing.current = now;
      try {
        await clearMissedMoments();
        setCount(0);
      } catch (cause) {
        logger.error(new Error('Failed to clear the missed moments count', { cause }), 'HistoryProvider');
      }
    },
  }));

  const refresh = useCallback(
    () => void operations.refreshMissedMomentsCount().catch(logger.error),
    [operations],
  );
  useWhenActive(refresh);
  // A moment can be in the history before the widget has counted it.
  useEffect(() => onLatestMomentChange(refresh), [refresh]);

  return useMemo(() => ({ missedMomentsCount, ...operations }), [missedMomentsCount, operations]);
}
