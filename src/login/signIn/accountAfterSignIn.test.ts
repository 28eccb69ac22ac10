/*
 * Exercises two things that follow a sign-in, saving a name and reading the user's record, against
 * the test backend. Both report a failure in a dialog, whose OK button the tests press before they
 * go on.
 */
import { screen } from '@testing-library/react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { getCurrentUser, signInWithCustomToken, signInWithEmailAndPassword } from '../../native/auth';
import { phone } from '../../native/browser/phone';
import { finalizeProfile } from '../firstTime/finalizeProfile';
import { readSignedInUser } from './readSignedInUser';

const backend = startTestBackend();

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

const pressOk = async () => (await screen.findByText('OK')).click();

test('a name that the server refuses leaves the account without one', async () => {
  const { accounts, sessions } = backend();
  await signInWithCustomToken(sessions.createToken('signIn', accounts.create({ phone: '+12025550177' })));

  expect(await finalizeProfile('', 'Park')).toBe(false);
  expect(await screen.findByText('Enter your first name.')).toBeTruthy();
  expect(getCurrentUser()?.displayName).toBeNull();
  // finalizeProfile has answered false by now without waiting for this button; closing the dialog
  // clears the screen for the second try.
  await pressOk();

  expect(await finalizeProfile('Kim', 'Park')).toBe(true);
  expect(getCurrentUser()?.displayName).toBe('Kim Park');
});

test('somebody who loses the network while signing in goes on as soon as it is back', async () => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  phone.online = false;
  // These three stay real so that promises and the setImmediate in the loop below still run while
  // the timers stand still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  // Not awaited here: the promise stays pending until the dialog is answered.
  const reading = readSignedInUser('ada', new AbortController().signal);
  // Each pass moves the clock on by a second, until the retries are used up and the dialog shows.
  while (!screen.queryByText('OK')) {
    await jest.advanceTimersByTimeAsync(1000);
    await new Promise(setImmediate);
  }
  jest.useRealTimers();

  // The network must be back before OK is pressed, because the press starts the next read.
  phone.online = true;
  await pressOk();
  expect(await reading).toMatchObject({ first_name: 'Ada' });
});
