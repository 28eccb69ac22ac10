/*
 * Follows invite links through the real providers and a test backend, up to the card or sheet that
 * people see. A link enters either through `openLink` while the app runs or through
 * `initialURLPromise` when it starts. Outages slow down or fail single backend functions, so that
 * answers arrive late or not at all. The backend is reset before a test, the phone and the sign-in
 * after it; within a test they last, also across several starts of the app.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { inviteTokens } from '../../backend/inviteLinks';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { FeatureGatesProvider } from '../core/featureGates';
import { QueryProvider } from '../core/queryCache';
import { FriendsProvider } from '../friends/FriendsProvider';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { phone, resetPhone } from '../native/browser/phone';
import { openLink } from '../native/links';
import { AuthProvider } from '../session/AuthProvider';
import { CurrentUserProvider } from '../session/CurrentUserProvider';
import { InviteLinkProvider } from '../sharing/InviteLinkProvider';
import { Dialog } from '../ui/dialog/Dialog';
import { isSheetOpen } from '../ui/sheets/openSheets';
import { celebInviteSheet } from './celebrity/CelebInvite';
import { InviteContainer } from './InviteContainer';

const backend = startTestBackend();
const accountData = {
  startWidget: async () => {},
  clearWidget: async () => {},
  clearGroupsDatabase: async () => {},
};
/**
 * One promise for all calls, so that a rerender hands `InviteLinkProvider` the same one and
 * doesn't look like another launch.
 */
const noLaunchLink = Promise.resolve(null);

/**
 * With metrics given up front, `SafeAreaProvider` draws its children at once instead of waiting
 * for a native measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/**
 * `InviteLinkProvider` stays mounted whether or not somebody is signed in. A rerender from
 * `openApp(false)` to `openApp()` therefore keeps the link that it already holds and only adds the
 * part that shows it.
 */
const openApp = (isSignedIn = true, initialURLPromise: Promise<string | null> = noLaunchLink) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <QueryProvider>
      <AuthProvider accountData={accountData} onReady={() => {}}>
        <InviteLinkProvider initialURLPromise={initialURLPromise}>
          {isSignedIn && (
            <FeatureGatesProvider>
              <CurrentUserProvider>
                <FriendsProvider>
                  <InviteContainer />
                  <celebInviteSheet.Content onClosed={() => {}} />
                </FriendsProvider>
              </CurrentUserProvider>
            </FeatureGatesProvider>
          )}
        </InviteLinkProvider>
        <Dialog />
      </AuthProvider>
    </QueryProvider>
  </SafeAreaProvider>
);
const signIn = () => act(() => signInWithEmailAndPassword('ada@example.com', READY_PASSWORD));
/**
 * The token goes into the address as it is, so a test can pass an encoded one such as
 * "..%2Fnobody".
 */
const follow = (token: string) =>
  act(async () => openLink(`https://brivet.example/invites/${token}?type=Link`));
// By text: what fades in stays hidden here, where nothing moves.
const button = async (name: string) => (await screen.findByText(name)).closest('button') as Element;
const complaint = /connected to the internet/;
const callAsDan = (name: string) => callAs(backend(), 'dan', name, { user_uid: 'ada' });

beforeEach(() => backend().reset());
// The tree is unmounted first, so that no mounted provider reacts to the phone's reset or the
// sign-out.
afterEach(async () => {
  cleanup();
  resetPhone();
  await signOut();
});

test('a link opened before the sign-in waits, and then shows how the two stand by now', async () => {
  const { rerender } = await act(async () => render(openApp(false)));
  await follow('ben');
  await signIn();
  await act(async () => rerender(openApp()));
  expect(await screen.findByText('Ben Lindqvist')).toBeTruthy();
  // The name can be there before the friendship is known, so the button is polled until it is
  // disabled.
  await waitFor(async () => expect((await button('Friends')).getAttribute('aria-disabled')).toBe('true'));
  // Ada's own link: the status "current-user" shares the label and the disabled button of a
  // friend.
  await follow('ada');
  expect((await button('Friends')).getAttribute('aria-disabled')).toBe('true');
});

