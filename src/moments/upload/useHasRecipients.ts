import { FriendsContext, type FriendsContextValue } from '../../friends/FriendsProvider';
import { useGroupsSelector } from '../../messaging/groups/GroupsProvider';
import { isInCompany } from '../../messaging/groups/groupReadState';
import { useAuthState } from '../../session/AuthProvider';
import type { LocalMoment } from '../store/localMoment';

type Audience = Pick<LocalMoment, 'recipients' | 'group_id'>;

/**
 * Whether a photo would still reach somebody. The server takes one for nobody, too, and it would look sent. What this
 * phone remembers of an earlier run doesn't count: a friend may have come since.
 */
export function useHasRecipients({ recipients, group_id }: Audience): boolean {
  const { authUserId } = useAuthState();
  const hasFriend = FriendsContext.useContextSelector(
    (friends) => !friends || hasListed(friends, recipients),
  );
  const isGroupLeft = useGroupsSelector(
    ({ groups, hasSyncedFromServer }) =>
      hasSyncedFromServer && !groups.some((group) => group.id === group_id && isInCompany(group, authUserId)),
  );
  return group_id ? !isGroupLeft : hasFriend;
}

/** Nobody by name stands for all friends but the hidden ones. */
function hasListed({ listedUids, hiddenFriendUids }: FriendsContextValue, recipients: readonly string[]) {
  if (!listedUids) return true;
  return recipients.length > 0
    ? recipients.some((uid) => listedUids.has(uid))
    : [...listedUids].some((uid) => !hiddenFriendUids.has(uid));
}
