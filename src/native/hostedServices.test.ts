/*
 * Runs sign-in, server functions, storage and push messages as the browser has them against a
 * running test backend. The tests share that backend, one signed-in session and one `phone`, so
 * the backend is reset before each test, and the phone is put online and signed out after it.
 * Where an answer has to fail or wait in a certain way, a test points `setBackendUrl` at a small
 * server of its own and back again.
 */
import { once } from 'node:events';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import * as auth from './auth';
import { backendUrl, setBackendUrl } from './browser/backend';
import { phone } from './browser/phone';
import { writeText } from './files';
import { callFunction } from './functions';
import * as messaging from './messaging';
import { deleteObject, getDownloadUrl, uploadFile } from './storage';

const backend = startTestBackend();

const ADA = '+12025550101';
const NEW_NUMBER = '+12025550177';

const signInAs = (name: string) => auth.signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);
/**
 * Counts on the outbox listing the newest message first.
 */
const latestCode = (to: string) => backend().outbox.list(to)[0]?.code ?? '';
/**
 * Turns either outcome into a value and so never rejects for an error object. A success gets a
 * text of its own, so that a failure which fails to come is noticed.
 */
const codeOf = (promise: Promise<unknown>) =>
  promise.then(
    () => 'no failure',
    (error) => error.code,
  );
/**
 * `status` is part of the answer: a refusal such as 600 arrives here as a result, while errors of
 * the call itself are thrown.
 */
const call = async (name: string, payload: object = {}) =>
  (await callFunction(name, payload)).data as {
    status: number;
    token: string;
    errors?: string[];
    data?: object;
  };

/** The same phone after a restart of the app: only what it has stored is left. */
const restartApp = (): typeof auth => {
  let restarted = auth;
  // An isolated registry loads `auth` afresh, with none of the variables of the copy in use.
  jest.isolateModules(() => {
    restarted = require('./auth');
    // The fresh copy of this module has not been told the test backend's address.
    require('./browser/backend').setBackendUrl(backendUrl());
  });
  return restarted;
};

const nextReport = (listen: typeof auth.onAuthStateChanged) =>
  new Promise<auth.AuthUser | null>((resolve) => {
    // The callback needs `stop`, so this works only with listeners that are first called after
    // `listen` has returned.
    const stop = listen((user) => {
      stop();
      resolve(user);
    });
  });

beforeEach(() => backend().reset());

afterEach(async () => {
  // Comes first, so that signing out already has the network back.
  phone.online = true;
  await auth.signOut();
});

test('an answer that breaks off half-way signs nobody out', async () => {
  await signInAs('ada');
  const address = backendUrl();
  const breaking = createServer((_request, response) => {
    // Promises 100 bytes, but the connection ends after one: the status says success and the body
    // never becomes complete.
    response.writeHead(200, { 'content-length': 100 });
    response.write('{', () => response.destroy());
  });
  await new Promise<void>((resolve) => breaking.listen(0, resolve));
  setBackendUrl(`http://localhost:${(breaking.address() as AddressInfo).port}`);
  const failure = await codeOf(auth.getIdToken(true));
  // Set back before the first expectation: one that fails ends the test and would leave the next
  // ones with the wrong address.
  setBackendUrl(address);
  breaking.close();
  expect(failure).toBe('auth/network-request-failed');
  expect(auth.getCurrentUser()?.uid).toBe('ada');
});

test('a session outlives a restart, also without a network, and ends with a new password', async () => {
  expect(await codeOf(auth.signInWithEmailAndPassword('ada@example.com', 'wrong'))).toBe(
    'auth/wrong-password',
  );
  expect(await codeOf(auth.signInWithEmailAndPassword('eve@example.com', 'wrong'))).toBe(
    'auth/user-not-found',
  );
  await signInAs('ada');

  // Offline before the restart, so the user reported below can only come from what the phone has
  // stored.
  phone.online = false;
  const offline = restartApp();
  expect(await nextReport(offline.onAuthStateChanged)).toMatchObject({
    uid: 'ada',
    displayName: 'Ada Okafor',
  });
  expect(await codeOf(auth.getIdToken(true))).toBe('auth/network-request-failed');
  expect(auth.getCurrentUser()?.uid).toBe('ada');
  phone.online = true;

  // Whoever has guessed too often needs the mail most.
  const guess = () => codeOf(auth.signInWithEmailAndPassword('ada@example.com', 'wrong'));
  // Ten wrong guesses in a row; the next one is refused for their number, no longer for the
  // password.
  for (let guesses = 0; guesses < 10; guesses++) await guess();
  expect(await guess()).toBe('auth/too-many-requests');
  await call('sendPasswordResetEmail', { email: 'Ada@example.com' });
  const { searchParams } = new URL(backend().outbox.list('ada@example.com')[0]?.link ?? '');
  const choose = (password: string) =>
    fetch(`${backendUrl()}/reset-password`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ token: searchParams.get('token'), password }),
    });
  await choose('another password');
  // The link is spent.
  await choose('a third password');

  // Listens before the call below, because it is that call which finds out that the session is
  // over.
  const signedOut = new Promise((resolve) =>
    auth.onAuthStateChanged((user) => user === null && resolve(true)),
  );
  // The new password has ended the session, so the old token can't be renewed. `callFunction`
  // reports this as "unavailable" and not as an answer.
  expect(await codeOf(call('fetchUserV2', { user_uid: 'ben' }))).toBe('unavailable');
  await signedOut;
  // Proves three things: the first choice was stored, the spent link changed nothing, and the
  // reset lifted the block that the guesses had caused.
  await auth.signInWithEmailAndPassword('ada@example.com', 'another password');
});

