import { countUnreadConversations } from './countUnreadConversations';

const message = (senderId: string, sentAt: number, ...reactions: [userId: string, createdAt: number][]) => ({
  senderId,
  sentAt,
  reactions: reactions.map(([userId, createdAt]) => ({ userId, createdAt, emoji: '❤️' })),
});

test('chats count when the server says that they are unread', () => {
  const chats = [{ isRead: false }, { isRead: true }, { isRead: false }];
  expect(countUnreadConversations(chats, [], 'ada')).toBe(2);
});

test.each([
  ['nobody has written', { lastUpdatedAt: 50 }, 0],
  ['a friend wrote and it was never opened', { latestMessage: message('ben', 20) }, 1],
  ['a friend wrote after the last look', { lastReadAt: 19, latestMessage: message('ben', 20) }, 1],
  ['the last look was at that very time', { lastReadAt: 20, latestMessage: message('ben', 20) }, 0],
  ['one wrote oneself', { latestMessage: message('ada', 20) }, 0],
  [
    'a friend reacted to one’s message since',
    { lastReadAt: 20, latestMessage: message('ada', 20, ['ben', 30]) },
    1,
  ],
  ['a friend reacted in that very moment', { latestMessage: message('ada', 20, ['ben', 20]) }, 0],
  ['one reacted last', { latestMessage: message('ben', 20, ['ada', 30], ['cleo', 25]) }, 0],
  [
    'the group itself changed since',
    { lastUpdatedAt: 40, lastReadAt: 30, latestMessage: message('ben', 20) },
    1,
  ],
])('when %s, %j adds %i', (_, group, count) => {
  const unread = { lastUpdatedAt: 10, lastReadAt: null, latestMessage: null };
  expect(countUnreadConversations([], [{ ...unread, ...group }], 'ada')).toBe(count);
});
