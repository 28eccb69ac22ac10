/*
 * Keeps the paths of the document database in one place, so that callers pass ids and never build
 * a path themselves. The small builders give references, and the fetching functions read through
 * them. History entries live in a database of their own, while the other references name none.
 */
import {
  collection,
  type DocumentData,
  doc,
  endAt,
  getDoc,
  getDocs,
  orderBy,
  query,
  type ReadOptions,
  startAt,
  type Timestamp,
  where,
} from '../native/documents';

/**
 * Has to go with each history reference: the same path without it points into another database.
 */
const MOMENTS_DB_ID = 'brivet';

type UserCollection = 'friends' | 'incoming_friend_requests' | 'outgoing_friend_requests' | 'conversations';

/**
 * `T` is the caller's word for the shape of the documents; nothing here checks it.
 */
export const userCollection = <T = DocumentData>(name: UserCollection, uid: string) =>
  collection<T>(`users/${uid}/${name}`);

export const deletedMomentsCollection = <T = DocumentData>(uid: string) =>
  collection<T>(`users/${uid}/deleted_moments`);

export const blockedUsersCollection = <T = DocumentData>(uid: string) =>
  collection<T>(`users/${uid}/blocked_users`);

export const reactionsCollection = <T = DocumentData>(momentId: string) =>
  collection<T>(`moments/${momentId}/reactions`);

export const messagesCollection = <T = DocumentData>(conversationId: string) =>
  collection<T>(`conversations/${conversationId}/messages`);

export const messageDocument = (conversationId: string, messageId: string) =>
  doc(`conversations/${conversationId}/messages/${messageId}`);

/** Every moment that the user may see. */
export const historyEntriesCollection = <T = DocumentData>(uid: string) =>
  collection<T>(`history/${uid}/entries`, MOMENTS_DB_ID);

export const historyEntry = <T = DocumentData>(uid: string, momentUid: string) =>
  doc<T>(`history/${uid}/entries/${momentUid}`, MOMENTS_DB_ID);

/**
 * A person who doesn't exist is no failure: the read succeeds, and `exists()` on its result is
 * false.
 */
export const getUserByUid = <T = DocumentData>(uid: string, options?: ReadOptions) =>
  getDoc(doc<T>(`users/${uid}`), options);

export const getIncomingFriendRequests = <T = DocumentData>(uid: string) =>
  getDocs(userCollection<T>('incoming_friend_requests', uid));

export const getOutgoingFriendRequests = <T = DocumentData>(uid: string) =>
  getDocs(userCollection<T>('outgoing_friend_requests', uid));

interface DateRange {
  uid: string;
  start: Timestamp;
  end: Timestamp;
  /** Only moments of this sender. */
  user?: string;
  /**
   * With `{ source: 'server' }` the read passes over the phone's own copy.
   */
  options?: ReadOptions;
}

/** History entries from `start` to `end`, both included, newest first. The phone's own copy may lack some. */
export async function fetchMomentsByDateRange<T = DocumentData>({
  uid,
  start,
  end,
  user,
  options,
}: DateRange) {
  const entries = historyEntriesCollection<T>(uid);
  // Only `undefined` means everybody; an empty string would still be compared with `user`.
  const wanted = user === undefined ? entries : query(entries, where('user', '==', user));
  // The order is descending, so the range begins at its latest moment: `end` goes to `startAt` and
  // `start` to `endAt`. Days 2 to 4 come as 4, 3, 2.
  const inRange = query(wanted, orderBy('date', 'desc'), startAt(end), endAt(start));
  const { docs, metadata } = await getDocs(inRange, options);
  return { moments: docs.map((entry) => entry.data()), fromCache: metadata.fromCache };
}
