/*
 * Lists the incoming requests and accepts them optimistically: the friends context changes first,
 * the server is asked next, and a failure takes the change back. Nothing is shown when there are
 * no requests.
 */
import { logger } from '../../core/logger';
import { useFriends } from '../../friends/FriendsProvider';
import { acceptFriendRequest } from '../../friends/requests/acceptFriendRequest';
import { t } from '../../i18n/t';
import type { User } from '../../people/users';
import { logAcceptedFriendRequest } from '../../telemetry/events/friends';
import { useHeldRows } from '../../ui/presses/useHeldRows';
import { IncomingFriendRequest } from '../rows/IncomingFriendRequest';
import { List, ROW_MOVEMENT } from './List';
import { useContactOf } from './useContactOf';

/** Who wants to be friends. Whoever is accepted stands among the friends at once. */
export function IncomingFriendRequestsList({ onboarding }: { onboarding: boolean }) {
  const { incomingFriendRequests, addFriend, undoAddFriend } = useFriends();
  const getContact = useContactOf();
  // Must precede the early return, so that the hook also runs when the last request has gone.
  useHeldRows(
    incomingFriendRequests.map(({ uid }) => uid),
    ROW_MOVEMENT,
  );
  if (incomingFriendRequests.length === 0) return null;

  // Never leaves the row with a rejected promise from the request: a failure is logged with its
  // cause and undone. The acceptance is reported only after the server has agreed.
  const accept = async (user: User) => {
    addFriend(user);
    try {
      await acceptFriendRequest({ user_uid: user.uid });
      logAcceptedFriendRequest(onboarding);
    } catch (cause) {
      logger.error(new Error('error accepting friend request', { cause }));
      undoAddFriend(user.uid);
    }
  };
  return (
    <List headerText={t('friend_requests')}>
      {incomingFriendRequests.map((user) => (
        <IncomingFriendRequest
          key={user.uid}
          friend={user}
          contact={getContact(user)}
          onboarding={onboarding}
          onAccept={accept}
        />
      ))}
    </List>
  );
}
