/*
 * Runs the session providers and watchers against a backend started within the test, and follows
 * one phone through sign-in, profile edits, sign-out and sessions that the server ends. Results
 * are read from the rendered text, from what the phone was asked to do, from files and local
 * stores, and from the backend's own data. The backend starts once for all tests, so changes to
 * its accounts outlast the test that made them, while the phone is signed out and its user data
 * cleared after each.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { z } from 'zod';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { type RunningBackend, startBackend } from '../../backend/server';
import { doesFileExist, getDirectoryPath } from '../core/files';
import { getCurrentLocalFcmTokenHash } from '../core/legacyStore';
import { clearMMKVUserData } from '../core/MMKVStorage';
import { QueryProvider } from '../core/queryCache';
import { override } from '../core/remoteConfig/service';
import { cache, cacheMMKV } from '../core/stores/cache';
import { createUnsentList } from '../core/stores/unsentList';
import { userPreferences, userPreferencesMMKV } from '../core/stores/userPreferences';
import * as auth from '../native/auth';
import {
  getCurrentUser,
  getIdToken,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
} from '../native/auth';
import { setBackendUrl } from '../native/browser/backend';
import { phoneActions } from '../native/browser/phoneActions';
import { collection, onSnapshot } from '../native/documents';
import { cacheDirectory, writeText } from '../native/files';
import { callFunction } from '../native/functions';
import { AuthProvider, useAuthState } from './AuthProvider';
import { CurrentUserProvider, useCurrentUser } from './CurrentUserProvider';
import { DailyReminderWatcher } from './DailyReminderWatcher';
import { NotificationTokenWatcher } from './NotificationTokenWatcher';

let backend: RunningBackend;
/**
 * Screen replaces this at every render. Read it afresh after each step, since a copy kept from
 * earlier holds old values.
 */
let session: ReturnType<typeof useAuthState> & ReturnType<typeof useCurrentUser>;
const widget: string[] = [];

const accountData = {
  startWidget: async () => void widget.push('start'),
  clearWidget: async () => void widget.push('clear'),
  // Fails on purpose: the sign-out tests below expect the rest of the cleanup to be done all the
  // same.
  clearGroupsDatabase: async () => {
    throw new Error('The database is broken.');
  },
};

function Screen() {
  session = { ...useAuthState(), ...useCurrentUser() };
  return <Text>{`${session.loggedIn}: ${session.currentUser?.first_name ?? 'nobody'}`}</Text>;
}

const openApp = () =>
  render(
    <QueryProvider>
      <AuthProvider accountData={accountData} onReady={() => {}}>
        <CurrentUserProvider>
          <NotificationTokenWatcher />
          <DailyReminderWatcher />
          <Screen />
        </CurrentUserProvider>
      </AuthProvider>
    </QueryProvider>,
  );

const signIn = (name: string) => signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);

/**
 * Other phone actions are recorded in the same list, so only those about reminders are compared.
 */
const reminderActions = () =>
  phoneActions.map(({ action }) => action).filter((action) => action.includes('Reminders'));

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is why the address is read from the running
  // backend afterwards.
  backend = await startBackend({ port: 0, folder: mkdtempSync(join(tmpdir(), 'brivet-')), fresh: true });
  setBackendUrl(backend.url);
  // Without the startup setting, opening the app would schedule nothing, and the tests on
  // reminders would have no first action to wait for.
  await override({
    daily_reminder_config: JSON.stringify({
      items: [{ day: 1 }],
      schedule_initial_reminders_on_startup: true,
    }),
  });
});
afterAll(() => backend.close());

