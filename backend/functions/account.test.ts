/*
 * Tests the account functions through the app's own sign-in and function calls, against a test
 * backend that is reset before each test. `call` goes out with whoever is signed in at that
 * moment, at first Ada, while `callAs` names the uid itself. The tests cover changes of address
 * and number, what a token can't do without a recent sign-in, and the export and deletion of all
 * data.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import {
  getCurrentUser,
  getIdToken,
  reauthenticate,
  signInWithCustomToken,
  signInWithEmailAndPassword,
} from '../../src/native/auth';
import { callFunction } from '../../src/native/functions';
import type { MomentEntry } from '../momentEntries';
import type { UserDocument } from '../people';
import { READY_PASSWORD } from '../readyPeople';

const backend = startTestBackend();

beforeEach(async () => {
  await backend().reset();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});

/**
 * Joins the fields of several functions' answers. The cast in `call` checks nothing, so a field
 * that a function doesn't send is simply `undefined`.
 */
interface Body {
  status: number;
  token: string;
  data: { status: string; file_url: string };
}
const call = async (name: string, payload: object = {}) => (await callFunction(name, payload)).data as Body;
const latest = (to: string) => backend().outbox.list(to)[0];

test('address and number change only to free ones, and the sign-in follows', async () => {
  // An address in use answers 601, a number in use 600. One's own address counts as free, and
  // keeps its verified state.
  expect(await call('updateEmailAddress', { email: 'ben@example.com' })).toMatchObject({ status: 601 });
  expect(await call('updateEmailAddress', { email: 'ada@example.com' })).toMatchObject({ status: 200 });
  expect(getCurrentUser()?.emailVerified).toBe(true);
  // The change answers with a token to sign in with again; the user then has the new address,
  // which is not verified yet.
  await signInWithCustomToken((await call('updateEmailAddress', { email: 'ada@new.example.com' })).token);
  expect(getCurrentUser()).toMatchObject({ uid: 'ada', email: 'ada@new.example.com', emailVerified: false });

  const request = (phone: string) => call('sendVerificationCode', { phone, operation: 'change_number' });
  expect(await request('+12025550102')).toMatchObject({ status: 600 });
  const phone = '+12025550155';
  await request(phone);
  // Read from the outbox, where the test backend keeps what it would have sent. The refused check
  // below doesn't use the code up, since the same code works right after it.
  const verification_code = latest(phone)?.code;
  // A code for a change of number signs nobody in.
  expect(await call('checkVerificationCode', { phone, verification_code })).toMatchObject({ status: 400 });
  expect(await call('verifyEditedPhoneNumber', { phone, verification_code })).toMatchObject({ status: 200 });
  expect(backend().documents.get('users/ada')).toMatchObject({ phone });
});

test('a token alone takes nobody’s account over', async () => {
  const steal = (name: string, payload: object) => callAs(backend(), 'ada', name, payload);
  expect(await steal('updateEmailAddress', { email: 'eve@example.com' })).toMatchObject({ status: 401 });
  const link = { email: 'ada@example.com', password: READY_PASSWORD };
  // Each round spoils one half of the right pair, first the address and then the password, so both
  // must be right for the link to succeed.
  for (const change of [{ email: 'eve@example.com' }, { password: 'known to Eve' }]) {
    expect(await steal('linkEmailPassword', { ...link, ...change })).toMatchObject({ status: 400 });
  }
  // The answer to the first try got lost.
  expect(await steal('linkEmailPassword', link)).toMatchObject({ status: 200 });
  await signInWithEmailAndPassword(link.email, link.password);

  // Stops the clock ten minutes ahead, when the sign-in from `beforeEach` no longer counts as
  // recent.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
  // Even a newly issued token doesn't help: the call below is refused until the password is given
  // again.
  await getIdToken(true);
  const email = 'ada@new.example.com';
  expect(await call('updateEmailAddress', { email })).toMatchObject({ status: 401 });
  await reauthenticate(READY_PASSWORD);
  expect(await call('updateEmailAddress', { email })).toMatchObject({ status: 200 });
  clock.mockRestore();
});