// The card stays open while Dan asks, withdraws and asks again, and its button has to follow each
// change without the link being opened anew.
test('one tap answers whoever has asked by now, and a refusal never looks done', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await signIn();
  await act(async () => render(openApp()));
  await callAsDan('sendFriendRequest');
  await follow('dan');
  await button('Accept request');
  // Seen from Dan's side the request is outgoing; he takes it back, so there is nothing left to
  // accept.
  await callAs(backend(), 'dan', 'deleteFriendRequest', { user_uid: 'ada', direction: 'outgoing' });
  await button('Add friend');
  await callAsDan('sendFriendRequest');
  fireEvent.click(await button('Accept request'));
  // The friendship is looked up in the backend too, since a card that closes doesn't prove that
  // anything was stored.
  await waitFor(() => expect(backend().documents.get('users/ada/friends/dan')).toBeTruthy());
  await waitFor(() => expect(screen.queryByText('Dan Reyes')).toBeNull());
  await follow('dan');
  await button('Friends');
  await callAsDan('removeFriend');
  await button('Add friend');

  await follow('chloe');
  // Chloé blocks Ada after the card has opened, so the tap is refused: the dialog must say so, and
  // the card must go.
  await callAs(backend(), 'chloe', 'blockFriend', { user_uid: 'ada' });
  fireEvent.click(await button('Add friend'));
  expect(await screen.findByText("Couldn't send friend request")).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('Chloé Martin')).toBeNull());
});

test('a link that leads nowhere says so, and one whose card was closed stays closed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await signIn();
  await act(async () => render(openApp()));
  await follow('..%2Fnobody');
  expect(await screen.findByText('Something went wrong')).toBeTruthy();
  fireEvent.click(await button('Dismiss'));

  // The lookup is held back for 300 ms, so that the card can be closed before anybody is known.
  backend().outages.start('fetchUserForInviteToken', { delayMs: 300 });
  await follow('dan');
  // During the lookup there is only the backdrop, which has the label but no text; that is why
  // `button` wouldn't find it.
  fireEvent.click(await screen.findByLabelText('Dismiss'));
  // The 800 ms outlast the delayed answer, which must not bring the closed card back.
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  expect(screen.queryByText('Dan Reyes')).toBeNull();
  await follow('..%2Fnobody');
  expect(await screen.findByText('Something went wrong')).toBeTruthy();
});

/**
 * A short link carries no token; it is resolved through `resolveDynamicLink`, the function whose
 * outage these tests start.
 */
const followShortLink = () => act(async () => openLink('https://brivet.example/ben'));

test.each([
  ['before they sign in', [followShortLink, signIn]],
  ['while they sign up', [signIn, followShortLink]],
])('the link that somebody new opens %s is looked up until there is an answer', async (_when, steps) => {
  const mend = backend().outages.start('resolveDynamicLink', { fails: true });
  const { rerender } = await act(async () => render(openApp(false)));
  // One step after the other: their order is what tells the two cases apart.
  for (const step of steps) await step();
  await act(async () => rerender(openApp()));
  // The spinner's backdrop and the card both carry this label, so its absence means that neither
  // is shown while the lookup fails.
  expect(screen.queryByLabelText('Dismiss')).toBeNull();
  // No link is opened after this, so Ben can appear only if the app asks again by itself.
  mend();
  expect(await screen.findByText('Ben Lindqvist')).toBeTruthy();
});

test('only a lookup without an answer blames the connection', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await signIn();
  await act(async () => render(openApp()));
  const mend = backend().outages.start('resolveDynamicLink', { fails: true });
  await followShortLink();
  expect(await screen.findByText(complaint)).toBeTruthy();
  fireEvent.click(await button('Dismiss'));
  mend();
  // Now the backend does answer, but knows nobody for this link: the same card, without the line
  // about the connection.
  await act(async () => openLink('https://brivet.example/links/none'));
  expect(await screen.findByText('Something went wrong')).toBeTruthy();
  expect(screen.queryByText(complaint)).toBeNull();
});

test("a friend's link takes the place of a celebrity's sheet", async () => {
  await signIn();
  await act(async () => render(openApp()));
  await follow('nova');
  await waitFor(() => expect(isSheetOpen(celebInviteSheet)).toBe(true));
  await follow('dan');
  expect(await screen.findByText('Dan Reyes')).toBeTruthy();
  // The sheet is closed by an effect in `InviteContainer` once the user is no celebrity, hence the
  // polling.
  await waitFor(() => expect(isSheetOpen(celebInviteSheet)).toBe(false));
});

test("a celebrity's late answer leaves the next one's page alone", async () => {
  // Sol is a copy of Nova's document, so that he counts as a celebrity as well. He also needs a
  // token, or his link would lead nowhere.
  const nova = backend().documents.get<{ uid: string }>('users/nova');
  backend().documents.set('users/sol', { ...nova, uid: 'sol', first_name: 'Sol', last_name: 'Vega' });
  inviteTokens(backend().documents).set('sol', { uid: 'sol' });
  await signIn();
  await act(async () => render(openApp()));
  await follow('nova');
  // Nova's friendship status is still on its way when Sol's link opens; 800 ms later it has
  // arrived and must not have brought her page back.
  backend().outages.start('getFriendshipStatus', { delayMs: 500 });
  fireEvent.click(await button('Add friend'));
  await follow('sol');
  expect(await screen.findByText('Sol Vega')).toBeTruthy();
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  expect(screen.queryByText('Nova Sterling')).toBeNull();
  expect(screen.getByText('Sol Vega')).toBeTruthy();
});

