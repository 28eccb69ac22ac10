import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { userPreferences } from '../../core/stores/userPreferences';
import { momentTimestampMillis } from '../../core/timestamps';
import { useWhenActive } from '../../core/useAppState';
import { useFriends } from '../../friends/FriendsProvider';
import { onLatestMomentChange, recountMissedMoments, withdrawFromWidget } from '../../widget/widgetBridge';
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

  const latest = useRef(state);
  useLayoutEffect(() => {
    latest.current = state;
  });

  const check = useCallback(() => {
    if (!isReady) return;
    const friendsUids = new Set(Object.keys(friendsMinusHidden));
    const filter = { friendsUids, hiddenFriendUids, blockedUserUids, deletedMoments };
    withdrawFromWidget((moment) => {
      const isUndecided = groupIds === noGroupsYet && moment.group_id;
      const groups = isUndecided ? new Set([moment.group_id as string]) : groupIds;
      return isShownInHistory({ ...filter, groupIds: groups }, moment);
    }, findNewestSeen(latest.current));
  }, [isReady, friendsMinusHidden, hiddenFriendUids, blockedUserUids, groupIds, deletedMoments, noGroupsYet]);
  useEffect(() => onLatestMomentChange(check), [check]);
  useWhenActive(
    useCallback(() => {
      check();
      // Moments below the one that it shows may be gone as well.
      if (isReady) recountMissedMoments(findNewestSeen(latest.current));
    }, [check, isReady]),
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
