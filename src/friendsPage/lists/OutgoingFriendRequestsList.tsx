/*
 * Lists the requests that the user has sent, with a way to cancel or repeat each. Unlike
 * accepting, cancelling isn't optimistic: the row goes only after the server has deleted the
 * request, so a failure needs no undoing and leaves the row to be tried again.
 */
import { logger } from '../../core/logger';
import { useFriends } from '../../friends/FriendsProvider';
import { deleteFriendRequest } from '../../friends/requests/deleteFriendRequest';
import { t } from '../../i18n/t';
import type { User } from '../../people/users';
import { logRevokedFriendRequest } from '../../telemetry/events/friends';
import { useHeldRows } from '../../ui/presses/useHeldRows';
import { OutgoingFriendRequest } from '../rows/OutgoingFriendRequest';
import { List, ROW_MOVEMENT } from './List';
import { useContactOf } from './useContactOf';

/** Whom the user has asked to be friends. */
export function OutgoingFriendRequestsList() {
  const { outgoingFriendRequests, setOutgoingFriendRequests, recentlyInvitedUids, markRecentlyInvited } =
    useFriends();
  const getContact = useContactOf();
  // Comes before the early return, because hooks must run on every render.
  useHeldRows(
    outgoingFriendRequests.map(({ uid }) => uid),
    ROW_MOVEMENT,
  );
  if (outgoingFriendRequests.length === 0) return null;

  const cancel = async ({ uid: recipientUid }: User) => {
    try {
      await deleteFriendRequest({ user_uid: recipientUid, direction: 'outgoing' });
      logRevokedFriendRequest({ recipientUid });
      // Filters the list as it is now and not as it was at the press, since other requests may
      // have been sent or cancelled during the wait.
      setOutgoingFriendRequests((users) => users.filter(({ uid }) => uid !== recipientUid));
    } catch (cause) {
      logger.error(new Error('error deleting friend request', { cause }));
    }
  };
  // Reminding marks the user as recently invited, which takes the remind button from their row.
  return (
    <List headerText={t('sent_requests')}>
      {outgoingFriendRequests.map((user) => (
        <OutgoingFriendRequest
          key={user.uid}
          friend={user}
          contact={getContact(user)}
          onCancel={cancel}
          showRemind={!recentlyInvitedUids.has(user.uid)}
          onReminded={() => markRecentlyInvited(user.uid)}
        />
      ))}
    </List>
  );
}
