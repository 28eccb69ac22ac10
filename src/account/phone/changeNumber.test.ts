/*
 * Runs the request for a code and its confirmation against a test backend, and then looks at the
 * stored user. The two ways to prove a number are covered: the server's function and the sign-in
 * service.
 */
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { getCurrentUser, sendPhoneCode, signInWithEmailAndPassword } from '../../native/auth';
import { confirmNumber } from './confirmNumber';
import { requestCode } from './requestCode';

const backend = startTestBackend();
const phone = '+12025550155';
/**
 * Takes the first message listed for the number, or an empty text when there is none.
 */
const latestCode = () => backend().outbox.list(phone)[0]?.code ?? '';

// The reset comes before the sign-in, so each test starts with the same signed-in user and none of
// the earlier changes.
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await backend().reset();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});

test('a number that is free becomes the user’s with the right code only', async () => {
  await expect(requestCode('+12025550102')).rejects.toMatchObject({
    title: 'An account with this phone number already exists',
  });

  const verificationId = await requestCode(phone);
  // Has the full six characters, so it is refused for its content and not its length.
  await expect(confirmNumber({ phone, code: 'wrong!', verificationId })).rejects.toMatchObject({
    title: "Couldn't verify number",
  });
  await confirmNumber({ phone, code: latestCode(), verificationId });
  expect(backend().documents.get('users/ada')).toMatchObject({ phone });
});

test('a change whose answer got lost is a success, and can be asked for again', async () => {
  await requestCode(phone);
  // The server makes the change, but its answer doesn't arrive. The confirmation has to find the
  // new number in the profile instead.
  const mend = backend().outages.start('verifyEditedPhoneNumber', { losesAnswer: true });
  await confirmNumber({ phone, code: latestCode(), verificationId: undefined });
  mend();
  await requestCode(phone);
  await confirmNumber({ phone, code: latestCode(), verificationId: undefined });
});

test('a code of the sign-in service changes the number and leaves the user signed in', async () => {
  // With an id from the sign-in service, `confirmNumber` takes the path through
  // `updatePhoneNumber`.
  const verificationId = await sendPhoneCode(phone);
  await confirmNumber({ phone, code: latestCode(), verificationId });
  expect(getCurrentUser()).toMatchObject({ uid: 'ada', phoneNumber: phone });
  expect(backend().documents.get('users/ada')).toMatchObject({ phone });
});
