/*
 * Checks how a chat is cut into rows: where a time, a name, a face or an answered photo appears.
 * Messages are written oldest first for reading, turned round for listGroupRows, which takes the
 * newest first, and the rows are turned back and boiled down to a few words each.
 */
import type { GroupMessage } from '../../messaging/groups/group';
import type { GroupMessageBody, GroupMessageMoment } from '../../messaging/groups/messageBody';
import { listGroupRows } from './listGroupRows';

const HOUR = 3_600_000;
const lake = { canonicalUid: 'm1', user: 'ben', thumbnailUrl: 'lake.webp' } as GroupMessageMoment;
const text = (content: string, moment?: GroupMessageMoment): GroupMessageBody => ({
  type: 'text',
  content,
  moment,
});

/**
 * The id is made from the time, so two messages in one test need different times.
 */
const write = (senderId: string, sentAt: number, body: GroupMessageBody): GroupMessage => ({
  id: `${sentAt}`,
  clientToken: null,
  groupId: 'walks',
  senderId,
  sentAt,
  status: 'sent',
  body,
  reactions: [],
});

/** In the order in which they were written. */
const see = (messages: GroupMessage[]) =>
  listGroupRows(messages.toReversed())
    .toReversed()
    .map((row) =>
      [
        row.kind,
        row.showsTimestamp && 'time',
        row.beginsBlock && 'name',
        row.endsBlock && 'face',
        row.answeredMoment && 'answer',
      ]
        .filter(Boolean)
        .join(' '),
    );

// A gap of exactly one hour keeps the block together; one millisecond more starts a new one with a
// time. The changed image cuts Ben's block in two, though he wrote on both sides of it.
test('messages stand together until somebody else speaks, an hour has passed or the group changes', () => {
  expect(
    see([
      write('ben', 0, text('Hello')),
      write('ben', HOUR, text('Anybody?')),
      write('ben', 2 * HOUR + 1, text('No?')),
      write('ben', 2 * HOUR + 2, { type: 'groupImageChanged' }),
      write('ben', 2 * HOUR + 3, text('Well')),
      write('ada', 2 * HOUR + 4, text('Yes')),
    ]),
  ).toEqual([
    'text time name',
    'text face',
    'text time name face',
    'system name face',
    'text name face',
    'text name face',
  ]);
});

// "Tell me" comes an hour and a millisecond after the first answer, so the photo is shown again,
// but only an hour after the text before it, so no time appears. The last text is empty and its
// row becomes the photo itself.
test('a photo that several texts answer stands above the first of them for an hour', () => {
  expect(
    see([
      write('ben', 0, { type: 'moment', moment: lake }),
      write('ada', 1, text('Wow', lake)),
      write('ada', 2, text('Where is it?', lake)),
      write('ada', 2 + HOUR, text('Tell me', lake)),
      write('cleo', 3 + HOUR, text('', lake)),
    ]),
  ).toEqual(['moment time name face', 'text name answer', 'text', 'text face answer', 'moment name face']);
});
