import type { FriendsByUid } from '../../friends/friendsState';
import { t } from '../../i18n/t';
import { ALL_FRIENDS_UID, type FriendFilterEntry } from './friendFilter';

/** Whom the history can be narrowed to. */
export const listFriendFilter = (friends: FriendsByUid, userUid: string): FriendFilterEntry[] => [
  { uid: ALL_FRIENDS_UID, first_name: t('all_friends') },
  ...Object.values(friends),
  { uid: userUid, first_name: t('you'), last_name: '', profile_picture_url: 'self_profile_picture_url' },
];
