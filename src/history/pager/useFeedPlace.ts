import { useEffect, useLayoutEffect } from 'react';
import { ALL_FRIENDS_UID } from '../../moments/feed/friendFilter';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { useIsCurrentScreen } from '../../navigation/ScreenProvider';

/** Opens the history at the newest moment, and everybody's again once the camera is in front. */
export function useFeedPlace() {
  const enterHistory = useHistorySelector((history) => history.enterHistory);
  const leaveHistory = useHistorySelector((history) => history.leaveHistory);
  const setFriendFilterUid = useHistorySelector((history) => history.setFriendFilterUid);
  const isBrowsing = useIsCurrentScreen('history', 'gallery');
  useLayoutEffect(() => {
    if (isBrowsing) enterHistory();
  }, [isBrowsing, enterHistory]);

  // A finger may still turn a page while the history leaves the screen.
  const isOnCamera = useIsCurrentScreen('camera');
  const isAstray = useHistorySelector(
    ({ currentMomentIndex, friendFilterUid }) =>
      currentMomentIndex !== 0 || friendFilterUid !== ALL_FRIENDS_UID,
  );
  useEffect(() => {
    if (!isOnCamera) return;
    leaveHistory();
    if (isAstray) setFriendFilterUid(ALL_FRIENDS_UID);
  }, [isOnCamera, isAstray, leaveHistory, setFriendFilterUid]);
}
