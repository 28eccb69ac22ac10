import type { User } from '../../people/users';

/** Chosen in the friend filter while the history shows everybody's moments. */
export const ALL_FRIENDS_UID = -1;

export type FriendFilterUid = string | typeof ALL_FRIENDS_UID;

/** Somebody whose moments the history can be narrowed to, or everyone. */
export interface FriendFilterEntry extends Partial<Omit<User, 'uid'>> {
  uid: FriendFilterUid;
}
