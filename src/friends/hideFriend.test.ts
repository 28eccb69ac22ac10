/*
 * Runs hideFriend against a test backend that is reset before each test, with Ada signed in. The
 * server function flips a flag, so the tests watch the stored record for a flip too many.
 */
import { friendshipsIn } from '../../backend/friendships';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { delay } from '../core/async';
import { SERVER_NEEDS } from '../core/serverNeeds';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { hideFriend } from './hideFriend';

const backend = startTestBackend();
const isHidden = (uid = 'ada') =>
  backend().documents.get<{ hidden?: boolean }>(`users/${uid}/friends/ben`)?.hidden;
const signIn = (name: string) => signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);

beforeEach(async () => {
  await backend().reset();
  await signIn('ada');
});

test('a friend who is hidden twice stays hidden', async () => {
  // Hides Ben past hideFriend, as another phone would. The call below must find him hidden already
  // and send no toggle, which would show him again.
  await callAs(backend(), 'ada', 'toggleFriendHidden', { user_uid: 'ben' });
  await hideFriend('ben', true);
  expect(isHidden()).toBe(true);

  await hideFriend('ben', false);
  expect(isHidden()).toBe(false);
  const mend = backend().outages.start('toggleFriendHidden', { finishesLateMs: SERVER_NEEDS / 2 });
  // Both wait in Ben's queue, so the second looks after the first is through. Side by side, both
  // could see false and toggle, ending at false again.
  await Promise.all([hideFriend('ben', true), hideFriend('ben', true)]);
  mend();
  expect(isHidden()).toBe(true);
});

test('what waits for somebody who signs out never reaches the friends of the next person, nor holds them up', async () => {
  friendshipsIn(backend().documents).befriend('chloe', 'ben');
  const hear = jest.fn();
  const mend = backend().outages.start('toggleFriendHidden', { fails: true });
  for (const isHidden of [true, false, true]) hideFriend('ben', isHidden).then(hear, hear);
  await delay(SERVER_NEEDS / 2);
  await signOut();
  mend();
  await signIn('chloe');
  await hideFriend('ben', true);
  await delay(2 * SERVER_NEEDS);
  expect([isHidden('chloe'), isHidden('ada')]).toEqual([true, undefined]);
  // `hear` takes success and failure alike, so Ada's three promises are still unsettled here.
  expect(hear).not.toHaveBeenCalled();
});
