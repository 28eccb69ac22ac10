import { useCallback, useEffect, useState } from 'react';
import { useWhenActive } from '../../core/useAppState';
import { useFriends } from '../../friends/FriendsProvider';
import { onLatestMomentChange, withdrawFromWidget } from '../../widget/widgetBridge';
import type { HistoryStateV2 } from './historyState';
import { isShownInHistory } from './historyVisibility';

/** Takes a moment off the home-screen widget once the history no longer shows it. */
export function useWidgetWithdrawal(state: HistoryStateV2) {
  const { blockedUserUids, groupIds, deletedMoments } = state;
  // Not from the store, which hears of them a moment later.
  const { isKnown, loadingFriendsCount, friendsMinusHidden, hiddenFriendUids } = useFriends();
  const isReady = isKnown && loadingFriendsCount === 0 && state.deletedMomentsInitTimestamp !== null;
  // The groups open behind the first screen, and then take the place of these.
  const [noGroupsYet] = useState(groupIds);

  const check = useCallback(() => {
    if (!isReady) return;
    const friendsUids = new Set(Object.keys(friendsMinusHidden));
    const filter = { friendsUids, hiddenFriendUids, blockedUserUids, deletedMoments };
    withdrawFromWidget((moment) => {
      const isUndecided = groupIds === noGroupsYet && moment.group_id;
      const groups = isUndecided ? new Set([moment.group_id as string]) : groupIds;
      return isShownInHistory({ ...filter, groupIds: groups }, moment);
    });
  }, [isReady, friendsMinusHidden, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments, noGroupsYet]);
  useWhenActive(check);
  useEffect(() => onLatestMomentChange(check), [check]);
}
