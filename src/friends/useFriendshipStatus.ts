import type { FriendshipStatus, User } from '../people/users';
import { useAuthState } from '../session/AuthProvider';
import { useFriends } from './FriendsProvider';

/**
 * How somebody stands to the user by now. Their record tells how it was when the server sent it, which may have
 * been before the user signed in, or before one of the two asked the other.
 */
export function useFriendshipStatus(user: Pick<User, 'uid' | 'friendship_status'> | undefined) {
  const { authUserId } = useAuthState();
  const { friends, incomingFriendRequests, outgoingFriendRequests } = useFriends();
  if (!user) return 'none';
  const isAmong = (users: readonly User[]) => users.some(({ uid }) => uid === user.uid);
  const status: FriendshipStatus | undefined =
    (user.uid === authUserId && 'current-user') ||
    (user.uid in friends && 'friends') ||
    (isAmong(incomingFriendRequests) && 'incoming-request') ||
    (isAmong(outgoingFriendRequests) && 'outgoing-request') ||
    user.friendship_status;
  return status ?? 'none';
}
