import { useMemo, useState } from 'react';
import { useFriends } from '../../friends/FriendsProvider';
import { areFriendsLoaded } from '../../friends/useIsFormerFriend';
import type { HistoryEntry } from './historyEntry';
import type { HistoryStateV2 } from './historyState';
import { isShownInHistory } from './historyVisibility';

/** Whether the history shows a friend's moment, or would if it reached back that far. */
export type ShownCheck = (moment: Pick<HistoryEntry, 'canonical_uid' | 'user' | 'group_id'>) => boolean;

/** For moments that came by another way than the history. Null until friends and deletions are loaded. */
export function useShownCheck(state: HistoryStateV2): ShownCheck | null {
  const { blockedUserUids, groupIds, deletedMoments, deletedMomentsInitTimestamp } = state;
  // Not from the store, which hears of them a moment later.
  const friends = useFriends();
  const { friendsMinusHidden, hiddenFriendUids } = friends;
  const isReady = areFriendsLoaded(friends) && deletedMomentsInitTimestamp !== null;
  // The groups open behind the first screen, and then take the place of these.
  const [noGroupsYet] = useState(groupIds);

  return useMemo(() => {
    if (!isReady) return null;
    const friendsUids = new Set(Object.keys(friendsMinusHidden));
    const filter = { friendsUids, hiddenFriendUids, blockedUserUids, deletedMoments };
    return (moment) => {
      const isUndecided = groupIds === noGroupsYet && moment.group_id;
      const groups = isUndecided ? new Set([moment.group_id as string]) : groupIds;
      return isShownInHistory({ ...filter, groupIds: groups }, moment);
    };
  }, [isReady, friendsMinusHidden, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments, noGroupsYet]);
}
