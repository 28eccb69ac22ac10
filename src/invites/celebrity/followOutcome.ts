import type { FriendshipStatus } from '../../people/users';
import type { InviteUser } from '../../sharing/contract';

export type FollowAction = 'add-friend' | 'notify-me';

const NO_SPOTS = { title: 'no_spots_left', message: 'no_spots_left_message' } as const;
const WAITS = { title: 'added_to_waitlist', message: 'added_to_waitlist_message' } as const;
const GOT_A_SPOT = {
  title: 'requested_waitlist_but_was_added',
  message: 'requested_waitlist_but_was_added_message',
} as const;

/** What people are told when the server did something else than they asked for, or when they have to wait. */
export function describeOutcome(action: FollowAction | undefined, status: FriendshipStatus) {
  if (status === 'follower-waitlist') {
    if (action === 'add-friend') return NO_SPOTS;
    return action && WAITS;
  }
  const hasSpot = status === 'outgoing-follow-request' || status === 'friends';
  return action === 'notify-me' && hasSpot ? GOT_A_SPOT : undefined;
}

/** The celebrity as they are after the user's request, with the places that are then taken. */
export function applyFollow(celebrity: InviteUser, friendship_status: FriendshipStatus): InviteUser {
  const { friend_count = 0, max_friends = 0 } = celebrity.celebrity_data ?? {};
  const hasSpot = friendship_status === 'friends' || friendship_status === 'outgoing-follow-request';
  const taken = friendship_status === 'follower-waitlist' ? max_friends : friend_count;
  return {
    ...celebrity,
    friendship_status,
    celebrity_data: {
      ...celebrity.celebrity_data,
      max_friends,
      friend_count: hasSpot ? Math.min(friend_count + 1, max_friends) : taken,
    },
  };
}
