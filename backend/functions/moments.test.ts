/*
 * Tests the moment functions through calls made as different people, and checks the answers as
 * well as the documents and pushes left in the backend. Each test starts from a reset backend
 * where ada and ben are friends already, while cleo and dan are new and get connected by befriend
 * where needed. The helper post sends a photo under a given md5, and historyOf reads what has
 * arrived with somebody.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import type { Timestamp } from '../documents/timestamp';
import type { MomentEntry } from '../momentEntries';
import { addSampleMoments } from '../samples/sampleMoments';

const backend = startTestBackend();

beforeEach(async () => {
  // The reset has to be over before the accounts are made, or it could take them away again.
  await backend().reset();
  for (const uid of ['cleo', 'dan']) {
    backend().accounts.create({ uid });
    backend().documents.update(`users/${uid}`, { first_name: uid, temp: false });
  }
});

// biome-ignore lint/suspicious/noExplicitAny: each function answers something else.
const call = (uid: string, name: string, payload: object) => callAs<any>(backend(), uid, name, payload);

/**
 * The order matters: there must be a request before the other one can accept it.
 */
async function befriend(one: string, other: string) {
  await call(one, 'sendFriendRequest', { user_uid: other });
  await call(other, 'acceptFriendRequest', { user_uid: one });
}

/**
 * Entries of the starting data would upset the counts, so they are left out by their md5. A test's
 * own photo must not begin with that prefix.
 */
const historyOf = (uid: string) =>
  backend()
    .documents.list<MomentEntry>(`history/${uid}/entries`, 'brivet')
    .map(({ data }) => data)
    .filter(({ md5 }) => !md5.startsWith('sample'));

/**
 * An empty list of recipients stands for all friends who aren't hidden. The spread comes last, so
 * a test can name its own.
 */
const post = (uid: string, md5: string, rest: object = {}) =>
  call(uid, 'postMomentV2', { thumbnail_url: 'http://localhost/p', md5, recipients: [], ...rest });

test('a photo reaches whom it is for, once, with a date of its own', async () => {
  await befriend('ada', 'cleo');
  await call('ada', 'toggleFriendHidden', { user_uid: 'cleo' });

  await post('ada', 'to-all', {
    overlays: [{ data: { rating: 4.5 } }],
    update_streak_for_yyyymmdd: 20240229,
  });
  expect(historyOf('ben')).toMatchObject([{ user: 'ada', overlays: [{ data: { rating: 4.5 } }] }]);
  expect(historyOf('cleo')).toEqual([]);

  // Being named reaches cleo although she is hidden. Dan is named too, but he is no friend of
  // ada's and gets nothing.
  await post('ada', 'to-cleo', { recipients: ['cleo', 'dan'] });
  expect([historyOf('ben').length, historyOf('cleo').length, historyOf('dan').length]).toEqual([1, 1, 0]);
  expect(historyOf('cleo')[0]?.canonical_uid).toBe(historyOf('ada')[1]?.canonical_uid);

  // The answer to the first try was lost. The next photo counts the next day, over the end of February.
  expect((await post('ada', 'to-all', { update_streak_for_yyyymmdd: 20240229 })).streak.count).toBe(1);
  // 2024 is a leap year, so the day before 20240301 is 20240229 and the count goes from 1 to 2.
  expect((await post('ada', 'next', { update_streak_for_yyyymmdd: 20240301 })).streak.count).toBe(2);
  const yesterdays = await post('ada', 'held up', { update_streak_for_yyyymmdd: 20240229 });
  expect(yesterdays.streak).toEqual({ count: 2, last_updated_yyyymmdd: 20240301 });
  // The day before 20240305 is 20240304, not the last counted 20240301, so the streak starts again
  // at 1.
  expect((await post('ada', 'late', { update_streak_for_yyyymmdd: 20240305 })).streak.count).toBe(1);
  const dates = historyOf('ada').map(({ date }: { date: Timestamp }) => date.toMillis());
  // Six posts leave five entries, because the second to-all is the same photo as the first.
  expect(dates).toHaveLength(5);
  // The set drops equal dates and the sort puts them in order, so this holds only if they are all
  // different and rising.
  expect([...new Set(dates)].sort()).toEqual(dates);
});

test('a reaction is one emoji, from somebody who may still see the photo', async () => {
  await befriend('ada', 'cleo');
  await befriend('ada', 'dan');
  await post('ada', 'shared');
  const moment_uid = historyOf('ada')[0]?.canonical_uid ?? '';
  const react = (uid: string, reaction: string) =>
    call(uid, 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction });
  // One is shut out by the sender and the other leaves by himself, and neither may react or look
  // any more.
  await call('ada', 'blockFriend', { user_uid: 'cleo' });
  await call('dan', 'removeFriend', { user_uid: 'ada' });
  for (const uid of ['cleo', 'dan']) {
    expect(await react(uid, '🔥')).toMatchObject({ status: 404 });
    expect(await call(uid, 'markMomentAsViewed', { moment_uid })).toMatchObject({ status: 404 });
  }
  // The digit is here because Unicode gives digits the Emoji property, so a pattern that relies on
  // that alone would let it through.
  for (const text of ['Call me', '🔥🔥', '🔥 now', '1', '']) expect(await react('ben', text)).toBeUndefined();
  // Apart from the first, these consist of several code points, such as a joined family or a thumb
  // with a skin tone. Counting characters would wrongly turn them away.
  for (const emoji of ['🔥', '❤️', '👩‍👩‍👧', '👍🏽']) await react('ben', emoji);
  const stored = backend().documents.list<{ string: string }>(`moments/${moment_uid}/reactions`);
  expect(stored.map(({ data }) => data.string)).toEqual(['🔥', '❤️', '👩‍👩‍👧', '👍🏽']);
});

