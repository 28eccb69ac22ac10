/*
 * Plays sequences of actions through the reducer, from a state in which nothing is known to be
 * seen, and checks what comes out: the shared week, the unseen count, and lists that merge unsent
 * items with loaded ones. The small builders below make posts, comments and reactions that differ
 * only in what a test is about. The signed-in user is 'ada', whose post thus becomes
 * `profilePost`.
 */
import { DateTime } from 'luxon';
import type { QuorvaleComment, QuorvalePost, QuorvaleReaction } from '../contract';
import { getPickingWeek, getQuorvaleKey } from './pickingWeek';
import { countUnseen, getInitialQuorvaleState, getTempItemKey } from './quorvaleState';
import { type QuorvaleAction, quorvaleStateReducer } from './quorvaleStateReducer';

const PARIS = { zone: 'Europe/Paris' };

// The week changes as Sunday begins, not on Monday. In the last case the latest Sunday is 3
// January 2027, which still belongs to ISO week 53 of 2026, so the year in the key is the week's
// and not the day's.
test.each([
  ['2025-01-02T12:00', '2024_52', '2024-12-23', '2024-12-29'],
  ['2025-01-04T23:59', '2024_52', '2024-12-23', '2024-12-29'],
  ['2025-01-05T00:00', '2025_01', '2024-12-30', '2025-01-05'],
  ['2027-01-06T12:00', '2026_53', '2026-12-28', '2027-01-03'],
])('at %s the week %s is shared, from %s to %s', (now, key, monday, sunday) => {
  const week = getPickingWeek(DateTime.fromISO(now, PARIS));
  expect(getQuorvaleKey(week)).toBe(key);
  expect(week.pickingStart).toBe(DateTime.fromISO(monday, PARIS).toMillis());
  expect(week.pickingEnd).toBe(DateTime.fromISO(sunday, PARIS).endOf('day').toMillis());
});

const week = getPickingWeek(DateTime.fromISO('2025-01-05T12:00', PARIS));
const unknown = { lastSeenComment: null, lastSeenReactions: {}, seenPosts: null };

const comment = (uid: string, user: string, createdAt: number): QuorvaleComment => ({
  uid,
  user,
  createdAt,
  body: 'Lovely',
  postItemUid: 'photo',
  likes: [],
});
/**
 * The rotation is part of a reaction's key. Taking it from the time by default keeps two reactions
 * of one user apart.
 */
const reaction = (uid: string, user: string, createdAt: number, rotation = createdAt): QuorvaleReaction => ({
  uid,
  user,
  createdAt,
  rotation,
  reaction: '🔥',
  postItemUid: 'photo',
});
/**
 * Each post has the same photo uid, so a test should load only one post whose reactions it looks
 * at.
 */
const post = (
  user: string,
  { comments = [], reactions = [] }: { comments?: QuorvaleComment[]; reactions?: QuorvaleReaction[] } = {},
): QuorvalePost => ({
  uid: `post of ${user}`,
  user,
  createdAt: 100,
  comments,
  items: [{ uid: 'photo', mainUrl: '', thumbnailUrl: '', creationDate: 0, reactions }],
});

const load = (...posts: QuorvalePost[]): QuorvaleAction => ({ type: 'setAllPosts', userUid: 'ada', posts });
const play = (...actions: QuorvaleAction[]) =>
  actions.reduce(quorvaleStateReducer, getInitialQuorvaleState(week, unknown));

test('what is there at first counts as seen, what others add to it does not', () => {
  const first = load(
    post('ada', { comments: [comment('1', 'ben', 200)], reactions: [reaction('1', 'ben', 150)] }),
  );
  // The first load sets the marks to the newest answers: 200 for comments, 150 for the photo's
  // reactions.
  expect(countUnseen(play(first))).toBe(0);
  const more = load(
    post('ada', {
      comments: [comment('1', 'ben', 200), comment('2', 'ada', 300), comment('3', 'ben', 310)],
      reactions: [reaction('1', 'ben', 150), reaction('2', 'ben', 180)],
    }),
  );
  // The comment at 310 and the reaction at 180 are news. The comment at 300 is the user's own and
  // doesn't count.
  expect(countUnseen(play(first, more))).toBe(2);
  // Each update clears one of the two: here the photo's mark rises to 180 and the comment is left,
  // below it is the other way round.
  expect(countUnseen(play(first, more, { type: 'updateLastSeenReaction', postItemUid: 'photo' }))).toBe(1);
  expect(countUnseen(play(first, more, { type: 'updateLastSeenComment' }))).toBe(1);
});

