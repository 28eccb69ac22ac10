/*
 * Answers the calls with which people look each other up, edit their own profile and username,
 * change their e-mail address or phone number, register for pushes, export their data and delete
 * their account. Each entry joins a contract to a handler that gets the payload and the caller,
 * and the caller brings the stores that hold the state. A handler answers with data, with nothing,
 * or with a refusal that it returns. Checking and setting a username share one function, so both
 * give the same verdict.
 */
import * as account from '../../src/account/contract';
import * as people from '../../src/people/contract';
import * as profile from '../../src/profile/contract';
import * as session from '../../src/session/contract';
import type { Caller } from '../backend';
import { conversationsIn } from '../conversations';
import { answerAnyone, answerUser, notSignedIn, refuse, type ServerFunctions } from '../defineFunctions';
import { groupsIn } from '../groups';
import { momentsIn } from '../moments';
import { addressBooks, describePerson, findByUsername, type UserDocument } from '../people';
import { quorvaleIn } from '../quorvale';

export const accountFunctions: ServerFunctions = {
  fetchUserV2: answerUser(people.fetchUserV2, ({ user_uid }, { uid, documents }) => {
    const data = describePerson(documents, user_uid, uid);
    return data ? { data } : refuse(404, 'There is no such person.');
  }),

  fetchUsers: answerUser(people.fetchUsers, ({ user_uids }, { uid, documents }) => ({
    data: user_uids.map((user) => describePerson(documents, user, uid)).filter((user) => user !== undefined),
  })),

  changeProfileInfo: answerUser(profile.changeProfileInfo, (changes, { uid, documents }) => {
    // The path comes from the caller's uid and not from the payload, so people change only their
    // own document.
    documents.update(`users/${uid}`, changes);
    return { success: true as const };
  }),

  setUserPreferences: answerUser(account.setUserPreferences, ({ preferences }, { uid, documents }) => {
    // Keeps the part after the first dot as the key: a type `a.b` with value false becomes `['b',
    // false]`. If a key comes twice, the later value wins.
    const changes = preferences.map(({ type, value }) => [type.split('.')[1], value]);
    const present = documents.get<UserDocument>(`users/${uid}`)?.notification_preferences;
    // Merges by hand so that preferences the phone did not send keep their value: `{ a: true, b:
    // true }` with `b` set to false becomes `{ a: true, b: false }`. With nothing stored yet, the
    // spread of undefined adds nothing.
    documents.update(`users/${uid}`, {
      notification_preferences: { ...present, ...Object.fromEntries(changes) },
    });
  }),

  validateUsername: answerUser(profile.validateUsername, checkUsername),
  validateUsernameV2: answerUser(profile.validateUsername, checkUsername),
  setUsername: answerUser(profile.setUsername, setUsername),
  setUsernameV2: answerUser(profile.setUsername, setUsername),

  updateEmailAddress: answerUser(account.updateEmailAddress, ({ email }, caller) => {
    const { uid, signedInAt, accounts, sessions } = caller;
    // Or whoever gets hold of a phone for a moment could take the account over.
    if (Date.now() - signedInAt > SIGN_IN_IS_RECENT_MS) return refuse(401, 'Sign in again first.');
    const owner = accounts.uidOfEmail(email);
    // The caller's own address passes, so a repeated request succeeds too.
    if (owner && owner !== uid) return refuse(601, 'Another account has this address.');
    accounts.setEmail(uid, email);
    // A token of the kind that `signInWithCustomToken` exchanges for a session.
    return { token: sessions.createToken('signIn', uid) };
  }),

  verifyEditedPhoneNumber: answerUser(
    account.verifyEditedPhoneNumber,
    ({ phone, verification_code }, { uid, accounts, phoneCodes }) => {
      // The code comes before the look at the owner, so only somebody who holds the number's code
      // learns that it is taken.
      const answer = phoneCodes.check(phone, verification_code, uid);
      if (answer !== 'right') return { status: 400, error: `The code is ${answer}.` };
      const owner = accounts.uidOfPhone(phone);
      if (owner && owner !== uid) return { status: 400, error: 'Another account has this number.' };
      accounts.setPhone(uid, phone);
    },
  ),

  setNotificationToken: answerAnyone(
    session.setNotificationToken,
    ({ notification_token, installation_id }, { uid, pushes }) => {
      // Registering and unregistering must arrive at the same name, or the old registration would
      // stay.
      const installation = installation_id || `installation of ${uid}`;
      // Also called right after the account was deleted, with the token of nobody.
      if (!notification_token) return pushes.unregister(installation);
      // Has to stay below the unregistering, which also works without a signed-in caller.
      if (!uid) throw notSignedIn();
      pushes.register(installation, { uid, token: notification_token });
    },
  ),

  deleteUserAccount: answerUser(account.deleteUserAccount, (_, caller) => {
    const { uid, accounts, documents, files, pushes } = caller;
    pushes.unregisterAllOf(uid);
    const groups = groupsIn(caller);
    for (const { id } of groups.listOf(uid)) groups.removeUser(id, uid, uid, true);
    conversationsIn(documents).removeAllOf(uid);
    momentsIn(caller).removeAllOf(uid);
    quorvaleIn(caller).removeAllOf(uid);
    for (const { path, data, database } of documents.all()) {
      // For example, `users/ben/x/ada` gives root `users`, owner `ben` and other `ada`, so it goes
      // when ada does. Shorter paths leave `other` undefined, which matches nobody.
      const [root, owner, , other] = path.split('/');
      const isTheirs = (root === 'users' || root === 'history') && owner === uid;
      // What others keep under this person's uid: friendship, requests, a block, a view of their moment.
      const isNamedAfterThem = (root === 'users' || root === 'moments') && other === uid;
      const isReaction = root === 'moments' && data.user === uid;
      const isInvite = root === 'inviteTokens' && data.uid === uid;
      // The database goes along with the path because the sweep runs over documents of more than
      // one database.
      if (isTheirs || isNamedAfterThem || isReaction || isInvite) documents.delete(path, database);
    }
    addressBooks(documents).delete(uid);
    files.removeFolder(`users/${uid}`);
    // Comes last: if an earlier step throws, the account is still there and the call can be
    // repeated.
    accounts.delete(uid);
  }),

  sendSupportMessage: answerUser(account.sendSupportMessage, ({ body, ...message }, { uid, outbox }) => {
    outbox.add({ kind: 'report', to: 'support', text: body, data: { uid, ...message } });
  }),

  /** The first request has the archive mailed; each later one opens it as it is by then. */
  requestUserDataExport: answerUser(account.requestUserDataExport, ({ email }, caller) => {
    const { uid, documents, files, outbox } = caller;
    const place = { bucket: 'default', path: `users/${uid}/export.json` };
    // Must be read before `files.put`, after which the place has an address and even a first
    // request would look like a later one.
    const isKnown = files.addressOf(place) !== undefined;
    // Takes `users/ada` and `history/ada/entries/1`, but not `users/ben/x/ada`, which belongs to
    // ben.
    const isTheirs = (path: string) => path === `users/${uid}` || path.split('/')[1] === uid;
    const archive = documents.all().filter(({ path, database }) => database !== 'private' && isTheirs(path));
    const link = files.put(place, JSON.stringify(archive, null, 2));
    if (isKnown) return { data: { status: 'completed' as const, file_url: link } };
    outbox.add({ kind: 'mail', to: email, text: 'Your Brivet archive is ready.', link });
    return { data: { status: 'pending' as const } };
  }),
};

