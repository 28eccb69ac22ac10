/*
 * Holds the choice in the friend filter together with the entries on offer, and falls back to
 * everyone when the chosen entry is no longer among them.
 */
import { useEffect, useMemo, useState } from 'react';
import { useFriends } from '../../friends/FriendsProvider';
import { ALL_FRIENDS_UID, type FriendFilterUid } from './friendFilter';
import { listFriendFilter } from './listFriendFilter';

export type FriendFilter = ReturnType<typeof useFriendFilter>;

/** Whose moments the history shows: everyone's again once the chosen friend is gone or hidden. */
export function useFriendFilter(userUid: string) {
  const { friendsMinusHidden } = useFriends();
  const [friendFilterUid, setFriendFilterUid] = useState<FriendFilterUid>(ALL_FRIENDS_UID);
  const friends = useMemo(() => listFriendFilter(friendsMinusHidden, userUid), [friendsMinusHidden, userUid]);

  const isOffered = friends.some(({ uid }) => uid === friendFilterUid);
  // The reset comes after the render, so one render can still carry the missing uid. It settles at
  // once, since the entry for everyone is in each list.
  useEffect(() => {
    if (!isOffered) setFriendFilterUid(ALL_FRIENDS_UID);
  }, [isOffered]);

  return useMemo(() => ({ friends, friendFilterUid, setFriendFilterUid }), [friends, friendFilterUid]);
}
