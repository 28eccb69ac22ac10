/*
 * Runs the friends provider inside the real session provider against a test backend, signed in as
 * ada, who starts with ben as a friend. Other people act through backend calls, while a tiny
 * screen copies the latest context value into a shared variable that the tests read. Each test
 * signs in first, then opens the app, and the clean-up empties the phone's storage for the next
 * one.
 */
import { act, cleanup, render, waitFor } from '@testing-library/react';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { clearMMKVUserData } from '../core/MMKVStorage';
import { QueryProvider } from '../core/queryCache';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { sharedStorage } from '../native/sharedStorage';
import type { User } from '../people/users';
import { AuthProvider } from '../session/AuthProvider';
import { WIDGET_SHARED_STORAGE_KEYS } from '../widget/widgetBridge';
import { FriendsProvider, useFriends } from './FriendsProvider';

// Pauses between two tries last seconds and more.
jest.mock('../core/async', () => ({
  ...jest.requireActual('../core/async'),
  // Every pause becomes 10 ms whatever was asked for, so retries fit into the second that waitFor
  // allows by default.
  delay: () => new Promise((resolve) => setTimeout(resolve, 10)),
}));

const backend = startTestBackend();
const accountData = {
  startWidget: async () => {},
  clearWidget: async () => {},
  clearGroupsDatabase: async () => {},
};

/**
 * Replaced at each draw. Read it afresh inside waitFor callbacks, since a copy taken earlier would
 * stay old.
 */
let friends: ReturnType<typeof useFriends>;
const countsSeen: number[] = [];
function Screen() {
  friends = useFriends();
  // Notes changes only: draws with 0, 0, 1, 1, 0 leave [0, 1, 0].
  if (countsSeen.at(-1) !== friends.friendsCount) countsSeen.push(friends.friendsCount);
  return null;
}

const openApp = () =>
  act(async () =>
    render(
      <QueryProvider>
        <AuthProvider accountData={accountData} onReady={() => {}}>
          <FriendsProvider>
            <Screen />
          </FriendsProvider>
        </AuthProvider>
      </QueryProvider>,
    ),
  );

/**
 * Ends with a request to ada, not yet with a friendship.
 */
const befriend = async (uid: string, name: string) => {
  backend().accounts.create({ uid });
  backend().documents.update(`users/${uid}`, { first_name: name, temp: false });
  await callAs(backend(), uid, 'sendFriendRequest', { user_uid: 'ada' });
};

beforeEach(() => signInWithEmailAndPassword('ada@example.com', READY_PASSWORD));
// Unmounting comes first, so the provider has stopped listening before the sign-out. Without the
// clearing, the next test would start with this one's stored friends.
afterEach(async () => {
  cleanup();
  await signOut();
  clearMMKVUserData();
});

test('people whose profile failed to load at the start appear once it can be had', async () => {
  await befriend('cleo', 'Cleo');
  jest.spyOn(console, 'warn').mockImplementation();
  // Begins before the app opens, so that the first load of profiles already fails; calling the
  // result ends the outage.
  const mend = backend().outages.start('fetchUserV2', { fails: true });
  await openApp();
  await waitFor(() => expect(friends.loadingFriendsCount).toBe(1));
  expect(friends).toMatchObject({ isLoading: true, friendsCount: 0, incomingFriendRequests: [] });
  mend();
  await waitFor(() => expect(friends.incomingFriendRequests).toMatchObject([{ first_name: 'Cleo' }]));
  await waitFor(() => expect(friends).toMatchObject({ isLoading: false, friends: { ben: { uid: 'ben' } } }));
  // The provider writes the widget's list only once loading is over, hence the read after that
  // wait.
  const widget = JSON.parse(await sharedStorage.get(WIDGET_SHARED_STORAGE_KEYS.FRIENDS_OBJECTS, '[]'));
  expect(widget).toMatchObject([{ uid: 'ben', first_name: 'Ben' }]);
});

test('the list is there at once at the next start, and follows the server then', async () => {
  const { unmount } = await openApp();
  await waitFor(() => expect(friends.friendsCount).toBe(1));
  unmount();
  // Happens while the app is closed, so the phone's stored list still has ben.
  await callAs(backend(), 'ben', 'removeFriend', { user_uid: 'ada' });
  // With profiles out of reach, ben can only come from the stored list, and the drop to 0 needs no
  // profile.
  const mend = backend().outages.start('fetchUserV2', { fails: true });
  // Emptied in place, as the screen keeps pushing to this same array.
  countsSeen.length = 0;
  await openApp();
  await waitFor(() => expect(friends.friendsCount).toBe(0));
  // Nobody is signed in yet, then the list from before, then the server's.
  expect(countsSeen).toEqual([0, 1, 0]);
  mend();
});

test('a request stands until its sender is a friend, whoever of the two was first', async () => {
  await befriend('dora', 'Dora');
  await openApp();
  const findDora = () => friends.incomingFriendRequests.filter(({ uid }) => uid === 'dora');
  await waitFor(() => expect(findDora()).toHaveLength(1));
  await act(() =>
    callAs(backend(), 'ada', 'deleteFriendRequest', { user_uid: 'dora', direction: 'incoming' }),
  );
  await waitFor(() => expect(findDora()).toEqual([]));
  await act(() => callAs(backend(), 'dora', 'sendFriendRequest', { user_uid: 'ada' }));
  await waitFor(() => expect(findDora()).toHaveLength(1));
  const [dora] = findDora() as [User];
  // Changes only the local state. The request is hidden because its sender now counts as a friend,
  // so undoing the addition brings it back.
  act(() => friends.addFriend(dora));
  expect(findDora()).toEqual([]);
  act(() => friends.undoAddFriend('dora'));
  expect(findDora()).toEqual([dora]);

  act(() => friends.setOutgoingFriendRequests([dora]));
  expect(friends.outgoingFriendRequests).toHaveLength(1);
  // Dora has already asked, so this request makes the two friends, and she drops out of the
  // outgoing list as well.
  await act(() => callAs(backend(), 'ada', 'sendFriendRequest', { user_uid: 'dora' }));
  await waitFor(() => expect(friends.friends).toHaveProperty('dora'));
  expect(friends.outgoingFriendRequests).toEqual([]);
});
