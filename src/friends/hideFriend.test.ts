import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { signInWithEmailAndPassword } from '../native/auth';
import { hideFriend } from './hideFriend';

const backend = startTestBackend();
const isHidden = () => backend().documents.get<{ hidden?: boolean }>('users/ada/friends/ben')?.hidden;

test('a friend who is hidden twice stays hidden', async () => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  await callAs(backend(), 'ada', 'toggleFriendHidden', { user_uid: 'ben' });
  await hideFriend('ben', true);
  expect(isHidden()).toBe(true);

  await hideFriend('ben', false);
  expect(isHidden()).toBe(false);
  backend().outages.start('toggleFriendHidden', { delayMs: 50, losesAnswer: true });
  await Promise.all([hideFriend('ben', true), hideFriend('ben', true)]);
  expect(isHidden()).toBe(true);
});