test('the sender hears of the reactions that their photo shows: those of friends who are not hidden', async () => {
  await befriend('ada', 'cleo');
  await befriend('ben', 'dan');
  // Dan gets to see a photo of ada's through this group, though the two aren't friends.
  const { data } = await call('ben', 'createGroup', {
    name: null,
    image_url: null,
    users: ['ada', 'dan'],
    initial_message: { content: 'Hello', client_token: 'first', intensity: null },
  });
  await post('ada', 'to friends');
  await post('ada', 'to group', { group: { id: data.group.id, message_client_token: '' } });
  await call('ada', 'toggleFriendHidden', { user_uid: 'cleo' });
  const [toFriends, toGroup] = historyOf('ada').map(({ canonical_uid }) => canonical_uid);
  const reactions = { ben: toGroup, cleo: toFriends, dan: toGroup };
  // All three reactions are accepted, but just one is pushed: cleo is hidden and dan is no friend
  // of ada's.
  for (const [uid, moment_uid] of Object.entries(reactions)) {
    const answer = await call(uid, 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction: '🔥' });
    expect(answer).toMatchObject({ status: 200 });
  }
  const pushes = backend()
    .outbox.list('ada')
    .filter(({ text }) => text.includes('reacted'));
  expect(pushes).toMatchObject([{ text: 'Ben reacted 🔥 to your Brivet.' }]);
});

test('the sender sees who looked and reacted, and can take the photo back from everyone', async () => {
  await post('ada', 'seen');
  const moment_uid = historyOf('ada')[0]?.canonical_uid ?? '';
  // Ben's second look and ada's look at her own photo must add nothing, which leaves one view.
  for (const uid of ['ben', 'ben', 'ada']) await call(uid, 'markMomentAsViewed', { moment_uid });
  const { moment_views } = (await call('ada', 'getMomentViews', { moment_uid })).data;
  expect(moment_views).toMatchObject([{ user: 'ben' }]);
  const end_before = moment_views[0].viewed_at;
  expect((await call('ada', 'getMomentViews', { moment_uid, end_before })).data.moment_views).toEqual([]);

  await call('ben', 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction: '🔥', intensity: 0.5 });
  expect(backend().outbox.list('ada')[0]?.data).toEqual({ type: 'moment-reaction', moment: moment_uid });

  await call('ada', 'deleteMomentV2', { owner_uid: 'ada', moment_uid, delete_globally: true });
  // A delayed second try would post the same md5 again, and that must not bring a deleted photo
  // back.
  await post('ada', 'seen');
  expect([historyOf('ada'), historyOf('ben')]).toEqual([[], []]);
  for (const uid of ['ada', 'ben']) {
    expect(backend().documents.get(`users/${uid}/deleted_moments/${moment_uid}`)).toMatchObject({
      moment_uid,
    });
  }
});

test('the widget hears of the newest photo of friends who are not hidden, and how many are new', async () => {
  const latest = (sync_token?: string) => call('ben', 'getLatestMomentV2', { sync_token });
  const { canonical_uid } = (await latest()).data[0];
  expect(await latest(canonical_uid)).toMatchObject({ status: 304 });

  await post('ada', 'one');
  await post('ada', 'two');
  await post('ben', 'own');
  // Ben's own photo is the newest of the three but no news to him, so two are missed and the
  // latest is ada's second.
  expect(await latest(canonical_uid)).toMatchObject({ missed_moments_count: 2, data: [{ md5: 'two' }] });
  await call('ben', 'toggleFriendHidden', { user_uid: 'ada' });
  expect(await latest(canonical_uid)).toMatchObject({ status: 304 });
});

test('a function can fail, or do its work and lose the answer, until it is mended', async () => {
  const { outages } = backend();
  outages.start('postMomentV2', { fails: true });
  expect(await post('ada', 'one')).toBeUndefined();
  expect(historyOf('ben')).toHaveLength(0);
  // The caller sees undefined here just as with a failure, so it has to try again. One entry with
  // ben at the end shows that the repeat added no second.
  const mend = outages.start('postMomentV2', { losesAnswer: true });
  expect(await post('ada', 'one')).toBeUndefined();
  mend();
  expect(await post('ada', 'one')).toMatchObject({ status: 200 });
  expect(historyOf('ben')).toHaveLength(1);
});

test('a photo that did not reach everybody at the first try does at the second', async () => {
  const { documents } = backend();
  // Taken out before the spy replaces it: the mock calls the real function for other paths, and
  // calling documents.set there would lead back into the mock without end.
  const { set } = documents;
  const disk = jest.spyOn(documents, 'set').mockImplementation((path, ...rest) => {
    if (path.startsWith('history/ben')) throw new Error('The disk is full.');
    set(path, ...rest);
  });
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(await post('ada', 'one')).toBeUndefined();
  // The real set must be back before the second try, or ben's entry would fail again.
  disk.mockRestore();
  log.mockRestore();
  await post('ada', 'one');
  expect([historyOf('ada').length, historyOf('ben').length]).toEqual([1, 1]);
});

test('a large history for measurements is there quickly', () => {
  addSampleMoments(backend(), { between: ['cleo', 'dan'], count: 5000 });
  // Cleo's side alone must hold the full 5000, not a share of them.
  expect(backend().documents.list('history/cleo/entries', 'brivet')).toHaveLength(5000);
});
