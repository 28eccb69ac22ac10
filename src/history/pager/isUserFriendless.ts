import { ALL_FRIENDS_UID, type FriendFilterEntry } from '../../moments/feed/friendFilter';

/** Whether the friend filter offers nobody but everyone and the user. */
export const isUserFriendless = (friends: readonly FriendFilterEntry[], userUid: string | null) =>
  friends.every(({ uid }) => uid === ALL_FRIENDS_UID || uid === userUid);
