/*
 * Answers the calls around friendship: asking, accepting, ending, blocking and hiding, and finding
 * people by address book, username or friends in common. The state lies behind
 * `friendshipsIn(documents)`, where a request has a direction, the one who asks coming first. A
 * request turns into a friendship when the other side accepts it or sends one of their own.
 * Refusals for a blocked caller read like those for somebody who does not exist.
 */
import type { z } from 'zod';
import * as contract from '../../src/friends/contract';
import * as peopleContract from '../../src/people/contract';
import type { Caller } from '../backend';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { addressBooks, describePerson, findByUsername, type UserDocument } from '../people';
import { nameOf, notify } from './notify';

export const friendFunctions: ServerFunctions = {
  sendFriendRequest: answerUser(contract.sendFriendRequest, sendFriendRequest),
  sendFriendRequestV2: answerUser(contract.sendFriendRequest, sendFriendRequest),

  acceptFriendRequest: answerUser(contract.acceptFriendRequest, ({ user_uid }, { uid, documents }) => {
    const friendships = friendshipsIn(documents);
    // A second tap, or the first one's lost answer.
    if (friendships.areFriends(uid, user_uid)) return;
    // The other one must have asked the caller. Without this check anybody could make themselves a
    // friend by accepting a request that was never sent.
    if (!friendships.hasRequested(user_uid, uid)) return refuse(404, 'This request no longer stands.');
    friendships.befriend(uid, user_uid);
  }),

  deleteFriendRequest: answerUser(
    contract.deleteFriendRequest,
    ({ user_uid, direction }, { uid, documents }) => {
      const friendships = friendshipsIn(documents);
      // Outgoing withdraws the caller's own request; otherwise the arguments swap and the caller
      // turns down the other's.
      if (direction === 'outgoing') friendships.endRequest(uid, user_uid);
      else friendships.endRequest(user_uid, uid);
    },
  ),

  /** Their moments stay in both histories, for the case that they become friends again. */
  removeFriend: answerUser(contract.removeFriend, ({ user_uid }, { uid, documents }) =>
    friendshipsIn(documents).endFriendship(uid, user_uid),
  ),

  blockFriend: answerUser(contract.blockFriend, ({ user_uid }, { uid, documents }) => {
    // With their number only if the caller knows it.
    const user = describePerson(documents, user_uid, uid);
    if (!user || user_uid === uid) return refuse(404, 'There is no such person to block.');
    // Gets the whole description and not just the uid.
    friendshipsIn(documents).block(uid, user);
  }),

  unblockUser: answerUser(contract.unblockUser, ({ user_uid }, { uid, documents }) =>
    friendshipsIn(documents).unblock(uid, user_uid),
  ),

  toggleFriendHidden: answerUser(contract.toggleFriendHidden, ({ user_uid }, { uid, documents }) => {
    const friendships = friendshipsIn(documents);
    if (!friendships.areFriends(uid, user_uid)) return refuse(404, 'Only friends can be hidden.');
    // Stores the opposite of what stands, so two calls in a row end where they began.
    friendships.setHidden(uid, user_uid, !friendships.hasHidden(uid, user_uid));
  }),

  /** Which numbers of an address book belong to people here. */
  suggestFriends: answerUser(peopleContract.suggestFriends, ({ contacts }, caller) => {
    const { uid, accounts, documents } = caller;
    const friendships = friendshipsIn(documents);
    // Kept under the caller's uid, by which `deleteUserAccount` removes it again.
    addressBooks(documents).set(uid, { numbers: contacts });
    const data = contacts.flatMap((phone) => {
      const other = accounts.uidOfPhone(phone);
      // Leaves out the caller's own number and accounts marked `temp`, whose owners have not
      // joined yet.
      const isKnown = other && other !== uid && !documents.get<UserDocument>(`users/${other}`)?.temp;
      if (!isKnown || friendships.isBlockedEitherWay(uid, other)) return [];
      // With two friends in common this sends 5, and the phone shows 2. With none it sends 3.
      return [{ phone, count: COUNT_OF_A_STRANGER + countMutualFriends(caller, other) }];
    });
    return { data };
  }),

  getUserByUsername: answerUser(peopleContract.getUserByUsername, ({ username }, { uid, documents }) => {
    const user = findByUsername(documents, username);
    const isHidden =
      !user || user.username_discoverability_disabled || friendshipsIn(documents).hasBlocked(user.uid, uid);
    // Unknown, undiscoverable and blocking people all end in the same 404, so the answer does not
    // tell which it was.
    const data = isHidden ? undefined : describePerson(documents, user.uid, uid);
    return data ? { data } : refuse(404, 'Nobody has this username.');
  }),

  getFriendRecommendations: answerUser(
    contract.getFriendRecommendations,
    ({ dismissed_user_ids }, caller) => {
      const { uid, documents } = caller;
      const friendships = friendshipsIn(documents);
      // Drops everybody with whom something is already settled or pending: friends, requests
      // either way, blocks, and those the phone has dismissed.
      const isOpen = (other: string) =>
        other !== uid &&
        !dismissed_user_ids.includes(other) &&
        !friendships.areFriends(uid, other) &&
        !friendships.hasRequested(uid, other) &&
        !friendships.hasRequested(other, uid) &&
        !friendships.isBlockedEitherWay(uid, other);
      // Holds duplicates and the caller too: if ada's friends ben and chloe both know dan, this is
      // ada, dan, ada, dan.
      const friendsOfFriends = friendships
        .friendsOf(uid)
        .flatMap((friend) => friendships.friendsOf(friend.uid).map((other) => other.uid));
      // The set leaves ada and dan, `isOpen` drops ada, and dan is recommended with a count of 2.
      // Those with the most friends in common come first.
      const recommendations = [...new Set(friendsOfFriends)]
        .filter(isOpen)
        .map((other) => ({ user_uid: other, mutual_friend_count: countMutualFriends(caller, other) }))
        .sort((a, b) => b.mutual_friend_count - a.mutual_friend_count);
      return { data: { recommendations } };
    },
  ),
};

