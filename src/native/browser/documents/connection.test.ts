/*
 * Plays a server by hand through a fake socket and fake timers, to see when a question gives up.
 * The mocked network never reports a change, so only silence can end the connection.
 */
import type { ServerFrame } from '../../../../backend/documents/protocol';
import { connectDocuments } from './connection';

jest.mock('../../auth', () => ({ getIdToken: async () => 'token' }));
jest.mock('../../network', () => ({ observeConnection: () => () => {} }));

const sockets: FakeSocket[] = [];

class FakeSocket {
  onopen = () => {};
  onmessage = (_message: { data: string }) => {};
  onclose = () => {};
  send = jest.fn();
  close = jest.fn();

  constructor() {
    sockets.push(this);
  }

  say = (frame: ServerFrame) => this.onmessage({ data: JSON.stringify(frame) });
}

test('a slow answer keeps the connection as long as the server says anything', async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
  const connection = connectDocuments();
  const answer = connection.ask('read', { collection: 'users', where: [] });
  const [socket] = sockets;
  socket?.onopen();
  await jest.advanceTimersByTimeAsync(6000);
  // No request has the number 9, so nobody gets this frame, but it counts as a sign of life: the
  // check at 10 s waits on, and the answer at 12 s still arrives.
  socket?.say({ type: 'changes', request: 9, changed: [], removed: [], deleted: [] });
  await jest.advanceTimersByTimeAsync(6000);
  socket?.say({ type: 'answer', request: 1, count: 0, documents: [] });
  await expect(answer).resolves.toMatchObject({ count: 0 });
  expect(socket?.close).not.toHaveBeenCalled();

  // The rejection is expected before the clock moves, or it would go unhandled while the timers
  // run.
  const unanswered = expect(connection.ask('read', { collection: 'users', where: [] })).rejects.toMatchObject(
    {
      code: 'unavailable',
    },
  );
  await jest.advanceTimersByTimeAsync(20_000);
  await unanswered;
  expect(socket?.close).toHaveBeenCalled();
  jest.useRealTimers();
});
