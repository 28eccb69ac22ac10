import { useCallback, useEffect, useMemo, useState } from 'react';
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

  const [read] = useState(() => async () => {
    const latest = await readLatestMoment();
    setCount(latest?.missed_moments_count ?? null);
  });
  const [operations] = useState(() => ({
    refreshMissedMomentsCount: throttle(read),
    async clearMissedMomentsCount(seenUpTo?: number) {
      try {
        await clearMissedMoments(seenUpTo);
        await read();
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
