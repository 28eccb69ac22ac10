/*
 * Stores friendships, requests and blocks as documents below each user, where mostly the mere
 * existence of a document is the answer. A friendship is a pair of documents, one on each side,
 * and the functions here write or delete both. Each is a store write of its own, so listeners hear
 * of them one by one. Deleting a document that isn't there does nothing, so the functions that end
 * something can be called in any state.
 */
import type { DocumentStore } from './documents/store';
import type { UserDocument } from './people';

/**
 * `hidden` is absent until `setHidden` first writes it, and absent counts as not hidden.
 */
interface FriendDocument {
  user: string;
  hidden?: boolean;
}

/**
 * These names are part of the stored paths, so renaming one would lose sight of the documents
 * already written.
 */
type Relation = 'friends' | 'incoming_friend_requests' | 'outgoing_friend_requests' | 'blocked_users';

/** How people stand to each other. Each keeps their own side, which only they can read. */
export function friendshipsIn(documents: DocumentStore) {
  const pathOf = (owner: string, relation: Relation, other: string) => `users/${owner}/${relation}/${other}`;
  const has = (owner: string, relation: Relation, other: string) =>
    documents.get(pathOf(owner, relation, other)) !== undefined;
  const areFriends = (one: string, other: string) => has(one, 'friends', other);
  const hasHidden = (owner: string, friend: string) =>
    documents.get<FriendDocument>(pathOf(owner, 'friends', friend))?.hidden === true;
  const hasBlocked = (owner: string, other: string) => has(owner, 'blocked_users', other);

  // Ends the request in this one direction only. Two people may have asked each other, so callers
  // who want both gone call it twice, with the roles swapped.
  function endRequest(sender: string, recipient: string) {
    documents.delete(pathOf(sender, 'outgoing_friend_requests', recipient));
    documents.delete(pathOf(recipient, 'incoming_friend_requests', sender));
  }

  function endFriendship(one: string, other: string) {
    documents.delete(pathOf(one, 'friends', other));
    documents.delete(pathOf(other, 'friends', one));
  }

  return {
    friendsOf: (uid: string) =>
      documents.list<FriendDocument>(`users/${uid}/friends`).map(({ id, data }) => ({
        uid: id,
        hidden: data.hidden === true,
      })),
    areFriends,
    hasHidden,
    /** Whether a phone shows its owner what the other one posts, and does with their photos. */
    isFollowed: (owner: string, other: string) => areFriends(owner, other) && !hasHidden(owner, other),
    hasBlocked,
    isBlockedEitherWay: (one: string, other: string) => hasBlocked(one, other) || hasBlocked(other, one),
    // Looks on the recipient's side, because the sender's side has no document when `request` was
    // told not to show it.
    hasRequested: (sender: string, recipient: string) => has(recipient, 'incoming_friend_requests', sender),

    /** `isShownToSender` is false for somebody who has yet to join. */
    request(sender: string, recipient: string, isShownToSender: boolean) {
      documents.set(pathOf(recipient, 'incoming_friend_requests', sender), { requesting_user: sender });
      if (!isShownToSender) return;
      documents.set(pathOf(sender, 'outgoing_friend_requests', recipient), { requested_user: recipient });
    },
    endRequest,

    // `set` replaces the whole document, so befriending somebody who is already a friend also
    // clears `hidden` on both sides.
    befriend(one: string, other: string) {
      endRequest(one, other);
      endRequest(other, one);
      documents.set(pathOf(one, 'friends', other), { user: other });
      documents.set(pathOf(other, 'friends', one), { user: one });
    },
    endFriendship,

    // `update` throws when there is no document, so only an existing friend can be hidden or
    // shown.
    setHidden: (owner: string, friend: string, hidden: boolean) =>
      documents.update(pathOf(owner, 'friends', friend), { hidden }),

    block(
      owner: string,
      { uid, first_name, last_name, phone }: Pick<UserDocument, 'uid' | 'first_name' | 'last_name' | 'phone'>,
    ) {
      // First of all, or the owner's phone would suggest them as somebody to add.
      documents.set(pathOf(owner, 'blocked_users', uid), { first_name, last_name, phone });
      endFriendship(owner, uid);
      endRequest(owner, uid);
      endRequest(uid, owner);
    },
    // Lifts the block alone: the friendship and the requests that `block` ended stay ended.
    unblock: (owner: string, other: string) => documents.delete(pathOf(owner, 'blocked_users', other)),
  };
}
