import { delay } from '../../core/async';
import { listen } from '../../core/listen';
import { logger } from '../../core/logger';
import { userCollection } from '../../core/paths';
import { fetchUserByUid } from '../../people/fetchUser';
import type { User } from '../../people/users';
import { createSerialQueue } from './createSerialQueue';

const RETRY_AFTER_MS = 5000;

interface Requests {
  uid: string;
  direction: 'incoming' | 'outgoing';
  /** Of people who newly asked or were asked; comes before their profiles are there. */
  onAdded?: (uids: readonly string[]) => void;
  /** Changes the list as it is then, so that what somebody did on the phone meanwhile stays. */
  update: (change: (users: User[]) => User[]) => void;
  /** After an update that has all of the server's own list. This phone's copy may lack some. */
  onLoaded: () => void;
}

const TAGS = { incoming: 'IncomingFriendRequestsSnapshot', outgoing: 'OutgoingFriendRequestsSnapshot' };

/** Keeps a list of people in step with the requests that stand, in the order in which they arrived. */
export function followFriendRequests({ uid, direction, onAdded, update, onLoaded }: Requests): () => void {
  const enqueue = createSerialQueue((error) => logger.error(error, TAGS[direction]));
  const standing = new Set<string>();
  let isStopped = false;

  async function load(added: readonly string[], removed: readonly string[], isFromServer: boolean) {
    if (isStopped) return;
    const outcomes = await Promise.allSettled(added.map(fetchUserByUid));
    if (isStopped) return;
    const users = outcomes
      .map((outcome) => (outcome.status === 'fulfilled' ? outcome.value.data() : undefined))
      .filter((user) => user !== undefined)
      .filter((user) => standing.has(user.uid));
    const changed = new Set([...removed, ...users.map((user) => user.uid)]);
    update((list) => [...list.filter((user) => !changed.has(user.uid)), ...users]);

    // A start without network: each request is reported once, so its person has to be asked for again.
    const failed = added.filter((_, index) => outcomes[index]?.status === 'rejected');
    if (failed.length === 0) {
      if (isFromServer) onLoaded();
      return;
    }
    logger.warn(`Failed to load ${failed.length} people of ${direction} friend requests`);
    delay(RETRY_AFTER_MS).then(() =>
      enqueue(() =>
        load(
          failed.filter((user) => standing.has(user)),
          [],
          isFromServer,
        ),
      ),
    );
  }

  const unsubscribe = listen(
    userCollection<{ requesting_user?: string; requested_user?: string }>(
      `${direction}_friend_requests`,
      uid,
    ),
    {},
    ({ docs, metadata }) => {
      const people = new Set(
        docs
          .map((doc) => doc.data()[direction === 'incoming' ? 'requesting_user' : 'requested_user'])
          .filter((user) => user !== undefined),
      );
      // Against those that stood before, as listening anew tells of no removal in between.
      const added = [...people].filter((user) => !standing.has(user));
      const removed = [...standing].filter((user) => !people.has(user));
      for (const user of removed) standing.delete(user);
      for (const user of added) standing.add(user);
      onAdded?.(added);
      enqueue(() => load(added, removed, !metadata.fromCache));
    },
    (error) => logger.error(error, TAGS[direction]),
  );
  return () => {
    isStopped = true;
    unsubscribe();
  };
}
