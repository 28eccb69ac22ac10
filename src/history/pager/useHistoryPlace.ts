import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { ALL_FRIENDS_UID } from '../../moments/feed/friendFilter';
import { useHistory } from '../../moments/store/HistoryProvider';
import { useCurrentScreen } from '../../navigation/ScreenProvider';
import { followItem, isTopLate, type Place } from './historyTargets';

/**
 * Keeps the current index on the moment that somebody looks at while others arrive or go, and on the
 * newest while the camera is in front. Call the result for somebody who is led to one certain moment.
 */
export function useHistoryPlace() {
  const { currentScreen } = useCurrentScreen();
  const { historyItems, currentMomentIndex, setCurrentMomentIndex, friendFilterUid, setFriendFilterUid } =
    useHistory();
  const last = useRef({ historyItems, friendFilterUid });
  const lost = useRef<Place['lost']>(undefined);
  const openedAt = useRef<number>(undefined);

  // Before the screen is painted, or it would show the neighbour for a moment.
  useLayoutEffect(() => {
    const before = last.current;
    last.current = { historyItems, friendFilterUid };
    const isBrowsing = currentScreen === 'history' || currentScreen === 'gallery';
    if (isBrowsing) openedAt.current ??= Date.now();
    else openedAt.current = undefined;
    if (!isBrowsing || before.friendFilterUid !== friendFilterUid) return;
    const lostBefore = lost.current;
    // From the newest index: the one that was drawn last may be older than a jump to another moment.
    setCurrentMomentIndex((index) => {
      // Whoever opens the history wants the newest, and so far has only seen what was loaded before it.
      const isWaitingAtTop = index === 0 && !lostBefore;
      if (isWaitingAtTop && isTopLate(before.historyItems, historyItems, openedAt.current ?? 0)) return 0;
      const place = followItem(before.historyItems, historyItems, { index, lost: lostBefore });
      lost.current = place.lost;
      return place.index;
    });
  });

  // A finger may still turn a page while the history leaves the screen.
  const isAstray =
    currentScreen === 'camera' && (currentMomentIndex !== 0 || friendFilterUid !== ALL_FRIENDS_UID);
  useEffect(() => {
    if (!isAstray) return;
    setFriendFilterUid(ALL_FRIENDS_UID);
    setCurrentMomentIndex(0);
  }, [isAstray, setFriendFilterUid, setCurrentMomentIndex]);

  return useCallback(() => {
    openedAt.current = 0;
  }, []);
}
