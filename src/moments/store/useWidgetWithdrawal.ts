import { useCallback, useEffect } from 'react';
import { useWhenActive } from '../../core/useAppState';
import { useFriends } from '../../friends/FriendsProvider';
import { onLatestMomentChange, withdrawFromWidget } from '../../widget/widgetBridge';
import type { HistoryStateV2 } from './historyState';
import { isShownInHistory } from './historyVisibility';

/** Takes a moment off the home-screen widget once the history no longer shows it. */
export function useWidgetWithdrawal(state: HistoryStateV2) {
  const { friendsUids, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments } = state;
  const { isKnown } = useFriends();
  const isReady = isKnown && state.deletedMomentsInitTimestamp !== null;

  const check = useCallback(() => {
    const shown = { friendsUids, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments };
    if (isReady) withdrawFromWidget((moment) => isShownInHistory(shown, moment));
  }, [isReady, friendsUids, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments]);
  useWhenActive(check);
  useEffect(() => onLatestMomentChange(check), [check]);
}