beforeEach(() => {
  widget.length = 0;
  phoneActions.length = 0;
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(async () => {
  await signOut();
  clearMMKVUserData();
});

test('who left the onboarding halfway goes on with it', async () => {
  await signIn('ada');
  // Has to be stored before the app opens. Ada has a display name, so the stored step alone
  // decides that she isn't logged in, though her profile loads.
  userPreferences.setPersistedOnboardingStep('ada', 'friend');
  openApp();
  expect(await screen.findByText('false: Ada')).toBeTruthy();
  expect(userPreferences.getPersistedOnboardingStep('ada')).toBe('friend');
});

// With the sign-up finished, the lost name is put together from the record and given back to the
// account. With temp set, the user returns to onboarding and the account stays nameless.
test.each([
  [false, 'true: Ben', 'Ben Lindqvist'],
  [true, 'false: Ben', null],
])('an account without a name, sign-up unfinished: %s', async (temp, shown, displayName) => {
  // Without a display name the sign-in has to be resolved from the record, where temp is looked
  // up.
  backend.accounts.update('ben', { displayName: undefined });
  backend.documents.update('users/ben', { temp });
  await signIn('ben');
  openApp();
  expect(await screen.findByText(shown)).toBeTruthy();
  await waitFor(() => expect(getCurrentUser()?.displayName).toBe(displayName));
});

test('an edit of the profile wins over a read that began before it, and over a restart', async () => {
  await signIn('ada');
  const app = openApp();
  await screen.findByText('true: Ada');
  await act(async () => {
    // Not awaited yet, so the edit falls between the start of the read and its answer. Awaiting it
    // afterwards makes sure that the older answer has arrived before the name is checked.
    const reading = session.updateCurrentUser();
    session.mutateUser((profile) => {
      profile.first_name = 'Adanna';
    });
    await reading;
  });
  expect(await screen.findByText('true: Adanna')).toBeTruthy();
  // Unmounting drops the component state, so the reopened app can know the new name only from what
  // outlives it.
  app.unmount();
  openApp();
  expect(await screen.findByText('true: Adanna')).toBeTruthy();
});

test('an edit of a profile that has yet to arrive is not lost, and neither is the profile', async () => {
  await signIn('ada');
  openApp();
  await waitFor(() => expect(session.authUserId).toBe('ada'));
  // Proves that the edit really comes first: the user is known here, but the profile isn't.
  expect(session.currentUser).toBeUndefined();
  await act(async () =>
    session.mutateUser((profile) => {
      profile.first_name = 'Adanna';
    }),
  );
  expect(await screen.findByText('true: Adanna')).toBeTruthy();
});

test('reminders stop as soon as they are switched off', async () => {
  await signIn('ada');
  openApp();
  // Compares the whole list since the test began, so an action too many in one step shows in the
  // next.
  const seeActions = (...actions: string[]) => waitFor(() => expect(reminderActions()).toEqual(actions));
  const setReminders = (daily_reminder: boolean) =>
    act(async () =>
      session.mutateUser((profile) => {
        profile.notification_preferences = { daily_reminder };
      }),
    );
  await seeActions('scheduleReminders');
  await setReminders(false);
  await seeActions('scheduleReminders', 'removeAllReminders');
  await setReminders(true);
  await seeActions('scheduleReminders', 'removeAllReminders', 'scheduleReminders');
});

test('nothing of the former user stays, and the same user starts anew', async () => {
  // One file lies in the uploads folder and one in the cache folder, as the sign-out has to empty
  // both.
  const photos = [`${getDirectoryPath('uploads')}unsent.jpg`, `${cacheDirectory}taken.jpg`];
  await signIn('ada');
  openApp();
  await screen.findByText('true: Ada');
  // Waits until the server has accepted the token. Otherwise the hash could be null after the
  // sign-out simply because it had never been stored.
  await waitFor(async () => expect(await getCurrentLocalFcmTokenHash()).not.toBeNull());
  for (const photo of photos) await writeText(photo, 'photo');
  // Forgets the scheduling at the start, so that only the actions of the sign-out are compared.
  // The widget list is kept, which is why 'start' still leads it below.
  phoneActions.length = 0;

  await act(() => session.signOut());

  expect(await screen.findByText('false: nobody')).toBeTruthy();
  await waitFor(async () => expect(await Promise.all(photos.map(doesFileExist))).toEqual([false, false]));
  expect([...cacheMMKV.getAllKeys(), ...userPreferencesMMKV.getAllKeys()]).toEqual([]);
  expect(await getCurrentLocalFcmTokenHash()).toBeNull();
  expect(reminderActions()).toEqual(['removeAllReminders']);
  expect(widget).toEqual(['start', 'clear']);

  await act(() => signIn('ada'));
  // A sign-in while the app is open leaves loggedIn false, unlike an app opened with the session
  // already there.
  expect(await screen.findByText('false: Ada')).toBeTruthy();
  await waitFor(() => expect(widget).toEqual(['start', 'clear', 'start']));
  // The sign-out had cleared the hash, so a new one shows that the token was sent again.
  await waitFor(async () => expect(await getCurrentLocalFcmTokenHash()).not.toBeNull());
});

test('pushes reach the next user, though the line is too slow for the sign-out and fails at first after it', async () => {
  // The people whose token the server holds, as its device records name them.
  const getOwners = () =>
    backend.documents.list<{ uid: string }>('devices', 'private').map(({ data }) => data.uid);
  // Gives back a function that ends the outage.
  const setOutage = (outage: Parameters<typeof backend.outages.start>[1]) =>
    backend.outages.start('setNotificationToken', outage);
  await signIn('ada');
  openApp();
  await waitFor(() => expect(getOwners()).toEqual(['ada']));

  // The sign-out fails once and Ada stays, so the server has to end up with her token.
  jest.spyOn(auth, 'signOut').mockRejectedValueOnce(new Error('Not now.'));
  await act(() => expect(session.signOut()).rejects.toThrow());
  await waitFor(() => expect(getOwners()).toEqual(['ada']));

  // The sign-out must not wait for the slow answer: when it returns, the server still lists Ada.
  const hurry = setOutage({ delayMs: 5000 });
  await act(() => session.signOut());
  expect(getOwners()).toEqual(['ada']);
  hurry();
  const mend = setOutage({ fails: true });
  await act(() => signIn('ben'));
  // The server lets go of Ada's token, while Ben's can't get through yet.
  await waitFor(() => expect(getOwners()).toEqual([]));
  mend();
  // Nobody signs in again or reopens the app here. Ben's token arrives because registerForPushes
  // keeps trying after a failure that isn't a refusal.
  await waitFor(() => expect(getOwners()).toEqual(['ben']));
}, 30_000);

test('whoever deletes their account leaves no unsent photo, though the server ends the session first', async () => {
  const photo = `${getDirectoryPath('uploads')}unsent.jpg`;
  backend.accounts.create({ uid: 'cleo' });
  // With a display name the sign-in is resolved without a record, so the test needs only the
  // account and waits for "true" whatever name follows.
  backend.accounts.update('cleo', { displayName: 'Cleo' });
  await signInWithCustomToken(backend.sessions.createToken('signIn', 'cleo'));
  openApp();
  await screen.findByText(/^true/);
  await writeText(photo, 'photo');
  cache.addLocalMoment('cleo', 'md5', {
    upload_status: 'error',
    media_to_upload: { uri: photo },
    thumbnail_url: photo,
  });
  await callFunction('deleteUserAccount', {});
  // The phone learns from a forced token refresh that its session is over. The refresh may fail,
  // and only the missing user afterwards counts.
  await act(async () => void (await getIdToken(true).catch(() => {})));
  expect(getCurrentUser()).toBeNull();
  // The end of the session alone deletes nothing. The sign-out that follows has to find the photo
  // although nobody is signed in any more.
  expect(await doesFileExist(photo)).toBe(true);

  await act(() => session.signOut());
  await waitFor(async () => expect(await doesFileExist(photo)).toBe(false));
  expect(cacheMMKV.getAllKeys()).toEqual([]);
});

describe('a password changed elsewhere ends the session and hides what was not sent,', () => {
  const photo = `${getDirectoryPath('uploads')}unsent.jpg`;
  const unsent = { upload_status: 'error', media_to_upload: { uri: photo }, thumbnail_url: photo };
  // A second kind of unsent things next to the photos, to show that both are treated alike.
  const unsentWords = createUnsentList('words', z.string());

  beforeEach(async () => {
    await signIn('ada');
    openApp();
    await screen.findByText('true: Ada');
    await writeText(photo, 'photo');
    cache.addLocalMoment('ada', 'md5', unsent);
    unsentWords.change('ada', () => ['Hello']);
    // Friends can be fetched again, so unlike the unsent things they are expected to be gone for
    // good.
    cache.setFriends('ada', [{ uid: 'ben' }]);
    // The handlers do nothing; this only makes sure that a listener is open when the session ends.
    onSnapshot(
      collection('users/ada/friends'),
      {},
      () => {},
      () => {},
    );
    // Setting the same hash again ends the session but keeps the password valid, so signIn still
    // works for Ada afterwards.
    const { passwordHash = '' } = backend.accounts.get('ada') ?? {};
    await act(async () => backend.accounts.changePassword('ada', passwordHash));
    expect(await screen.findByText('false: nobody')).toBeTruthy();
    expect(cache.getFriends('ada')).toBeNull();
  });

  test('until the same person returns', async () => {
    await act(() => signIn('ada'));
    await screen.findByText('false: Ada');
    expect(await cache.getLocalMoments('ada')).toEqual({ md5: unsent });
    expect(unsentWords.read('ada')).toEqual(['Hello']);
  });

  test('until somebody else signs in', async () => {
    // Still there after the session ended. Only the arrival of another person removes it.
    expect(await doesFileExist(photo)).toBe(true);
    await act(() => signIn('ben'));
    await screen.findByText('false: Ben');
    await waitFor(async () => expect(await doesFileExist(photo)).toBe(false));
    // Read under Ada's own uid, so this shows that her things were deleted and not merely hidden
    // from Ben.
    expect(await cache.getLocalMoments('ada')).toBeNull();
    expect(unsentWords.read('ada')).toEqual([]);
  });
});
