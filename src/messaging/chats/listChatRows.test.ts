/*
 * Checks how `listChatRows` groups messages into runs and turns, when a photo is shown again and
 * when a reaction gets a margin. Chats are written oldest first as sender, minute and extras;
 * `rowsOf` turns them into rows, and `where` reduces a flag to the indexes at which it is set.
 */
import type { ChatMessage } from './chatMessage';
import { type ChatRow, listChatRows } from './listChatRows';

const MINUTE = 60 * 1000;
const photo = { replyMoment: 'photo', thumbnailUrl: 'photo.jpg' };
const heart = [{ sender: 'ben', emoji: '💛', createdAt: 0 }];

/** Rows of a chat that is written down as it was said, the first message first. */
function rowsOf(...said: [sender: string, minute: number, more?: Partial<ChatMessage>][]) {
  const messages = said.map(([sender, minute, more]) => {
    return { sender, createdAt: minute * MINUTE, body: '', reactions: [], ...more };
  });
  // `listChatRows` takes and returns the newest first, so both turns are needed for index 0 to
  // mean the oldest message.
  return listChatRows(messages.reverse()).reverse();
}
const where = (rows: ChatRow[], flag: keyof ChatRow) =>
  rows.flatMap((row, index) => (row[flag] ? index : []));

test('an hour of silence begins a new run, and the last message of each turn shows a face', () => {
  // From 118.9 to 178.9 is exactly 60 minutes, which already begins a new run; 59 and 59.9 don't.
  const rows = rowsOf(['ada', 0], ['ada', 59], ['ben', 118.9], ['ben', 178.9], ['ada', 179]);
  expect(where(rows, 'showsTimestamp')).toEqual([0, 3]);
  expect(where(rows, 'showsProfile')).toEqual([1, 2, 3, 4]);
  expect(where(rows, 'beginsTurn')).toEqual([2, 4]);
});

test('answers to one photo show it once, until somebody else or an hour comes between', () => {
  const rows = rowsOf(
    ['ada', 0, photo],
    ['ada', 1, photo],
    ['ben', 2, photo],
    ['ben', 62, photo],
    ['ben', 63, { ...photo, deletedMoment: true }],
  );
  expect(where(rows, 'showsMoment')).toEqual([0, 2, 3]);
});

test.each([
  ['a long message of the same sender before a short one', 'ada', 11, 2, 22],
  ['a short one before a long one', 'ada', 2, 11, 0],
  ['two that reach across the screen from both sides', 'ben', 15, 10, 22],
  ['two that leave a gap in the middle', 'ben', 5, 10, 0],
])('a reaction needs room under %s', (_case, before, lengthBefore, length, margin) => {
  // One minute apart, as a timestamp between them would give the margin whatever the lengths.
  // Ben's 15 + 10 + 1 reaches 22, his 5 + 10 + 1 doesn't.
  const rows = rowsOf(
    [before, 0, { body: 'a'.repeat(lengthBefore) }],
    ['ada', 1, { body: 'a'.repeat(length), reactions: heart }],
  );
  expect(rows[1]?.reactionMargin).toBe(margin);
});
