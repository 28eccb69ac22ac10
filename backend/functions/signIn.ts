/*
 * Answers the requests of the sign-in pages, from the first phone number or email address to a
 * finished account. Callers prove themselves by a texted code or a password and get a `signIn`
 * token in return. An account may exist before it is finished: while `temp` is true in its user
 * document, creating it again is let through, and `finalizeTemporaryUser` ends that state.
 * Expected failures go back through `refuse`, with a code of their own where the pages have to
 * take another path.
 */
import * as login from '../../src/login/contract';
import * as session from '../../src/session/contract';
import type { Backend } from '../backend';
import { answerAnyone, answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { checkPassword, hashPassword } from '../passwords';

// What the sign-in pages tell apart beside 200.
const ACCOUNT_EXISTS = 600;
/**
 * Also given for an account that exists but lacks what the request needs: a password to sign in
 * with, or an address to mail to.
 */
const NO_ACCOUNT = 601;
/**
 * Takes the place of a text message: when this goes back, no code has been sent.
 */
const USE_PASSWORD = 602;

export const signInFunctions: ServerFunctions = {
  sendVerificationCode: answerAnyone(
    session.sendVerificationCode,
    ({ phone, operation, use_password_if_available }, { uid, accounts, documents, phoneCodes }) => {
      const owner = accounts.uidOfPhone(phone);
      // A missing user document counts as finished, since only a true `temp` keeps an account open
      // for another `create_account`.
      const isFinished = owner !== undefined && !documents.get<{ temp?: boolean }>(`users/${owner}`)?.temp;

      if (operation === 'change_number') {
        // Somebody's own present number passes, and so does one without an owner.
        if (owner && owner !== uid) return refuse(ACCOUNT_EXISTS);
        phoneCodes.send(phone, uid);
        return { method: 'sms' };
      }
      if (operation === 'create_account' && isFinished) return refuse(ACCOUNT_EXISTS);
      if (operation === 'sign_in' && !owner) return refuse(NO_ACCOUNT);
      const hasPassword = owner !== undefined && accounts.get(owner)?.passwordHash !== undefined;
      // Someone new has no password to be asked for.
      if (operation !== 'create_account' && use_password_if_available && hasPassword)
        return refuse(USE_PASSWORD);
      phoneCodes.send(phone);
      return { method: 'sms' };
    },
  ),

  checkVerificationCode: answerAnyone(
    login.checkVerificationCode,
    ({ phone, verification_code }, { accounts, phoneCodes, sessions }) => {
      const answer = phoneCodes.check(phone, verification_code);
      if (answer !== 'right') return refuse(400, `The code is ${answer}.`);
      // Signing in and signing up meet here: a number without an account gets one now, so asking
      // for the code alone creates nothing.
      return {
        token: sessions.createToken('signIn', accounts.uidOfPhone(phone) ?? accounts.create({ phone })),
      };
    },
  ),

  validateEmailAddress: answerAnyone(login.validateEmailAddress, ({ email, operation }, { accounts }) => {
    // An unfinished account counts as known here, unlike with phone numbers. Any other operation
    // passes without a check.
    const isKnown = accounts.uidOfEmail(email) !== undefined;
    if (operation === 'create_account' && isKnown) return refuse(ACCOUNT_EXISTS);
    if (operation === 'sign_in' && !isKnown) return refuse(NO_ACCOUNT);
  }),

  createAccountWithEmailPassword: answerAnyone(login.createAccountWithEmailPassword, createAccount),
  createAccountWithEmailPasswordV2: answerAnyone(login.createAccountWithEmailPassword, createAccount),

  signInWithPhonePassword: answerAnyone(
    login.signInWithPhonePassword,
    async ({ phone, password }, caller) => {
      const { accounts, sessions } = caller;
      const uid = accounts.uidOfPhone(phone);
      if (!uid || !accounts.get(uid)?.passwordHash)
        return refuse(NO_ACCOUNT, 'This number has no account with a password.');
      const answer = await checkPassword(caller, uid, password);
      if (answer === 'blocked') return refuse(429, 'Too many tries. Wait a few minutes.');
      if (answer === 'wrong') return refuse(400, 'Wrong password.');
      return { token: sessions.createToken('signIn', uid) };
    },
  ),

  sendPasswordResetEmail: answerAnyone(
    login.sendPasswordResetEmail,
    (account, { accounts, outbox, sessions, url }) => {
      const uid =
        'email' in account ? accounts.uidOfEmail(account.email) : accounts.uidOfPhone(account.phone);
      // The mail goes to the address stored with the account, so a request by phone number works
      // too, provided that account has an email address.
      const address = uid && accounts.get(uid)?.email;
      if (!address) return refuse(NO_ACCOUNT, 'No account has this address.');
      const link = `${url}/reset-password?token=${sessions.createToken('resetPassword', uid)}`;
      outbox.add({ kind: 'mail', to: address, text: 'Choose a new password for Brivet.', link });
    },
  ),

  linkEmailPassword: answerUser(login.linkEmailPassword, async ({ email, password }, caller) => {
    const { uid, accounts, sessions } = caller;
    if (password.length < login.SHORTEST_PASSWORD) return refuse(400, 'The password is too short.');
    const passwordHash = await hashPassword(password);
    // Looked up after the slow hashing. From here to the writes below nothing is awaited for an
    // account without a password, so no other request can take the address in between.
    const owner = accounts.uidOfEmail(email);
    if (accounts.get(uid)?.passwordHash) {
      // The second try of somebody who lost the first answer.
      const isSame = owner === uid && (await checkPassword(caller, uid, password)) === 'right';
      // Another address, a wrong password and a blocked try all end here.
      if (!isSame) return refuse(400, 'This account has a password already.');
      return { token: sessions.createToken('signIn', uid) };
    }
    if (owner && owner !== uid) return refuse(ACCOUNT_EXISTS, 'Another account has this address.');
    accounts.setEmail(uid, email);
    accounts.update(uid, { passwordHash });
    return { token: sessions.createToken('signIn', uid) };
  }),

  finalizeTemporaryUser: answerUser(
    login.finalizeTemporaryUser,
    ({ first_name, last_name }, { uid, documents }) => {
      if (!first_name) return refuse(400, 'Enter your first name.');
      // From now on `create_account` for this number and `createAccount` for this address answer
      // 600.
      documents.update(`users/${uid}`, { first_name, last_name, temp: false });
      return { data: { is_invite: false } };
    },
  ),

  setClientData: answerAnyone(session.setClientData, () => {}),
};

async function createAccount({ email, password }: { email: string; password: string }, backend: Backend) {
  const { accounts, documents, sessions } = backend;
  if (password.length < login.SHORTEST_PASSWORD) return refuse(400, 'The password is too short.');
  const passwordHash = await hashPassword(password);
  const owner = accounts.uidOfEmail(email);
  if (owner) {
    // A phone that never heard of its new account asks for it again.
    const isNew = documents.get<{ temp?: boolean }>(`users/${owner}`)?.temp;
    // `temp` is looked at first, so a finished account is refused without its password being
    // tried. With `temp` true and the right password, the second try gets a token for the same
    // account instead of a duplicate.
    if (isNew && (await checkPassword(backend, owner, password)) === 'right') {
      return { token: sessions.createToken('signIn', owner) };
    }
    return refuse(ACCOUNT_EXISTS, 'An account has this address already.');
  }
  return { token: sessions.createToken('signIn', accounts.create({ email, passwordHash })) };
}
