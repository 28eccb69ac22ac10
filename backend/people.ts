import type { CelebrityInviteData, FriendshipStatus, PROFILE_BADGE_ID } from '../src/people/users';
import { celebritiesIn } from './celebrities';
import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';

/** The document `users/{uid}`, which its owner reads whole. */
export interface UserDocument {
  uid: string;
  first_name: string;
  last_name: string;
  /** Until the sign-up is finished. */
  temp: boolean;
  username?: string;
  phone?: string;
  profile_picture_url?: string | null;
  badge?: typeof PROFILE_BADGE_ID | null;
  celebrity?: boolean;
  /** `friend_count` is without those who follow them here. */
  celebrity_data?: CelebrityInviteData;
  /** Month × 100 + day. */
  birthday?: { encoded_mdd: number };
  notification_preferences?: Record<string, boolean>;
  username_discoverability_disabled?: boolean;
  targeted_ads_opt_out?: boolean;
}

export function friendshipStatus(documents: DocumentStore, viewer: string, uid: string): FriendshipStatus {
  const viewerHas = (collection: string) =>
    documents.get(`users/${viewer}/${collection}/${uid}`) !== undefined;
  if (viewer === uid) return 'current-user';
  if (viewerHas('friends')) return 'friends';
  if (viewerHas('incoming_friend_requests')) return 'incoming-request';
  if (viewerHas('outgoing_friend_requests')) return 'outgoing-request';
  return celebritiesIn(documents).statusOf(viewer, uid) ?? 'none';
}

/** Whoever has somebody's number in the address book is told whose it is. */
export const addressBooks = (documents: DocumentStore) =>
  privateRecords<{ numbers: string[] }>(documents, 'addressBooks');

/** A person as server functions give them to someone else; undefined when there is no such person. */
export function describePerson(documents: DocumentStore, uid: string, viewer?: string) {
  const user = documents.get<UserDocument>(`users/${uid}`);
  if (!user) return undefined;
  const { first_name, last_name, username, profile_picture_url, badge, celebrity, phone, temp } = user;
  const status = viewer === undefined ? 'none' : friendshipStatus(documents, viewer, uid);
  const knowsNumber =
    status === 'friends' ||
    status === 'current-user' ||
    (phone !== undefined &&
      viewer !== undefined &&
      addressBooks(documents).get(viewer)?.numbers.includes(phone));
  return {
    uid,
    first_name,
    last_name,
    username,
    profile_picture_url,
    badge,
    celebrity,
    celebrity_data: celebritiesIn(documents).describe(user),
    temp,
    phone: knowsNumber ? phone : undefined,
    friendship_status: status,
  };
}

export const findByUsername = (documents: DocumentStore, username: string) =>
  documents.list<UserDocument>('users').find(({ data }) => data.username === username.trim().toLowerCase())
    ?.data;
