import { blockedUsersCollection, userCollection } from '../core/paths';
import { getCurrentUser } from '../native/auth';
import { getDocs, query, where } from '../native/documents';

/** By which member a record names its person. */
const PERSON = {
  friends: 'user',
  incoming_friend_requests: 'requesting_user',
  outgoing_friend_requests: 'requested_user',
} as const;

const getOwnUid = () => getCurrentUser()?.uid ?? '';
const fromServer = { source: 'server' } as const;

/** What the server holds now of a friend or a request, whatever this phone shows; nothing once it is gone. */
export async function readFromServer(list: keyof typeof PERSON, uid: string) {
  const records = userCollection<{ hidden?: boolean }>(list, getOwnUid());
  const { docs } = await getDocs(query(records, where(PERSON[list], '==', uid)), fromServer);
  return docs[0]?.data();
}

export async function isBlockedAtServer(uid: string) {
  const { docs } = await getDocs(blockedUsersCollection(getOwnUid()), fromServer);
  return docs.some(({ id }) => id === uid);
}