/**
 * Stands for a fresh launch: the old tree is thrown away, and the new one gets the link, or null
 * for a launch without one. Whatever the app keeps beyond its components survives.
 */
const start = async (link: string | null = 'https://brivet.example/invites/dan?type=Link') => {
  cleanup();
  await act(async () => render(openApp(true, Promise.resolve(link))));
};
/**
 * Works on the spinner as well as on the card, and returns only when both are gone, so that the
 * next step can't hit the old one.
 */
const close = async () => {
  fireEvent.click(await screen.findByLabelText('Dismiss'));
  await waitFor(() => expect(screen.queryByLabelText('Dismiss')).toBeNull());
};

// The phone goes offline only after the sign-in, and the app is then started anew.
test('a link that starts the app without a network says so, though nobody knows yet who is signed in', async () => {
  await signIn();
  phone.online = false;
  await start();
  expect(await screen.findByText(complaint)).toBeTruthy();
});

test('the link that started the app brings its invite back until somebody has closed it', async () => {
  await signIn();
  const mend = backend().outages.start('fetchUserForInviteToken', { fails: true });
  await start();
  expect(await screen.findByText(complaint)).toBeTruthy();
  // Closing the complaint isn't closing the invite: nobody has seen Dan yet, so the next start
  // must still show him.
  await close();
  mend();
  // Twice, because merely showing the invite must not use it up.
  for (let starts = 0; starts < 2; starts++) {
    await start();
    expect(await screen.findByText('Dan Reyes')).toBeTruthy();
  }
  // It stays in sight while another one can't be looked up.
  const mendAgain = backend().outages.start('fetchUserForInviteToken', { fails: true });
  await follow('chloe');
  expect(await screen.findByText('Dan Reyes')).toBeTruthy();
  await close();
  mendAgain();
  await follow('chloe');
  expect(await screen.findByText('Chloé Martin')).toBeTruthy();
  await close();

  // Requests are counted instead of looking at the screen, where a card that is only late would
  // pass for one that stays away.
  const asked = jest.spyOn(globalThis, 'fetch');
  await start();
  expect(asked.mock.calls.filter(([url]) => String(url).includes('fetchUserForInviteToken'))).toEqual([]);
  // Opened by hand, the same link counts as a new one, although its card was closed before.
  await follow('dan');
  expect(await screen.findByText('Dan Reyes')).toBeTruthy();
});

const passes = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
const add = async () => fireEvent.click(await button('Add friend'));

// Each row leaves Dan's invite in its own way and says whether a further start with the same link
// shows it again.
test.each<[string, { opens: boolean }, () => Promise<void>]>([
  [
    'its invite was answered',
    { opens: false },
    async () => {
      await add();
      // `waitFor` gives up after one second by default; here the request has to be answered before
      // the card leaves.
      await waitFor(() => expect(screen.queryByText('Dan Reyes')).toBeNull(), { timeout: 3000 });
    },
  ],
  [
    'it was closed while it was looked up',
    { opens: true },
    async () => {
      await close();
      // Dan's answer, 300 ms late, arrives in this time and finds its card closed.
      await passes(500);
      // Nor does closing the next one close it.
      await follow('chloe');
      // Waiting for the button makes sure that Chloé's card is closed, not her spinner.
      await button('Add friend');
      await close();
    },
  ],
  [
    'the answer failed',
    { opens: true },
    async () => {
      backend().outages.start('sendFriendRequest', { fails: true });
      await add();
      expect(await screen.findByText("Couldn't send friend request")).toBeTruthy();
    },
  ],
  [
    'the answer failed behind its closed card',
    { opens: true },
    async () => {
      // The card is closed while the request is under way; it fails 300 ms later, well within the
      // second that follows.
      backend().outages.start('sendFriendRequest', { fails: true, delayMs: 300 });
      await add();
      await close();
      await passes(1000);
    },
  ],
  [
    'it was closed, and the app then started without it',
    { opens: true },
    async () => {
      // Dan has been seen when he is closed here. Without the start in between, the same link
      // would stay closed.
      await button('Add friend');
      await close();
      await start(null);
    },
  ],
])('when %s, a start with the same link: %j', async (_, { opens }, leave) => {
  jest.spyOn(console, 'error').mockImplementation();
  await signIn();
  // A start without a link comes first, so that a row doesn't depend on what the one before it
  // left behind.
  await start(null);
  backend().outages.start('fetchUserForInviteToken', { delayMs: 300 });
  await start();
  await leave();
  await start();
  // Twice the lookup's 300 ms: with a shorter wait, a card still to come would look like one that
  // stays away.
  await passes(600);
  expect(screen.queryByText('Dan Reyes') !== null).toBe(opens);
});
