/*
 * Checks which badge wins in `getQuorvaleBadge`: each row lays a few changed fields over a quiet
 * week and gives the badge expected.
 */
import { getQuorvaleBadge } from './getQuorvaleBadge';

/**
 * The add-post window is open here, yet the badge is null because the user already has a post.
 */
const quietWeek = {
  isLoading: false,
  isSeenReady: true,
  hasUnseenFriendPosts: false,
  hasOwnPost: true,
  unseenCount: 0,
  isAddPostWindowActive: true,
};
/**
 * Enough for the plus, since `quietWeek` already has the window open.
 */
const invited = { hasOwnPost: false };

test.each([
  ['nothing', {}, null],
  ['the invitation', invited, { kind: 'plus' }],
  ['no invitation outside its window', { ...invited, isAddPostWindowActive: false }, null],
  ['others’ comments', { unseenCount: 5 }, { kind: 'count', count: 5 }],
  [
    'friends’ posts before all else',
    { ...invited, unseenCount: 5, hasUnseenFriendPosts: true },
    { kind: 'new' },
  ],
  ['nothing while loading', { hasUnseenFriendPosts: true, isLoading: true }, null],
  ['nothing before it is known what was seen', { hasUnseenFriendPosts: true, isSeenReady: false }, null],
])('the badge tells of %s', (_, week, badge) => {
  expect(getQuorvaleBadge({ ...quietWeek, ...week })).toEqual(badge);
});
