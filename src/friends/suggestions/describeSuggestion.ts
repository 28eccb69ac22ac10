/*
 * Decides what is said about somebody to add: a subtitle, the label of the button, and the text
 * key for a number of shared friends. The functions are pure and return kinds or keys, so whoever
 * shows them does the translating.
 */
import type { TextKey } from '../../i18n/textTypes';
import { type FriendSuggestion, isUser } from './friendSuggestion';

/**
 * Has to run from the largest bound down, because the first one reached wins: 7 misses 10 and
 * stops at 5. A count of 0 reaches none and gives undefined.
 */
const THRESHOLDS = [
  [10, 'ten_plus_friends_in_common'],
  [5, 'five_plus_friends_in_common'],
  [2, 'two_plus_friends_in_common'],
  [1, 'one_plus_friends_in_common'],
] as const satisfies [number, TextKey][];

export const getFriendsInCommonKey = (count: number) => THRESHOLDS.find(([least]) => count >= least)?.[1];

export type Subtitle =
  | { kind: 'username'; text: string }
  | { kind: 'friendsInCommon'; count: number }
  | { kind: 'alreadyHere' }
  | { kind: 'number'; text: string };

interface Known {
  mutualFriendCount?: number;
  hideMutualCount?: boolean;
}

/** The one thing that tells most about somebody to add; undefined when there is nothing to say. */
export function getSubtitle(
  contact: FriendSuggestion,
  { mutualFriendCount, hideMutualCount }: Known,
): Subtitle | undefined {
  const isSomebodyHere = isUser(contact) || contact.brivetUser === true;
  const ownCount = isUser(contact) ? 0 : contact.commonFriendsCount;
  // A known count beats the contact's own even when it is 0, as ?? passes over missing values
  // only. Hiding turns the count into 0, which leads on to the next kinds.
  const count = hideMutualCount ? 0 : (mutualFriendCount ?? ownCount);
  if (count !== undefined && count > 0) return { kind: 'friendsInCommon', count };
  if (isUser(contact) && contact.username) return { kind: 'username', text: contact.username };
  if (isSomebodyHere) return { kind: 'alreadyHere' };
  return !isUser(contact) && contact.showNumber ? { kind: 'number', text: contact.number } : undefined;
}

/** What the button of somebody to add says. Celebrities have room for some, and tell the others when there is more. */
export function getAddLabel(contact: FriendSuggestion, isAdded: boolean, hasRoomWhenEmpty = true) {
  if (!isUser(contact) || !contact.celebrity) return isAdded ? 'added' : 'add';
  if (contact.friendship_status === 'follower-waitlist') return 'notified';
  const { friend_count, max_friends } = contact.celebrity_data ?? {};
  const isCounted = friend_count !== undefined && max_friends !== undefined;
  // Unless both numbers are known there is no room. With 0 of 10 friends the label is 'add', but
  // 'notify' if hasRoomWhenEmpty is false.
  const hasRoom = isCounted && friend_count < max_friends && (hasRoomWhenEmpty || friend_count > 0);
  return hasRoom ? 'add' : 'notify';
}
