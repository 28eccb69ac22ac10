/*
 * Checks that asking again notifies the recipient again, until they block the one who asks.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';

const backend = startTestBackend();

test('somebody who was asked hears of it again when the other one reminds them', async () => {
  backend().accounts.create({ uid: 'cleo' });
  const ask = () => callAs(backend(), 'ada', 'sendFriendRequest', { user_uid: 'cleo' });
  await ask();
  await ask();
  expect(backend().outbox.list('cleo')).toHaveLength(2);
  await callAs(backend(), 'cleo', 'blockFriend', { user_uid: 'ada' });
  await ask();
  // Still two: a request to somebody who blocked the caller is refused before the push.
  expect(backend().outbox.list('cleo')).toHaveLength(2);
});
