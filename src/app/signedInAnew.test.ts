/*
 * Lets a save outlive its session: ada starts it and signs out before the delayed answer, then ben
 * signs in. The late answer must still land on ada's account and leave ben signed in.
 */
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { changeEmail } from '../account/email/changeEmail';
import { delay } from '../core/async';
import { linkEmailPassword } from '../login/signIn/linkEmailPassword';
import { getCurrentUser, signInWithEmailAndPassword, signOut } from '../native/auth';

const backend = startTestBackend();
const email = 'ada@okafor.example';
const ANSWERS_AFTER = 300;

const signIn = (name: string) => signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);

test.each([
  ['updateEmailAddress', () => changeEmail(email)],
  ['linkEmailPassword', () => linkEmailPassword({ email, password: 'long enough' })],
])('%s leads nobody back who has signed out before it answers', async (calls, save) => {
  await backend().reset();
  await signIn('ada');
  backend().accounts.update('ada', { passwordHash: undefined });
  const mend = backend().outages.start(calls, { delayMs: ANSWERS_AFTER });
  save();
  await delay(ANSWERS_AFTER / 3);
  await signOut();
  await signIn('ben');
  // Sign-out came about 100 ms after the save, so 600 ms more carry the test well past the answer
  // due at 300.
  await delay(2 * ANSWERS_AFTER);
  mend();
  expect(backend().accounts.uidOfEmail(email)).toBe('ada');
  expect(getCurrentUser()?.uid).toBe('ben');
});
