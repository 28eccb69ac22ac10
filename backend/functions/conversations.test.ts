/*
 * Tests the chat calls from both sides of one conversation, between ada and ben, who already have
 * messages in the data that each test starts from. The helpers send calls as one of the two and
 * read the result straight from the stored documents. Expectations compare with a count or list
 * taken beforehand, because the conversation is not empty at the start.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { conversationsIn, type MessageDocument } from '../conversations';

const backend = startTestBackend();
beforeEach(() => backend().reset());

const call = (uid: string, name: string, payload: object) => callAs(backend(), uid, name, payload);

/**
 * The text doubles as the client token, so sending the same text twice stands for a retry, not for
 * a second message. Give a token to send equal texts as two messages.
 */
const send = (from: string, to: string, msg: string, { token = msg, moment = null as string | null } = {}) =>
  call(from, 'sendChatMessageV2', { msg, receiver_uid: to, moment_uid: moment, client_token: token });

interface Conversation {
  uid: string;
  is_read: boolean;
  latest_message: { body: string; latest_reaction?: { emoji: string } };
}

const conversationOf = (uid: string) => {
  const [conversation] = backend().documents.list<Conversation>(`users/${uid}/conversations`);
  if (!conversation) throw new Error(`${uid} has no conversation`);
  return conversation.data;
};
/**
 * Newest first, so `messages()[0]` is the one sent last. The uid comes from ada's list, which
 * therefore must still hold the conversation.
 */
const messages = () =>
  backend()
    .documents.list<MessageDocument>(`conversations/${conversationOf('ada').uid}/messages`)
    .sort((a, b) => (a.data.created_at > b.data.created_at ? -1 : 1));
/**
 * Boils one person's view of the chat down to text, emoji and read state, for example `['Hello',
 * undefined, 'unread']`.
 */
const summary = (uid: string) => {
  const { is_read, latest_message } = conversationOf(uid);
  return [latest_message.body, latest_message.latest_reaction?.emoji, is_read ? 'read' : 'unread'];
};

test('a message reaches its friend once, with a push that leads to it', async () => {
  const before = messages().length;
  // The second time because the first answer was lost.
  await send('ada', 'ben', 'Hello');
  await send('ada', 'ben', 'Hello');
  expect(messages()).toHaveLength(before + 1);
  expect([summary('ada'), summary('ben')]).toEqual([
    ['Hello', undefined, 'read'],
    ['Hello', undefined, 'unread'],
  ]);
  const { uid } = conversationOf('ben');
  // One push although the message was sent twice.
  expect(backend().outbox.list('ben')).toMatchObject([
    { text: 'Ada: Hello', data: { type: 'chat-message', conversationId: uid } },
  ]);

  const ids = { conversation_uid: uid, message_uid: messages()[0]?.id };
  expect(await call('ben', 'deleteChatMessage', ids)).toMatchObject({ status: 403 });
  await call('ada', 'deleteChatMessage', ids);
  await call('ben', 'blockFriend', { user_uid: 'ada' });
  // The retry is answered with 200 although the message is deleted and ben has blocked ada: a
  // known client token is looked at before the friendship.
  expect(await send('ada', 'ben', 'Hello')).toMatchObject({ status: 200 });
  expect(messages()).toHaveLength(before);
  // With `Hello` gone, the preview falls back to the message before it.
  expect(summary('ben')).toEqual(['I bring the flask', undefined, 'unread']);
});

test('messages of one moment get times of their own', async () => {
  // Sent at the same time, so that several are likely to fall within one millisecond.
  await Promise.all(['1', '2', '3', '4', '5'].map((text) => send('ada', 'ben', text)));
  const times = messages().map(({ data }) => data.created_at.toMillis());
  expect(new Set(times).size).toBe(times.length);
});

test('reading changes no message, and a reaction makes the chat news for the other one', async () => {
  await send('ada', 'ben', 'Hello');
  const { uid: conversation_uid } = conversationOf('ben');
  const before = messages();
  await call('ben', 'markAsRead', { conversation_uid });
  // Compares by identity: a message that was written again, even with equal content, would fail.
  expect(messages().every(({ data }, index) => data === before[index]?.data)).toBe(true);

  const reaction = { conversation_id: conversation_uid, message_id: before[0]?.id };
  await call('ben', 'sendChatMessageReaction', { ...reaction, emoji: '👍' });
  await call('ben', 'sendChatMessageReaction', { ...reaction, emoji: '💛' });
  // The second emoji replaced the first, and the chat turned unread for ada, who did not react.
  expect([summary('ada'), summary('ben')]).toEqual([
    ['Hello', '💛', 'unread'],
    ['Hello', '💛', 'read'],
  ]);
  expect(messages()[0]?.data.reactions).toMatchObject([{ sender: 'ben', emoji: '💛' }]);
  await call('ben', 'removeChatMessageReaction', { ...reaction, emoji: '💛' });
  // Taking the reaction back clears the emoji but does not mark the chat as read.
  expect(summary('ada')).toEqual(['Hello', undefined, 'unread']);
});

test('an answer to a photo outlives it', async () => {
  // One of ben's own moments, since he has to delete it below.
  const [entry] = backend()
    .documents.list<{ canonical_uid: string; user: string }>('history/ben/entries', 'brivet')
    .filter(({ data }) => data.user === 'ben');
  const moment = entry?.data.canonical_uid ?? '';
  await send('ada', 'ben', 'Where?', { moment });
  expect(messages()[0]?.data).toMatchObject({ reply_moment: moment, thumbnail_url: expect.any(String) });
  await call('ben', 'deleteMomentV2', { owner_uid: 'ben', moment_uid: moment, delete_globally: true });
  // The message stays and is only marked.
  expect(messages()[0]?.data.deleted_moment).toBe(true);
  // The moment can no longer be quoted, but the text still arrives.
  await send('ada', 'ben', 'Too late', { moment });
  expect(messages()[0]?.data).toMatchObject({ body: 'Too late' });
  expect(messages()[0]?.data.reply_moment).toBeUndefined();
});

test('an account takes its conversations with it', async () => {
  // Taken before the deletion, because `conversationOf` throws once the list is empty.
  const { uid } = conversationOf('ada');
  await call('ben', 'deleteUserAccount', {});
  // Ben's deletion also empties the list of ada, who still has her account.
  expect(backend().documents.list('users/ada/conversations')).toEqual([]);
  expect(backend().documents.list(`conversations/${uid}/messages`)).toEqual([]);
  expect(conversationsIn(backend().documents).membersOf(uid)).toEqual([]);
});