test('a number is proved by its latest code, once, and not by guessing', async () => {
  await auth.signInWithPhoneNumber(NEW_NUMBER);
  const outdated = latestCode(NEW_NUMBER);
  const confirmation = await auth.signInWithPhoneNumber(NEW_NUMBER);
  const code = latestCode(NEW_NUMBER);
  // Two codes can be equal by chance, and then the outdated one would rightly be accepted.
  if (outdated !== code)
    expect(await codeOf(confirmation.confirm(outdated))).toBe('auth/invalid-verification-code');
  await confirmation.confirm(code);
  expect(auth.getCurrentUser()).toMatchObject({ phoneNumber: NEW_NUMBER, providerIds: ['phone'] });
  expect(await codeOf(confirmation.confirm(code))).toBe('auth/code-expired');

  const guessed = await auth.signInWithPhoneNumber(ADA);
  // A guess that is certain to be wrong, whatever code was sent.
  const wrong = latestCode(ADA) === '000000' ? '111111' : '000000';
  for (let guess = 0; guess < 5; guess++) await codeOf(guessed.confirm(wrong));
  // Five wrong guesses use the code up: now even the right one is refused, and the session from
  // before stays.
  expect(await codeOf(guessed.confirm(latestCode(ADA)))).toBe('auth/code-expired');
  expect(auth.getCurrentUser()?.phoneNumber).toBe(NEW_NUMBER);
});

test('a new account by e-mail gets a name, a username and a confirmed address', async () => {
  const email = 'Noor@example.com';
  const password = 'long enough';
  expect(await call('validateEmailAddress', { email, operation: 'create_account' })).toMatchObject({
    status: 200,
  });
  expect(
    (await call('createAccountWithEmailPasswordV2', { email, password: 'short' })).token,
  ).toBeUndefined();
  const { token } = await call('createAccountWithEmailPasswordV2', { email, password });
  await auth.signInWithCustomToken(token);
  const { uid } = auth.getCurrentUser() as auth.AuthUser;
  expect(backend().documents.get(`users/${uid}`)).toMatchObject({ temp: true });
  // The same question was answered with 200 above; now the address belongs to an account.
  expect(await call('validateEmailAddress', { email, operation: 'create_account' })).toMatchObject({
    status: 600,
  });

  await call('finalizeTemporaryUser', { first_name: ' Noor ', last_name: 'Haddad' });
  // The order counts: "noor" is accepted, and the attempt after it must leave that name in place,
  // as the document shows below.
  for (const [username, status] of [
    ['ada', 401],
    ['n_.r', 400],
    ['brivet.team', 601],
    ['noor', 200],
    ['noor2', 400],
  ] as const) {
    expect([username, (await call('setUsername', { username })).status]).toEqual([username, status]);
  }
  expect(backend().documents.get(`users/${uid}`)).toMatchObject({
    first_name: 'Noor',
    temp: false,
    username: 'noor',
  });

  await auth.sendEmailVerification();
  await fetch(backend().outbox.list('noor@example.com')[0]?.link ?? '');
  // Opening the link changed the account on the server alone. The listener is there before
  // `reloadUser` fetches the change, so it can't miss the report.
  const changed = new Promise((resolve) =>
    auth.onUserChanged((user) => user?.emailVerified && resolve(true)),
  );
  await auth.reloadUser();
  await changed;
});

test('functions know their caller by the token alone and refuse what they do not understand', async () => {
  expect(await codeOf(call('fetchUserV2', { user_uid: 'ada' }))).toBe('unauthenticated');
  await signInAs('ben');
  // Ben names Ada's uid, yet it is his own name that changes: the token decides, not the payload.
  await call('changeProfileInfo', { uid: 'ada', first_name: 'Benny', last_name: 'Lindqvist' });
  expect(backend().documents.get('users/ada')).toMatchObject({ first_name: 'Ada' });
  expect(await call('fetchUserV2', { user_uid: 'ben' })).toMatchObject({ data: { first_name: 'Benny' } });

  // One level deeper than `notification_preferences.new_moments`, which is a valid type.
  const preferences = [{ type: 'notification_preferences.new_moments.x', value: false }];
  expect(await codeOf(call('setUserPreferences', { preferences }))).toBe('invalid-argument');
  await expect(call('flyToTheMoon')).rejects.toThrow('flyToTheMoon');
  // Plain objects inherit a property of this name, so a careless lookup would find a function to
  // call.
  await expect(call('constructor')).rejects.toThrow('constructor');

  const address = backendUrl();
  setBackendUrl('http://localhost:1');
  expect(await codeOf(call('fetchUserV2', { user_uid: 'ada' }))).toBe('unavailable');
  setBackendUrl(address);
});

