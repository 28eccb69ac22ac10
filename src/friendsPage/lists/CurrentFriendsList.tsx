/*
 * Shows the friends, shortened to a few rows unless expanded, and carries the outcome of a row's
 * action to the friends context, the telemetry and the moments history. The rows get their
 * callbacks from `useFriendChanges` and call them when the action is done. The expanded state
 * belongs to the parent.
 */
import { useCallback } from 'react';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { ALL_FRIENDS_UID } from '../../moments/feed/friendFilter';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import type { User } from '../../people/users';
import { logBlockedFriend, logRemovedFriend, logToggledFriendHidden } from '../../telemetry/events/friends';
import { useHeldRows } from '../../ui/presses/useHeldRows';
import { Friend } from '../rows/Friend';
import { List, ROW_MOVEMENT } from './List';
import { ListToggler } from './ListToggler';
import { useContactOf } from './useContactOf';

const COLLAPSED = 3;

interface Props {
  isExpanded: boolean;
  setIsExpanded: (isExpanded: boolean) => void;
  onboarding: boolean;
}

/** The user's friends, hidden ones last. */
export function CurrentFriendsList({ isExpanded, setIsExpanded, onboarding }: Props) {
  const { friends, hiddenFriendUids } = useFriends();
  const getContact = useContactOf();
  const changes = useFriendChanges();

  const all = Object.values(friends);
  const isHidden = ({ uid }: User) => hiddenFriendUids.has(uid);
  // Each filter keeps the order of the record. With A, B, C and D of whom B is hidden, the order
  // is A, C, D, B, so the collapsed list shows A, C and D.
  const ordered = [...all.filter((friend) => !isHidden(friend)), ...all.filter(isHidden)];
  const shown = isExpanded ? ordered : ordered.slice(0, COLLAPSED);
  // Stands before the early return, since a hook has to run on every render, also when the list is
  // empty.
  useHeldRows(
    shown.map(({ uid }) => uid),
    ROW_MOVEMENT,
  );
  if (shown.length === 0) return null;
  return (
    <>
      <List headerText={t('your_friends')}>
        {shown.map((friend) => (
          <Friend
            key={friend.uid}
            friend={friend}
            contact={getContact(friend)}
            onboarding={onboarding}
            {...changes}
          />
        ))}
      </List>
      <ListToggler
        isExpanded={isExpanded}
        showToggler={ordered.length > COLLAPSED}
        onExpand={() => setIsExpanded(true)}
        onCollapse={() => setIsExpanded(false)}
      />
    </>
  );
}

/** What follows in the rest of the app once the server has done what a friend's row asked. */
function useFriendChanges() {
  const { removeFriend, setFriendHidden } = useFriends();
  const friendFilterUid = useHistorySelector((history) => history.friendFilterUid);
  const setFriendFilterUid = useHistorySelector((history) => history.setFriendFilterUid);
  const dispatchHistory = useHistorySelector((history) => history.historyDispatchV2);

  // Touches the filter only if it is set to this very friend; a filter on somebody else stays.
  const showEverybodyInsteadOf = useCallback(
    (uid: string) => {
      if (friendFilterUid === uid) setFriendFilterUid(ALL_FRIENDS_UID);
    },
    [friendFilterUid, setFriendFilterUid],
  );
  // Removing and blocking differ here only in what is logged. Either way the friend leaves the
  // context, the filter and the history, so that no part of the app goes on showing them.
  const onFriendRemovedOrBlocked = useCallback(
    (kind: 'remove' | 'block', { uid }: User) => {
      const log = kind === 'remove' ? logRemovedFriend : logBlockedFriend;
      log({ friendUid: uid });
      removeFriend(uid);
      showEverybodyInsteadOf(uid);
      dispatchHistory({ type: 'removeFriend', friendUid: uid });
    },
    [removeFriend, showEverybodyInsteadOf, dispatchHistory],
  );
  // Hiding leaves the friend and their history in place and just moves the filter off them.
  // Unhiding doesn't touch the filter.
  const onFriendHiddenUnhidden = useCallback(
    (hidden: boolean, { uid }: User) => {
      logToggledFriendHidden({ friendUid: uid, hidden });
      setFriendHidden(uid, hidden);
      if (hidden) showEverybodyInsteadOf(uid);
    },
    [setFriendHidden, showEverybodyInsteadOf],
  );
  return { onFriendRemovedOrBlocked, onFriendHiddenUnhidden };
}
