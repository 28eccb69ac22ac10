/*
 * Plays the weekly photo posts through a test backend, calling functions by name as Ada, Ben and
 * Dan and reading back the posts and pushes. The first test covers sharing a week again, the
 * second the comments, likes and reactions on a post. Each test starts from a reset backend, in
 * which Ben is Ada's friend and Dan is not.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';

const backend = startTestBackend();
beforeEach(() => backend().reset());

// biome-ignore lint/suspicious/noExplicitAny: each function answers something else.
const call = (uid: string, name: string, payload: object) => callAs<any>(backend(), uid, name, payload);

const WEEK = { year: 2030, week_of_year: 7 };
const share = (uid: string, ...names: string[]) =>
  call(uid, 'postQuorvale', {
    ...WEEK,
    tagged_users: [],
    items: names.map((name) => {
      const url = `${backend().url}/${name}`;
      return { main_url: url, thumbnail_url: url, creation_date: 1, width: 3, height: 4 };
    }),
  });
const see = async (uid: string) => (await call(uid, 'getQuorvalePosts', WEEK)).data.posts;

test('a week is there once, for friends alone', async () => {
  await share('ada', 'one', 'two');
  const [first] = await see('ben');
  expect(first.items.map((item: { main_url: string }) => item.main_url)).toEqual([
    `${backend().url}/one`,
    `${backend().url}/two`,
  ]);
  expect(await see('dan')).toEqual([]);

  // The answer was lost, and then the photos were picked anew.
  await share('ada', 'one', 'two');
  // The same photos again leave the post as it was, uid included: Ada now sees exactly what Ben
  // saw after the first share.
  expect(await see('ada')).toEqual([first]);
  await share('ada', 'three', 'two');
  // Another pick for the same week takes the place of the old one: still one post, but a changed
  // one.
  expect(await see('ben')).toHaveLength(1);
  expect(await see('ben')).not.toEqual([first]);
  const pushes = backend().outbox.list('ben');
  // Three shares, one push: only the first made a new post.
  expect(pushes).toMatchObject([{ kind: 'push', data: { type: 'quorvale-post' } }]);
});

test('only who sees a post can answer it, and a repeated pick is one reaction', async () => {
  await share('ada', 'one');
  const [{ uid: post_uid, items }] = await see('ada');
  const post = { post_uid, post_user_uid: 'ada' };
  const post_item_uid = items[0].uid;
  const comment = { ...post, post_item_uid, body: 'Lovely' };
  const reaction = { ...post, post_item_uid, reaction: '🔥', rotation: 0.2, scale: 1, x: 0, y: 1 };

  expect(await call('dan', 'postQuorvaleComment', comment)).toMatchObject({ status: 404 });
  const { data } = await call('ben', 'postQuorvaleComment', comment);
  // Three calls make two reactions: the second 0.2 repeats the first, while 0.1 counts as a new
  // one.
  for (const rotation of [0.2, 0.2, 0.1])
    await call('ben', 'postQuorvaleReaction', { ...reaction, rotation });
  const like = { ...post, post_comment_id: data.comment.uid, like: true };
  for (const _ of 'twice') await call('ada', 'likeQuorvaleComment', like);
  expect(await see('ada')).toMatchObject([
    {
      items: [{ reactions: [{ rotation: 0.2 }, { rotation: 0.1 }] }],
      comments: [{ user: 'ben', likes: ['ada'] }],
    },
  ]);

  // Ben no longer sees what a like is about.
  await call('ben', 'toggleFriendHidden', { user_uid: 'ada' });
  // The like is taken back first, because one that is already set rings nobody anyway and would
  // prove nothing here.
  await call('ada', 'likeQuorvaleComment', { ...like, like: false });
  await call('ada', 'likeQuorvaleComment', like);
  const likes = backend()
    .outbox.list('ben')
    .filter(({ text }) => text.includes('likes'));
  expect(likes).toHaveLength(1);

  await call('ada', 'deleteQuorvaleComment', like);
  expect(await call('ben', 'deleteQuorvalePost', { post_uid })).toMatchObject({ status: 403 });
  await call('ben', 'deleteUserAccount', {});
  // Ben's reactions go with his account. His comment was gone before, deleted by Ada, who may do
  // that as the author of the post.
  expect(await see('ada')).toMatchObject([{ items: [{ reactions: [] }], comments: [] }]);
});