test('a call that was begun for one person is not repeated in the name of the next', async () => {
  await signInAs('ada');
  const address = backendUrl();
  const waiting: ServerResponse[] = [];
  // Keeps each request waiting until the test answers it, which leaves time to change the user in
  // between.
  const forgetful = createServer((_request, response) => void waiting.push(response));
  await new Promise<void>((resolve) => forgetful.listen(0, resolve));
  setBackendUrl(`http://localhost:${(forgetful.address() as AddressInfo).port}`);
  const outcome = codeOf(call('changeProfileInfo', { first_name: 'Adaeze', last_name: 'Okafor' }));
  const renewal = codeOf(auth.getIdToken(true));
  // Both requests must have arrived here before the address changes, or they could reach the real
  // backend.
  while (waiting.length < 2) await once(forgetful, 'request');
  setBackendUrl(address);
  await signInAs('ben');
  // Begun while Ada's renewal still waits: Ben must get one of his own and not share in the
  // failure of hers.
  const renewalOfBen = codeOf(auth.getIdToken(true));
  // A 401 normally makes `callFunction` renew the token and ask again. By now the uid is Ben's, so
  // it gives up, and his name stays as it was.
  for (const response of waiting) response.writeHead(401).end('{}');
  forgetful.close();
  expect(await outcome).toBe('unavailable');
  expect(await renewal).not.toBe('no failure');
  expect(await renewalOfBen).toBe('no failure');
  expect(backend().documents.get('users/ben')).toMatchObject({ first_name: 'Ben' });
});

test('people write only to their own folder; a new upload gets a new address', async () => {
  await signInAs('ben');
  const uri = 'file:///cache/picture.jpg';
  const path = 'users/ben/public/picture.jpg';
  const read = async (address: string) => {
    const response = await fetch(address);
    return response.ok ? [response.headers.get('content-type'), await response.text()] : response.status;
  };

  await writeText(uri, 'first');
  expect(await uploadFile({ path, uri })).toEqual({ fullPath: path, size: 5 });
  const first = await getDownloadUrl({ path });
  // `writeText` stored the file as plain text, so the type served here is not taken from the local
  // content.
  expect(await read(first)).toEqual(['image/jpeg', 'first']);
  await writeText(uri, 'second');
  await uploadFile({ path, uri });
  const second = await getDownloadUrl({ path });
  expect([await read(first), await read(second)]).toEqual([404, ['image/jpeg', 'second']]);

  // Somebody else's folder, two ways of climbing out by "..", and a folder without a file name.
  for (const foreign of ['users/ada/x.jpg', 'users/ben/../ada/x.jpg', '../../x.jpg', 'users/ben/']) {
    expect([foreign, await codeOf(uploadFile({ path: foreign, uri }))]).toEqual([
      foreign,
      'storage/unauthorized',
    ]);
  }
  await deleteObject({ path });
  // Unlike `deleteFile` on the phone's own files, deleting what is gone counts as a failure here.
  expect(await codeOf(deleteObject({ path }))).toBe('storage/object-not-found');
  expect(await read(second)).toBe(404);
});

test('pushes reach the phone of whoever is signed in on it, if they want them', async () => {
  const messages: unknown[] = [];
  // `push` returns the new length, so this resolves with the second message.
  const all = new Promise<void>((resolve) => {
    messaging.onMessage((message) => messages.push(message) === 2 && resolve());
  });
  const register = async () =>
    call('setNotificationToken', {
      notification_token: await messaging.getToken(),
      installation_id: await messaging.getInstallationId(),
    });
  const { pushes } = backend();

  await signInAs('ben');
  await register();
  await signInAs('ada');
  // The same phone registers again, now for Ada, and from here on Ben's pushes must not reach it.
  await register();
  await call('setUserPreferences', {
    preferences: [{ type: 'notification_preferences.new_moments', value: false }],
  });

  // Sent first, so if it wrongly came through it would be among the two messages awaited.
  pushes.send('ben', { type: 'friend-request' }, 'For the former user');
  // Ada has switched off news of moments: the data still arrives, for the widget, but without a
  // notification to show.
  pushes.send('ada', { type: 'moment', moment: 'm1' }, 'For the widget alone');
  pushes.send('ada', { type: 'chat-message', conversationId: 'c1' }, 'Hello');
  await all;
  const messageId = expect.any(String);
  expect(messages).toEqual([
    { messageId, data: { type: 'moment', moment: 'm1' } },
    { messageId, data: { type: 'chat-message', conversationId: 'c1' }, notification: { body: 'Hello' } },
  ]);
});
