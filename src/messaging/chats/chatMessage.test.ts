import { Timestamp } from '../../native/documents';
import { toMessage } from './chatMessage';

const read = (fields: object) =>
  toMessage({
    id: 'm1',
    data: () => ({ body: 'Hi', sender: 'ada', created_at: Timestamp.fromMillis(1500), ...fields }),
  });

test('a message keeps its good reactions beside one that cannot be read, and drops empty fields', () => {
  const log = jest.spyOn(console, 'warn').mockImplementation();
  const heart = { sender: 'ben', emoji: '💛', created_at: Timestamp.fromMillis(2000) };
  const message = read({
    client_token: null,
    reply_moment: 'photo',
    reactions: [heart, { sender: 'cleo', emoji: null }],
  });
  expect(message).toEqual({
    uid: 'm1',
    body: 'Hi',
    sender: 'ada',
    createdAt: 1500,
    replyMoment: 'photo',
    reactions: [{ sender: 'ben', emoji: '💛', createdAt: 2000 }],
  });
  expect(log).toHaveBeenCalledTimes(1);
  expect(read({})?.reactions).toEqual([]);
  expect(read({ body: 7 })).toBeUndefined();
  log.mockRestore();
});
