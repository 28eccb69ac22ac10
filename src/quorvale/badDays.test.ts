/*
 * Runs the app's own sending code against a test backend whose functions can be made to fail, to
 * lose their answer or to finish late. The tests cover comments, reactions and a shared week, and
 * judge by what the backend holds afterwards and not only by what the calls return. Each starts
 * from a reset backend with ada signed in, and an outage lasts until the function returned by its
 * start is called.
 */
import { DateTime } from 'luxon';
import { quorvaleIn } from '../../backend/quorvale';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { SERVER_NEEDS } from '../core/serverNeeds';
import { signInWithEmailAndPassword } from '../native/auth';
import { deleteFile } from '../native/files';
import { getPhotos } from '../native/photoLibrary';
import { postQuorvaleComment } from './comments/postQuorvaleComment';
import { QuorvalePostsResponseSchema } from './contract';
import { postQuorvale } from './posting/postQuorvale';
import {
  postQuorvaleReaction,
  resumeQuorvaleReactions,
  unsentReactions,
} from './reactions/postQuorvaleReaction';
import { getPickingWeek } from './store/pickingWeek';

const backend = startTestBackend();
const week = getPickingWeek(DateTime.now());
/**
 * Goes through what ada may see, then keeps one author, so an empty list for ada means that her
 * week wasn't shared.
 */
const listPosts = (user: string) =>
  quorvaleIn(backend())
    .listVisible('ada', { year: week.isoYear, week_of_year: week.isoWeek })
    .filter((post) => post.user === user);

beforeEach(async () => {
  await backend().reset();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});

test('a comment is saved once when its answer gets lost, and the same words again are another one', async () => {
  const loadComments = async () =>
    QuorvalePostsResponseSchema.parse({ posts: listPosts('ben') }).posts[0]?.comments ?? [];
  const [post] = listPosts('ben');
  // Taken before anything is sent, so it tells older comments from those of this test.
  const known = new Set(post?.comments.map(({ uid }) => uid));
  const comment = {
    body: 'Lovely',
    post_uid: post?.uid ?? '',
    post_user_uid: 'ben',
    post_item_uid: post?.items[0]?.uid ?? '',
  };
  const send = () => postQuorvaleComment('ada', comment, { getKnownUids: () => known, loadComments });

  // The first comment reaches the backend but its answer doesn't come back; send must still find
  // it and return it.
  const mend = backend().outages.start('postQuorvaleComment', { losesAnswer: true });
  const first = await send();
  expect(first?.body).toBe('Lovely');
  mend();
  const second = await send();
  expect(second?.uid).not.toBe(first?.uid);
  const stayBusy = backend().outages.start('postQuorvaleComment', { finishesLateMs: SERVER_NEEDS / 2 });
  await send();
  stayBusy();
  // Three calls, three comments: a retry that saved twice would make it more.
  expect(listPosts('ben')[0]?.comments).toHaveLength(known.size + 3);

  // Saved by an app that was closed before it heard so.
  const other = { ...comment, body: 'And the light!' };
  const saved = await callAs(backend(), 'ada', 'postQuorvaleComment', other);
  // The backend already has this comment, and mayBeThere makes the sender look for it first. The
  // same uid on both sides shows that no second one was saved.
  const again = await postQuorvaleComment('ada', other, {
    getKnownUids: () => known,
    loadComments,
    mayBeThere: true,
  });
  expect(saved).toMatchObject({ data: { comment: { uid: again?.uid } } });
});

test('a reaction waits until the server has it, whoever is signed in meanwhile, or refuses it', async () => {
  const [post] = listPosts('ben');
  const item = { post_uid: post?.uid ?? '', post_user_uid: 'ben', post_item_uid: post?.items[0]?.uid ?? '' };
  const reaction = { ...item, reaction: '🌊', rotation: 0.1, scale: 1, x: 0, y: 1 } as const;
  const countWaves = () =>
    listPosts('ben')[0]?.items[0]?.reactions.filter((other) => other.reaction === '🌊').length;

  const mend = backend().outages.start('postQuorvaleReaction', { fails: true });
  // Not awaited, so that the user can change while the reaction is still trying to get through.
  const sending = postQuorvaleReaction('ada', reaction);
  await signInWithEmailAndPassword('chloe@example.com', READY_PASSWORD);
  mend();
  expect(await sending).toBe(false);
  // Nothing was saved, under chloe's name either.
  expect(countWaves()).toBe(0);

  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const more = postQuorvaleReaction('ada', { ...reaction, rotation: 0.2 });
  // Two are resumed: the one left over from before and the one just begun. Their rotations differ,
  // so they are separate reactions.
  expect(await resumeQuorvaleReactions('ada', new AbortController().signal)).toBe(2);
  await more;
  expect(countWaves()).toBe(2);

  // A refusal is final: the call rejects and the reaction leaves the store, or it would be sent
  // again at every start.
  await expect(postQuorvaleReaction('ada', { ...reaction, post_uid: 'gone' })).rejects.toThrow('gone');
  expect(unsentReactions.read('ada')).toEqual([]);
});

test('a week of which one photo failed is not shared, and a second try sends only the rest', async () => {
  const { photos } = await getPhotos({ first: 2 });
  // Shared by both tries, and the reason why the second one knows what is already uploaded.
  const uploaded = new Map();
  const report = { presentation_source: null, quorvale_key: '', retry: false };
  const share = () => postQuorvale({ photos, uid: 'ada', week, uploaded, report });

  const log = jest.spyOn(console, 'error').mockImplementation();
  // Without its file the second photo can't be rendered, while the first is uploaded as usual.
  await deleteFile(photos[1]?.uri ?? '');
  await expect(share()).rejects.toMatchObject({ step: 'rendering_image' });
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
  expect(listPosts('ada')).toEqual([]);
  const sent = [...uploaded.values()];
  expect(sent).toHaveLength(1);

  await getPhotos({ first: 2 });
  backend().outages.start('postQuorvale', { losesAnswer: true });
  await share();
  // One post although the answer got lost, and its first item still has the address from the first
  // try, so that photo wasn't uploaded again.
  expect(listPosts('ada')).toMatchObject([{ items: [{ main_url: sent[0].main_url }, {}] }]);
});