/**
 * 300,000 ms. The comparison is strict, so a sign-in exactly five minutes old still counts as
 * recent.
 */
const SIGN_IN_IS_RECENT_MS = 5 * 60 * 1000;

/**
 * One letter, 1 to 18 characters and a last letter or digit make 3 to 20 in all: `a.b` fits, `ab`
 * and `ab_` do not. Capitals fail as well.
 */
const USERNAME = /^[a-z][a-z0-9._]{1,18}[a-z0-9]$/;
/**
 * Not anchored, so it also catches these words inside a longer name, such as `supporter`.
 */
const RESERVED = /brivet|admin|support/;
const NOT_ALLOWED = 601;

function checkUsername({ username }: { username: string }, { uid, documents }: Caller) {
  // The second pattern refuses two separators in a row, as in `a._b`, which the first one lets
  // through.
  if (!USERNAME.test(username) || /[._]{2}/.test(username)) return refuse(400, 'Invalid username');
  if (RESERVED.test(username)) return refuse(NOT_ALLOWED, 'Username not allowed');
  const owner = findByUsername(documents, username);
  // Whoever owns the name may ask for it again. Falling off the end means that the name is free.
  if (owner && owner.uid !== uid) return refuse(401, 'Username taken');
}

function setUsername({ username }: { username: string }, caller: Caller) {
  const { uid, documents } = caller;
  const present = documents.get<UserDocument>(`users/${uid}`)?.username;
  if (present && present !== username) return refuse(400, 'A username cannot be changed.');
  // Repeats the check because a name that was free when the phone validated it may be taken by
  // now.
  const refusal = checkUsername({ username }, caller);
  if (refusal) return refusal;
  documents.update(`users/${uid}`, { username });
}