test('an account takes its data along and leaves nothing behind', async () => {
  // The first request only starts the export; the second finds it done and gets the address of the
  // file.
  expect((await call('requestUserDataExport', { email: 'ada@example.com' })).data.status).toBe('pending');
  const { file_url } = (await call('requestUserDataExport', { email: 'ada@example.com' })).data;
  const archive: { path: string }[] = await (await fetch(file_url)).json();
  const paths = archive.map(({ path }) => path);
  expect(paths).toEqual(expect.arrayContaining(['users/ada', 'users/ada/friends/ben']));
  // The second part of a path is the owner, as in `users/ada/friends/ben`, so nothing from another
  // person's documents may be in the archive.
  expect(paths.filter((path) => path.split('/')[1] !== 'ada')).toEqual([]);

  // Ben's history holds his own moments and those he received, so both can be found there by their
  // `user`.
  const findMomentOf = (uid: string) =>
    backend()
      .documents.list<MomentEntry>('history/ben/entries', 'brivet')
      .find(({ data }) => data.user === uid)?.id;
  const [hers, his] = [findMomentOf('ada'), findMomentOf('ben')];
  // From here on Ada leaves traces of many kinds, also in places that belong to others: reactions,
  // a view, a push token, a group message and contacts.
  await call('reactToMoment', { moment_uid: his, owner_uid: 'ben', reaction: '🔥' });
  await call('markMomentAsViewed', { moment_uid: his });
  await callAs(backend(), 'ben', 'reactToMoment', { moment_uid: hers, owner_uid: 'ada', reaction: '🔥' });
  await call('setNotificationToken', { notification_token: 'abc', installation_id: 'phone' });
  const [group] = backend().documents.list('groups', 'private');
  await call('postMomentV2', {
    thumbnail_url: `${backend().url}/photos/1.jpg`,
    md5: 'to group',
    caption: 'Told the group',
    recipients: [],
    group: { id: group?.id, message_client_token: '' },
  });
  await call('suggestFriends', { contacts: ['+12025550102'] });
  // Fetched before the deletion, as the user document that names the picture is gone afterwards.
  const picture = backend().documents.get<UserDocument>('users/ada')?.profile_picture_url ?? '';
  expect(await call('deleteUserAccount')).toMatchObject({ status: 200 });
  const traces = backend().documents.all();
  // Also catches her id further down in the documents of others, as in `users/ben/friends/ada`.
  // The checks below look for traces in the data and under her moment's id.
  expect(traces.filter(({ path }) => path.includes('/ada'))).toEqual([]);
  expect(JSON.stringify(traces)).not.toContain('Told the group');
  expect(traces.filter(({ data }) => data.user === 'ada' || data.uid === 'ada')).toEqual([]);
  expect(traces.filter(({ path }) => path.startsWith(`moments/${hers}`))).toEqual([]);
  // Ben keeps a note that her moment was deleted, while his own moment stays in his history.
  expect(backend().documents.get(`users/ben/deleted_moments/${hers}`)).toBeDefined();
  expect(backend().documents.get(`history/ben/entries/${his}`, 'brivet')).toBeDefined();
  expect([(await fetch(picture)).status, (await fetch(file_url)).status]).toEqual([404, 404]);
  // The app takes its push token back once more, with the credentials of nobody.
  const push = { notification_token: null, installation_id: 'phone' };
  expect(await call('setNotificationToken', push)).toMatchObject({ status: 200 });
  // Only taking a token back works without a sign-in. Setting a real one makes the call itself
  // fail, instead of answering with a status.
  await expect(call('setNotificationToken', { ...push, notification_token: 'abc' })).rejects.toThrow();
});
