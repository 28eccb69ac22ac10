import type { Conversation } from '../../messaging/chats/conversation';
import type { Group, GroupMessage } from '../../messaging/groups/group';
import { describeGroupMessage } from './describeGroupMessage';
import { formatLatestMessage } from './formatLatestMessage';
import { listConversationItems } from './listConversationItems';

const group = (id: string, sentAt: number, reactedAt = 0) =>
  ({
    id,
    lastUpdatedAt: sentAt,
    latestMessage: { sentAt, reactions: [{ userId: 'ben', emoji: '💛', createdAt: reactedAt }] },
  }) as unknown as Group;

test('what happened last comes first, and friends without a chat of their own come last', () => {
  const conversation = (uid: string, friend: string, createdAt: number): Conversation => ({
    uid,
    members: ['ada', friend],
    isRead: true,
    latestMessage: { body: '', sender: friend, createdAt },
  });
  const items = listConversationItems({
    conversations: [conversation('b', 'ben', 10), conversation('d', 'dan', 40)],
    groups: [group('a', 10), group('c', 20, 50)],
    friendUids: ['eve', 'ben', 'cleo'],
  });
  expect(items.map(({ type, id }) => `${type}-${id}`)).toEqual([
    'group-c',
    'conversation-d',
    'group-a',
    'conversation-b',
    'friend-eve',
    'friend-cleo',
  ]);
});

test('a chat is told in one line: the last words, or who reacted to them', () => {
  const ben = { uid: 'ben', first_name: 'Ben', last_name: 'L' };
  const describe = (body: string, reactor?: string) => {
    const reaction = reactor ? { sender: reactor, emoji: '🔥', createdAt: 2 } : undefined;
    return formatLatestMessage({ body, sender: 'ben', createdAt: 1, reaction }, 'ada', ben);
  };
  expect(describe('Hi')).toBe('Hi');
  expect(describe('')).toBe('No replies yet!');
  expect(describe('Hi', 'ada')).toBe('You reacted 🔥 to "Hi"');
  expect(describe('Hi', 'ben')).toBe('Ben reacted 🔥 to "Hi"');
});

test.each([
  [{ type: 'text', content: 'Hi' }, [], 'Hi'],
  [{ type: 'text', content: 'Hi' }, [['cleo', 1]], 'Hi'],
  [{ type: 'text', content: 'Hi' }, [['cleo', 2]], 'cleo reacted 🔥 to "Hi"'],
  [{ type: 'moment' }, [], 'ben sent a Brivet'],
  [{ type: 'moment' }, [['ada', 2]], "You reacted 🔥 to ben's Brivet"],
  [{ type: 'userRemovedFromGroup', userId: 'ada', removedByUserId: 'ada' }, [], 'You left the group'],
  [
    { type: 'userRemovedFromGroup', userId: 'ada', removedByUserId: 'ben' },
    [],
    'You were removed from the group',
  ],
  [{ type: 'groupNameChanged', name: 'Hikers' }, [], 'ben changed the group name to Hikers'],
])('a group tells of %j with the reactions %j', (body, reactions, description) => {
  const latest = {
    senderId: 'ben',
    sentAt: 1,
    body,
    reactions: reactions.map(([userId, createdAt]) => ({ userId, emoji: '🔥', createdAt })),
  } as unknown as GroupMessage;
  const getName = (uid: string) => (uid === 'ada' ? 'You' : uid);
  expect(describeGroupMessage(latest, { ownUid: 'ada', getName })).toBe(description);
});
