/*
 * Signs people in by token, password or phone code, renews sessions, and reads or changes the
 * account behind a sign-in. The ways to sign in first prove who is there and then start a session
 * for that uid, while the calls of a signed-in user work on the caller's own account. A phone code
 * takes two steps: `sendPhoneCode` hands out a verification id that has to come back together with
 * the code. Failures are thrown and not returned, so a helper such as `useCode` can end the whole
 * call.
 */
import { z } from 'zod';
import type { Backend } from '../backend';
import { forAnyone, forUser, type ServerFunctions } from '../defineFunctions';
import { checkPassword } from '../passwords';
import { Refusal } from '../refusal';
import { toAuthUser } from '../sessions';

const refusal = (code: string, message: string) => new Refusal(400, `auth/${code}`, message);

/** What the hosted sign-in service does for a phone; its failures carry the service's own codes. */
export const authService: ServerFunctions = {
  signInWithCustomToken: forAnyone({ token: z.string() }, ({ token }, { sessions }) => {
    // The kind is part of the lookup: `sendEmailVerification` makes its tokens as `verifyEmail`,
    // not as `signIn`.
    const uid = sessions.uidOfToken('signIn', token);
    if (!uid) throw refusal('invalid-custom-token', 'This token is forged, expired or no longer valid.');
    return sessions.start(uid);
  }),

  signInWithPassword: forAnyone(
    { email: z.string(), password: z.string() },
    async ({ email, password }, backend) => {
      const { accounts, sessions } = backend;
      if (!z.email().safeParse(email.trim()).success) {
        throw refusal('invalid-email', `"${email}" is no e-mail address.`);
      }
      const uid = accounts.uidOfEmail(email);
      // An account without a password, such as one created by phone code, gets the same answer as
      // no account.
      if (!uid || !accounts.get(uid)?.passwordHash)
        throw refusal('user-not-found', 'No account has this address.');
      const answer = await checkPassword(backend, uid, password);
      if (answer === 'blocked') throw refusal('too-many-requests', 'Too many tries. Wait a while.');
      if (answer === 'wrong') throw refusal('wrong-password', 'Wrong password.');
      return sessions.start(uid);
    },
  ),

  sendPhoneCode: forAnyone({ phone: z.string() }, ({ phone }, { phoneCodes }) => {
    if (!z.e164().safeParse(phone).success) throw refusal('invalid-phone-number', `${phone} is no number.`);
    phoneCodes.send(phone);
    // The number itself serves as the id, which is why the two calls that take it back rename it
    // to `phone`.
    return { verificationId: phone };
  }),

  signInWithPhoneCode: forAnyone(
    { verificationId: z.string(), code: z.string() },
    ({ verificationId: phone, code }, backend) => {
      useCode(backend, phone, code);
      // An unknown number gets its account here, only after the code was accepted.
      return backend.sessions.start(backend.accounts.uidOfPhone(phone) ?? backend.accounts.create({ phone }));
    },
  ),

  refresh: forAnyone({ refreshToken: z.string() }, ({ refreshToken }, { sessions }) =>
    sessions.renew(refreshToken),
  ),

  getUser: forUser({}, (_, { uid, accounts }) => userOf(accounts, uid)),

  updateProfile: forUser({ displayName: z.string() }, ({ displayName }, { uid, accounts }) => {
    accounts.update(uid, { displayName });
    return userOf(accounts, uid);
  }),

  updatePhoneNumber: forUser(
    { verificationId: z.string(), code: z.string() },
    ({ verificationId: phone, code }, { uid, ...backend }) => {
      // Checked before the owner, so nobody finds out whether a number is in use without having
      // its code.
      useCode(backend, phone, code);
      const owner = backend.accounts.uidOfPhone(phone);
      // The caller's own number is no conflict and is simply set again.
      if (owner && owner !== uid) {
        throw refusal('credential-already-in-use', 'Another account has this number.');
      }
      backend.accounts.setPhone(uid, phone);
      return userOf(backend.accounts, uid);
    },
  ),

  sendEmailVerification: forUser({}, (_, { uid, accounts, outbox, sessions, url }) => {
    const address = accounts.get(uid)?.email;
    if (!address) throw refusal('missing-email', 'This account has no e-mail address.');
    const link = `${url}/verify-email?token=${sessions.createToken('verifyEmail', uid)}`;
    outbox.add({ kind: 'mail', to: address, text: 'Confirm your e-mail address for Brivet.', link });
  }),
};

/**
 * Returns nothing when the code is accepted and throws otherwise, so callers may go on right after
 * it.
 */
function useCode({ phoneCodes }: Backend, phone: string, code: string) {
  const answer = phoneCodes.check(phone, code);
  if (answer === 'wrong') throw refusal('invalid-verification-code', 'The code is wrong.');
  if (answer === 'expired') throw refusal('code-expired', 'The code has expired. Ask for a new one.');
}

/**
 * Reads the account afresh, so an answer after an update shows the new values.
 */
function userOf(accounts: Backend['accounts'], uid: string) {
  const account = accounts.get(uid);
  if (!account) throw refusal('user-not-found', 'This account does not exist any more.');
  return toAuthUser(uid, account);
}
