import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { userPreferences } from '../../core/stores/userPreferences';
import { momentTimestampMillis } from '../../core/timestamps';
import { useWhenActive } from '../../core/useAppState';
import { onLatestMomentChange, recountMissedMoments, withdrawFromWidget } from '../../widget/widgetBridge';
import type { HistoryStateV2 } from './historyState';
import type { ShownCheck } from './useShownCheck';

/** Takes a moment off the home-screen widget once the history no longer shows it. */
export function useWidgetWithdrawal(state: HistoryStateV2, isShown: ShownCheck | null) {
  const latest = useRef(state);
  useLayoutEffect(() => {
    latest.current = state;
  });

  const check = useCallback(() => {
    if (isShown) withdrawFromWidget(isShown, findNewestSeen(latest.current));
  }, [isShown]);
  useEffect(() => onLatestMomentChange(check), [check]);
  useWhenActive(
    useCallback(() => {
      check();
      // Moments below the one that it shows may be gone as well.
      if (isShown) recountMissedMoments(findNewestSeen(latest.current));
    }, [check, isShown]),
  );
}

function findNewestSeen({ filteredAndSorted, moments }: HistoryStateV2) {
  const seenUpTo = userPreferences.getCatchUpLastSeen();
  if (seenUpTo === undefined) return undefined;
  return filteredAndSorted.find((uid) => {
    const moment = moments[uid];
    return moment && momentTimestampMillis(moment.date) <= seenUpTo;
  });
}
