import {
  collection,
  doc,
  endAt,
  getDoc,
  getDocs,
  orderBy,
  query,
  startAt,
  type Timestamp,
  where,
} from '../native/documents';

const MOMENTS_DB_ID = 'brivet';

interface ReadOptions {
  source?: 'default' | 'server' | 'cache';
}

type UserCollection = 'friends' | 'incoming_friend_requests' | 'outgoing_friend_requests' | 'conversations';

export const userCollection = (name: UserCollection, uid: string) => collection(`users/${uid}/${name}`);

export const deletedMomentsCollection = (uid: string) => collection(`users/${uid}/deleted_moments`);

export const blockedUsersCollection = (uid: string) => collection(`users/${uid}/blocked_users`);

export const reactionsCollection = (momentId: string) => collection(`moments/${momentId}/reactions`);

export const messagesCollection = (conversationId: string) =>
  collection(`conversations/${conversationId}/messages`);

/** Every moment that the user may see. */
export const historyEntriesCollection = (uid: string) => collection(`history/${uid}/entries`, MOMENTS_DB_ID);

export const getUserByUid = (uid: string, options?: ReadOptions) => getDoc(doc(`users/${uid}`), options);

export const getIncomingFriendRequests = (uid: string) =>
  getDocs(userCollection('incoming_friend_requests', uid));

export const getOutgoingFriendRequests = (uid: string) =>
  getDocs(userCollection('outgoing_friend_requests', uid));

interface DateRange {
  uid: string;
  start: Timestamp;
  end: Timestamp;
  /** Only moments of this sender. */
  user?: string;
  options?: ReadOptions;
}

/** History entries from `start` to `end`, both included, newest first. */
export async function fetchMomentsByDateRange({ uid, start, end, user, options }: DateRange) {
  const ofSender = user === undefined ? [] : [where('user', '==', user)];
  const snapshot = await getDocs(
    query(historyEntriesCollection(uid), ...ofSender, orderBy('date', 'desc'), startAt(end), endAt(start)),
    options,
  );
  return snapshot.docs.map((entry) => entry.data());
}
