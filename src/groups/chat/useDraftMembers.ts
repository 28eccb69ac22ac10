import { useEffect } from 'react';
import { useFriends } from '../../friends/FriendsProvider';
import { changeDraftGroup, type DraftGroup } from '../draftGroup';

/** Leaves out of a new group who is no friend any more: the server would refuse it. Without anybody left it closes. */
export function useDraftMembers(draft: DraftGroup | null, close: () => void) {
  const { friends } = useFriends();
  useEffect(() => {
    if (!draft || draft.isCreateInFlight) return;
    const userUids = draft.userUids.filter((uid) => uid in friends);
    if (userUids.length === 0) close();
    else if (userUids.length < draft.userUids.length) changeDraftGroup({ userUids });
  }, [draft, friends, close]);
}
