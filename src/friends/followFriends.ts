/*
 * Turns snapshots of the user's friend records into the FriendsChange that applyFriendsChange
 * takes in. The function it returns is whatever `listen` gives back.
 */
import { listen } from '../core/listen';
import { logger } from '../core/logger';
import { userCollection } from '../core/paths';
import type { FriendsChange } from './friendsState';

interface FriendDoc {
  user?: string;
  hidden?: unknown;
}

/** Reports the user's friends now and whenever they change. */
export function followFriends(uid: string, report: (change: FriendsChange) => void): () => void {
  return listen(
    userCollection<FriendDoc>('friends', uid),
    {},
    (snapshot) => {
      const added: string[] = [];
      const removed: string[] = [];
      const hidden = new Map<string, boolean>();
      for (const { type, doc } of snapshot.docChanges()) {
        const friend = doc.data();
        if (!friend.user) continue;
        if (type === 'added') added.push(friend.user);
        // An added record whose `hidden` is a boolean lands in both `added` and `hidden`; a
        // removed one never reaches `hidden`.
        if (type === 'removed') removed.push(friend.user);
        else if (typeof friend.hidden === 'boolean') hidden.set(friend.user, friend.hidden);
      }
      // Undefined means "not known". An empty set from a cached snapshot would instead make
      // applyFriendsChange drop friends.
      const all = snapshot.metadata.fromCache
        ? undefined
        : new Set(snapshot.docs.map((doc) => doc.data().user).filter((user) => user !== undefined));
      report({ added, removed, hidden, all });
    },
    (error) => logger.error(error, 'FriendsSnapshot'),
  );
}
