/*
 * Checks which subtitle and button label a suggestion gets, and which text key stands for a number
 * of shared friends. The tables feed getSubtitle and getAddLabel one rule per row, starting from a
 * plain contact, a plain user and a factory for celebrities. For subtitles just the kind is
 * compared, so the text and the count inside go unchecked here.
 */
import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';
import { getAddLabel, getFriendsInCommonKey, getSubtitle } from './describeSuggestion';

const contact: PhoneContact = { name: 'Ann', number: '+12025550101', showNumber: true };
const user = { uid: 'ben', username: 'ben' } as User;
/**
 * `more` is spread last, so a row can replace a default or blank out celebrity_data with
 * undefined. With max_friends at 10, a count of 9 leaves one place and 10 leaves none.
 */
const celebrity = (friend_count: number, more: Partial<User> = {}) =>
  ({ ...user, celebrity: true, celebrity_data: { friend_count, max_friends: 10 }, ...more }) as User;

test.each([
  ['friends in common', { ...contact, commonFriendsCount: 3 }, {}, 'friendsInCommon'],
  [
    'a hidden count',
    { ...contact, commonFriendsCount: 3, brivetUser: true },
    { hideMutualCount: true },
    'alreadyHere',
  ],
  ['a number among several', { ...contact, commonFriendsCount: 0 }, {}, 'number'],
  ['the only number, which nobody has here', { ...contact, showNumber: false }, {}, undefined],
  ['a username', user, {}, 'username'],
  ['a friend of friends', user, { mutualFriendCount: 1 }, 'friendsInCommon'],
])('somebody with %s', (_case, suggestion, known, kind) => {
  expect(getSubtitle(suggestion, known)?.kind).toBe(kind);
});

test.each([
  [contact, false, 'add'],
  [user, true, 'added'],
  [celebrity(9), false, 'add'],
  [celebrity(10), false, 'notify'],
  [celebrity(9, { friendship_status: 'follower-waitlist' }), false, 'notified'],
  [celebrity(9, { celebrity_data: undefined }), false, 'notify'],
])('the button %#', (suggestion, isAdded, label) => {
  expect(getAddLabel(suggestion, isAdded)).toBe(label);
});

test('few friends in common are counted exactly, many are not', () => {
  expect([12, 7, 2, 1, 0].map(getFriendsInCommonKey)).toEqual([
    'ten_plus_friends_in_common',
    'five_plus_friends_in_common',
    'two_plus_friends_in_common',
    'one_plus_friends_in_common',
    undefined,
  ]);
});