/** The phone takes away this many from a count before it shows how many friends are in common. */
const COUNT_OF_A_STRANGER = 3;

/**
 * Goes through the other's friends and counts those who are also the caller's.
 */
function countMutualFriends({ uid, documents }: Caller, other: string) {
  const friendships = friendshipsIn(documents);
  return friendships.friendsOf(other).filter((friend) => friendships.areFriends(uid, friend.uid)).length;
}

/** By number also to people who are not here yet: they find the request when they join. */
function sendFriendRequest(
  { user_uid, phone, create_ofr_for_temp_users = false }: z.output<typeof contract.sendFriendRequest.payload>,
  caller: Caller,
) {
  const { uid, documents, accounts } = caller;
  const friendships = friendshipsIn(documents);
  // A uid wins over a number. An unknown number gets an account at once, so that the request has
  // somebody to wait for; with neither, the refusal below follows.
  const recipient = user_uid ?? (phone && (accounts.uidOfPhone(phone) ?? accounts.create({ phone })));
  const user = recipient && documents.get<UserDocument>(`users/${recipient}`);
  // Nobody learns that they were blocked.
  if (!user || user.uid === uid || friendships.isBlockedEitherWay(uid, user.uid))
    return refuse(404, 'There is no such person to add.');

  // Only a `temp` recipient gets a status; for others the spread adds nothing.
  const data = { user_uid: user.uid, ...(user.temp && { status: 'temp-user' }) };
  if (friendships.areFriends(uid, user.uid)) return { data };
  // Both have asked, so nobody needs to accept any more.
  if (friendships.hasRequested(user.uid, uid)) {
    friendships.befriend(uid, user.uid);
    return { data };
  }
  // The last argument is true for people who have joined; for a `temp` recipient it follows the
  // payload's flag, which is false by default.
  friendships.request(uid, user.uid, !user.temp || create_ofr_for_temp_users);
  // Whoever asks again wants to remind them.
  notify(caller, user.uid, { type: 'friend-request' }, `${nameOf(caller)} wants to be your friend.`);
  return { data };
}
