/*
 * Lets resolveSignIn fail to reach a server and expects it to settle as not logged in instead of
 * waiting forever. Without a displayName it has to read the record.
 */
import { setBackendUrl } from '../native/browser/backend';
import { resolveSignIn } from './resolveSignIn';

test('nobody is left in front of the splash screen when their record can not be read', async () => {
  setBackendUrl('http://127.0.0.1:9');
  // setImmediate stays real so that network work can proceed between the faked seconds.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const user = {
    uid: 'ann',
    displayName: null,
    email: null,
    emailVerified: false,
    phoneNumber: null,
    providerIds: [],
  };
  let outcome: unknown;
  resolveSignIn(user).then((signIn) => {
    outcome = signIn;
  });
  for (let second = 0; !outcome && second < 120; second++) {
    await jest.advanceTimersByTimeAsync(1000);
    await new Promise(setImmediate);
  }
  expect(outcome).toEqual({ loggedIn: false });
});
