import * as login from '../../src/login/contract';
import * as session from '../../src/session/contract';
import type { Backend } from '../backend';
import { answerAnyone, answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { hashPassword, isPassword } from '../passwords';

// What the sign-in pages tell apart beside 200.
const ACCOUNT_EXISTS = 600;
const NO_ACCOUNT = 601;
const USE_PASSWORD = 602;

const SHORTEST_PASSWORD = 8;

export const signInFunctions: ServerFunctions = {
  sendVerificationCode: answerAnyone(
    session.sendVerificationCode,
    ({ phone, operation, use_password_if_available }, { uid, accounts, documents, phoneCodes }) => {
      const owner = accounts.uidOfPhone(phone);
      const isFinished = owner !== undefined && !documents.get<{ temp?: boolean }>(`users/${owner}`)?.temp;

      if (operation === 'change_number') {
        if (owner) return refuse(ACCOUNT_EXISTS);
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
      return {
        token: sessions.createToken('signIn', accounts.uidOfPhone(phone) ?? accounts.create({ phone })),
      };
    },
  ),

  validateEmailAddress: answerAnyone(login.validateEmailAddress, ({ email, operation }, { accounts }) => {
    const isKnown = accounts.uidOfEmail(email) !== undefined;
    if (operation === 'create_account' && isKnown) return refuse(ACCOUNT_EXISTS);
    if (operation === 'sign_in' && !isKnown) return refuse(NO_ACCOUNT);
  }),

  createAccountWithEmailPassword: answerAnyone(login.createAccountWithEmailPassword, createAccount),
  createAccountWithEmailPasswordV2: answerAnyone(login.createAccountWithEmailPassword, createAccount),

  signInWithPhonePassword: answerAnyone(
    login.signInWithPhonePassword,
    async ({ phone, password }, { accounts, sessions, passwordAttempts }) => {
      const uid = accounts.uidOfPhone(phone);
      const hash = uid && accounts.get(uid)?.passwordHash;
      if (!uid || !hash) return refuse(NO_ACCOUNT, 'This number has no account with a password.');
      if (passwordAttempts.isBlocked(uid)) return refuse(429, 'Too many tries. Wait a few minutes.');
      if (!(await isPassword(password, hash))) {
        passwordAttempts.failed(uid);
        return refuse(400, 'Wrong password.');
      }
      passwordAttempts.succeeded(uid);
      return { token: sessions.createToken('signIn', uid) };
    },
  ),

  sendPasswordResetEmail: answerAnyone(
    login.sendPasswordResetEmail,
    (account, { accounts, outbox, sessions, url }) => {
      const uid =
        'email' in account ? accounts.uidOfEmail(account.email) : accounts.uidOfPhone(account.phone);
      const address = uid && accounts.get(uid)?.email;
      if (!address) return refuse(NO_ACCOUNT, 'No account has this address.');
      const link = `${url}/reset-password?token=${sessions.createToken('resetPassword', uid)}`;
      outbox.add({ kind: 'mail', to: address, text: 'Choose a new password for Brivet.', link });
    },
  ),

  linkEmailPassword: answerUser(
    login.linkEmailPassword,
    async ({ email, password }, { uid, accounts, sessions }) => {
      if (password.length < SHORTEST_PASSWORD) return refuse(400, 'The password is too short.');
      const passwordHash = await hashPassword(password);
      const owner = accounts.uidOfEmail(email);
      if (owner && owner !== uid) return refuse(ACCOUNT_EXISTS, 'Another account has this address.');
      accounts.setEmail(uid, email);
      accounts.update(uid, { passwordHash });
      return { token: sessions.createToken('signIn', uid) };
    },
  ),

  finalizeTemporaryUser: answerUser(
    login.finalizeTemporaryUser,
    ({ first_name, last_name }, { uid, documents }) => {
      if (!first_name) return refuse(400, 'Enter your first name.');
      documents.update(`users/${uid}`, { first_name, last_name, temp: false });
      return { data: { is_invite: false } };
    },
  ),

  setClientData: answerAnyone(session.setClientData, () => {}),
};

async function createAccount(
  { email, password }: { email: string; password: string },
  { accounts, documents, sessions }: Backend,
) {
  if (password.length < SHORTEST_PASSWORD) return refuse(400, 'The password is too short.');
  const passwordHash = await hashPassword(password);
  const owner = accounts.uidOfEmail(email);
  if (owner) {
    // A phone that never heard of its new account asks for it again.
    const isNew = documents.get<{ temp?: boolean }>(`users/${owner}`)?.temp;
    const ownHash = accounts.get(owner)?.passwordHash;
    if (isNew && ownHash && (await isPassword(password, ownHash))) {
      return { token: sessions.createToken('signIn', owner) };
    }
    return refuse(ACCOUNT_EXISTS, 'An account has this address already.');
  }
  return { token: sessions.createToken('signIn', accounts.create({ email, passwordHash })) };
}