test('a flight over midnight turns the week back and forth; within it the clock changes nothing', () => {
  const state = play(load(post('ben')));
  const turnTo = (iso: string) => (before: typeof state) =>
    quorvaleStateReducer(before, { type: 'setLocalDateTime', localDateTime: DateTime.fromISO(iso, PARIS) });
  // `toBe` asks for the very same object, so nothing that depends on the state would render again.
  expect(turnTo('2025-01-07T12:00')(state)).toBe(state);

  // The first load had already filled `seenPosts`, so the change of week empties it instead of
  // leaving null.
  const before = turnTo('2025-01-04T23:00')(state);
  expect(before).toMatchObject({ isLoading: true, posts: {}, seenPosts: {}, week: { isoWeek: 52 } });
  // An empty `seenPosts` is not filled by a load, so the post is new again although it was seen
  // before the flight.
  const back = quorvaleStateReducer(turnTo('2025-01-05T01:00')(before), load(post('ben')));
  expect(back).toMatchObject({ isLoading: false, seenPosts: {}, week: { isoWeek: 1 } });
});

/**
 * An unsent comment is dated 500 by the phone and its saved copy 490 by the server, with the same
 * user, text and photo. That is how they are recognised as one.
 */
const unsent = (id: string) => comment(getTempItemKey(id), 'ada', 500);
const listComments = (...actions: QuorvaleAction[]) =>
  play(load(post('ben')), ...actions).comments['post of ben']?.map(({ uid }) => uid);
const add = (id: string): QuorvaleAction => ({
  type: 'addComment',
  postUid: 'post of ben',
  comment: unsent(id),
});
const confirm = (id: string, uid: string): QuorvaleAction => ({
  type: 'replaceComment',
  postUid: 'post of ben',
  commentUid: getTempItemKey(id),
  comment: comment(uid, 'ada', 490),
});

test('a comment stands there once, whether its answer or the next load comes first', () => {
  const others = comment('others', 'ben', 480);
  const loaded = load(post('ben', { comments: [others, comment('saved', 'ada', 490)] }));
  // The load knows nothing of the unsent comment, which therefore stays, and at 500 comes before
  // the one at 480.
  expect(listComments(add('a'), load(post('ben', { comments: [others] })))).toEqual([
    getTempItemKey('a'),
    'others',
  ]);
  // In the first order the load already drops the unsent comment in favour of 'saved', and the
  // answer must not add it again. In the second, the load finds it replaced.
  for (const order of [
    [loaded, confirm('a', 'saved')],
    [confirm('a', 'saved'), loaded],
  ]) {
    expect(listComments(add('a'), ...order)).toEqual(['saved', 'others']);
  }
  // The same words twice, of which the server has got one so far.
  expect(listComments(add('a'), add('b'), loaded)).toEqual([getTempItemKey('b'), 'saved', 'others']);
  // Deleted while somebody wrote.
  expect(play(load(post('ben')), load(), add('a')).comments).toEqual({});
});

test('a reaction stays while it is sent, and stands there once afterwards', () => {
  const list = (...actions: QuorvaleAction[]) =>
    play(load(post('ben')), ...actions).reactions.photo?.map(({ uid }) => uid);
  // Its rotation of 0.1 is what `saved` below shares with it, though uid and time differ.
  const own = reaction(getTempItemKey('a'), 'ada', 300, 0.1);
  const react: QuorvaleAction = { type: 'addPostItemReaction', reaction: own };
  const others = reaction('others', 'ben', 200);
  expect(list(react, load(post('ben', { reactions: [others] })))).toEqual(['others', own.uid]);
  const saved = reaction('saved', 'ada', 310, 0.1);
  expect(list(react, load(post('ben', { reactions: [others, saved] })))).toEqual(['others', 'saved']);
  expect(list(react, { type: 'deletePostItemReaction', reaction: own })).toEqual([]);
});
