import type { FriendshipStatus, User } from '../people/users';
import { useAuthState } from '../session/AuthProvider';
import { useFriends } from './FriendsProvider';

/**
 * How somebody stands to the user by now. Their record tells how it was when the server sent it, which may have
 * been before the user signed in, or before one of the two asked the other or took that back.
 */
export function useFriendshipStatus(
  user: Pick<User, 'uid' | 'friendship_status'> | undefined,
): FriendshipStatus {
  const { authUserId } = useAuthState();
  const lists = useFriends();
  if (!user) return 'none';
  const { uid, friendship_status: recorded = 'none' } = user;
  const isAmong = (users: readonly User[]) => users.some((other) => other.uid === uid);
  if (uid === authUserId) return 'current-user';
  if (uid in lists.friends) return 'friends';
  if (isAmong(lists.incomingFriendRequests)) return 'incoming-request';
  if (isAmong(lists.outgoingFriendRequests)) return 'outgoing-request';
  const isListLoaded: Partial<Record<FriendshipStatus, boolean>> = {
    friends: lists.listedUids !== null,
    'incoming-request': lists.areIncomingRequestsLoaded,
    'outgoing-request': lists.areOutgoingRequestsLoaded,
  };
  // Whoever is in none of the lists has left them, or is a new friend whose profile is still on its way.
  return isListLoaded[recorded] && lists.loadingFriendsCount === 0 ? 'none' : recorded;
}
