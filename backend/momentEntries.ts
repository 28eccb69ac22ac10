import type { DocumentStore } from './documents/store';
import type { Timestamp } from './documents/timestamp';
import { friendshipsIn } from './friendships';
import { groupMembersIn } from './groups';

/** A moment as its sender and each recipient find it in their history. */
export interface MomentEntry {
  canonical_uid: string;
  user: string;
  date: Timestamp;
  thumbnail_url: string;
  video_url?: string;
  caption?: string;
  overlays?: object[];
  md5: string;
  group_id?: string;
}

export const HISTORIES = 'brivet';

export const entriesPath = (uid: string) => `history/${uid}/entries`;

/** Everybody's history. Whoever was blocked or is no friend any more keeps the entries, in case that changes again. */
export function momentEntriesIn(documents: DocumentStore) {
  const { areFriends, hasHidden, hasBlocked, isBlockedEitherWay } = friendshipsIn(documents);
  const { isMember, hasGroup } = groupMembersIn(documents);

  const getEntry = (uid: string, momentUid: string) =>
    documents.get<MomentEntry>(`${entriesPath(uid)}/${momentUid}`, HISTORIES);

  const isShown = (uid: string, { user, group_id }: MomentEntry) =>
    user === uid ||
    ((areFriends(uid, user) || (group_id !== undefined && hasGroup(group_id, uid))) &&
      !hasHidden(uid, user) &&
      !hasBlocked(uid, user));

  return {
    getEntry,

    /** The moment, if somebody may answer it and see the answers: as its sender, as a friend or in its group. */
    getVisibleEntry(uid: string, momentUid: string) {
      const entry = getEntry(uid, momentUid);
      if (!entry || entry.user === uid) return entry;
      const { user, group_id } = entry;
      const isShared =
        areFriends(uid, user) ||
        (group_id !== undefined && isMember(group_id, uid) && isMember(group_id, user));
      return isShared && !isBlockedEitherWay(uid, user) ? entry : undefined;
    },

    /** The moments that somebody's history shows, by the rules of the phone. */
    listShown: (uid: string) =>
      documents
        .list<MomentEntry>(entriesPath(uid), HISTORIES)
        .map(({ data }) => data)
        .filter((entry) => isShown(uid, entry)),
  };
}
