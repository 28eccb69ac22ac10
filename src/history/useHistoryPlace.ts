import { useEffect, useLayoutEffect, useRef } from 'react';
import { ALL_FRIENDS_UID } from '../moments/friendFilter';
import { useHistory } from '../moments/HistoryProvider';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { followItem } from './historyTargets';

/**
 * Keeps the current index on the moment that somebody looks at while others arrive or go, and on the
 * newest while the camera is in front.
 */
export function useHistoryPlace() {
  const { currentScreen } = useCurrentScreen();
  const { historyItems, setCurrentMomentIndex, friendFilterUid, setFriendFilterUid } = useHistory();
  const last = useRef({ historyItems, friendFilterUid });

  // Before the screen is painted, or it would show the neighbour for a moment.
  useLayoutEffect(() => {
    const before = last.current;
    last.current = { historyItems, friendFilterUid };
    const isBrowsing = currentScreen === 'history' || currentScreen === 'gallery';
    if (!isBrowsing || before.friendFilterUid !== friendFilterUid) return;
    // From the newest index: the one that was drawn last may be older than a jump to another moment.
    setCurrentMomentIndex((index) => followItem(before.historyItems, historyItems, index));
  });

  useEffect(() => {
    if (currentScreen !== 'camera') return;
    setFriendFilterUid(ALL_FRIENDS_UID);
    setCurrentMomentIndex(0);
  }, [currentScreen, setFriendFilterUid, setCurrentMomentIndex]);
}
