/*
 * Tests group chats through the calls a phone makes: a shared photo being deleted, repeated calls,
 * muting and the limit on members. Each test starts from reset data and lets ada create a group
 * with ben, whose view of the messages and pushes is then compared.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';

const backend = startTestBackend();
beforeEach(() => backend().reset());

// biome-ignore lint/suspicious/noExplicitAny: each function answers something else.
const call = (uid: string, name: string, payload: object = {}) => callAs<any>(backend(), uid, name, payload);

/**
 * The client token is always `first`, so a second call within a test counts as a retry and answers
 * with the same group.
 */
async function createGroup() {
  const { data } = await call('ada', 'createGroup', {
    name: null,
    image_url: null,
    users: ['ben'],
    initial_message: { content: 'Hello', client_token: 'first', intensity: null },
  });
  return data.group.id as string;
}

test('a photo that is deleted leaves its group, also on phones that were away; words about it stay', async () => {
  const group_id = await createGroup();
  await call('ada', 'postMomentV2', {
    thumbnail_url: 'http://localhost/p',
    md5: 'lake',
    recipients: [],
    group: { id: group_id, message_client_token: '' },
  });
  // What ben sees, newest first, without the fields around each content.
  const listContents = async () => {
    const { data } = await call('ben', 'getGroupMessages', { group_id });
    return data.messages.map(({ content }: { content: object }) => content);
  };
  // The photo was posted after the greeting and so comes first.
  const [{ moment }] = await listContents();
  const moment_id = moment.canonical_uid;
  const message = { type: 'sendMessage', group_id, message: 'Where is it?', intensity: null, moment_id };
  await call('ben', 'groupChatOp', message);
  const [answer] = await listContents();
  expect(answer).toMatchObject({ content: 'Where is it?', moment: { canonical_uid: moment_id } });
  // One millisecond ahead, so that everything sent so far counts as already fetched.
  const leftAt = Date.now() + 1;

  // Lets the clock pass `leftAt`; otherwise the deletion might seem older than the last fetch.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await call('ada', 'deleteMomentV2', { owner_uid: 'ada', moment_uid: moment_id, delete_globally: true });
  const [words, hello] = await listContents();
  // The photo's own message is gone, and the answer has lost its moment but not its words.
  expect([words.moment, words.content, hello.content]).toEqual([undefined, 'Where is it?', 'Hello']);
  const { data } = await call('ben', 'getGroupChatsUpdates', {
    groups: [{ group_id, last_fetched_at: leftAt }],
  });
  // Sorted because the order of the updates is not what matters. The photo's message is reported
  // as deleted, and the answer is sent again without its moment.
  expect(data.updates.map(({ update }: { update: { type: string } }) => update.type).sort()).toEqual([
    'messageDeleted',
    'messageSent',
  ]);
});

test('whoever lost an answer hears that the server has it, also after leaving the group or losing the friend', async () => {
  const group_id = await createGroup();
  const photo = {
    thumbnail_url: 'http://localhost/p',
    md5: 'lake',
    recipients: [],
    group: { id: group_id, message_client_token: '' },
  };
  const text = { type: 'sendMessage', group_id, message: 'Bye', intensity: null, client_token: 'bye' };
  // Sends exactly the same two payloads each time, as a phone does that got no answer.
  const send = async () => [await call('ada', 'postMomentV2', photo), await call('ada', 'groupChatOp', text)];
  await send();
  const before = await call('ben', 'getGroupMessages', { group_id });
  await call('ada', 'groupUserOp', { type: 'removeUser', group_id, user_id: 'ada', timestamp: 0 });
  await call('ada', 'removeFriend', { user_uid: 'ben' });

  // Ada is no longer in the group, yet both calls succeed because the server already has them.
  expect(await send()).toMatchObject([{ status: 200 }, { status: 200 }]);
  expect(await createGroup()).toBe(group_id);
  const after = await call('ben', 'getGroupMessages', { group_id });
  // Skips the one entry that is newer than `before`; the rest is unchanged, so the retries added
  // nothing.
  expect(after.data.messages.slice(1)).toEqual(before.data.messages);
  // An unknown token is refused, which shows that the known one let the retry through.
  expect(await call('ada', 'groupChatOp', { ...text, client_token: 'new' })).toMatchObject({ status: 403 });
});

test('a muted group sends no push', async () => {
  const group_id = await createGroup();
  const say = (message: string) =>
    call('ada', 'groupChatOp', {
      type: 'sendMessage',
      group_id,
      message,
      intensity: null,
      client_token: message,
    });
  const mute = (muted: boolean) => call('ben', 'groupChatOp', { type: 'toggleMute', group_id, muted });
  await mute(true);
  await say('unheard');
  await mute(false);
  await say('heard');
  // Newest first. What was said while muted does not come later either, and the last entry stems
  // from creating the group.
  expect(
    backend()
      .outbox.list('ben')
      .map(({ text }) => text),
  ).toEqual(['Ada: heard', 'Ada added you to a group.']);
});

test('a group takes as many people as the phones were told', async () => {
  backend().remoteConfig.set('groups_user_limit', 2);
  const group_id = await createGroup();
  const add = () => call('ada', 'groupUserOp', { type: 'addUser', group_id, user_id: 'chloe', timestamp: 0 });
  // Ada and ben already fill a group of two.
  expect(await add()).toMatchObject({ status: 400 });
  backend().remoteConfig.set('groups_user_limit', 3);
  // Now a different check refuses, with 403 in place of 400, so the limit is no longer what stops
  // her.
  expect(await add()).toMatchObject({ status: 403 });
});
