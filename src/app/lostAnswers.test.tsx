/*
 * Checks what a person sees when the connection to the server breaks during a change. A table
 * describes each change by the server function behind it, the steps on the screen and the expected
 * result. For each run an outage is started for that function, Ada signs in, the app is rendered
 * and the steps are carried out; afterwards she is signed out and the outage ends. Three tests run
 * over the table: the answer is lost, the server finishes late, or it doesn't do the change at
 * all.
 */
import '../../scripts/test/layout';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import type { ComponentType, ReactElement } from 'react';
import { Text } from 'react-native';
import { groupsIn } from '../../backend/groups';
import { quorvaleIn } from '../../backend/quorvale';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { addSampleWeek } from '../../backend/samples/sampleWeek';
import type { RunningBackend } from '../../backend/server';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { takePicture } from '../../scripts/test/photosPhone';
import { makeUploadRequest } from '../../scripts/test/uploadRequest';
import { changeEmailSheet } from '../account/email/ChangeEmailSheet';
import { notificationPreferencesSheet } from '../account/settings/NotificationPreferencesSheet';
import { unblockUsersSheet } from '../account/settings/UnblockUsersSheet';
import { DraftConversation } from '../conversations/chat/DraftConversation';
import { delay } from '../core/async';
import { override } from '../core/remoteConfig/service';
import { SERVER_NEEDS } from '../core/serverNeeds';
import { appConfig } from '../core/stores/appConfig';
import { Friends } from '../friendsPage/Friends';
import { groupDetailsSheet } from '../groups/details/groupDetailsSheet';
import { HistoryStack } from '../history/HistoryStack';
import { emailSheet } from '../login/emailSheet';
import { useGroups } from '../messaging/groups/GroupsProvider';
import { useUploadQueueManager } from '../moments/upload/useUploadQueueManager';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { useOpenHistoryOverflow } from '../navigation/HomeTabsChrome';
import { birthdaySheet } from '../profile/birthday/BirthdaySheet';
import { editNameSheet } from '../profile/EditNameSheet';
import { commentsSheet } from '../quorvale/comments/QuorvaleComments';
import { ProfilePost } from '../quorvale/feed/ProfilePost';
import { getPickingWeek } from '../quorvale/store/pickingWeek';
import { openSheet } from '../ui/sheets/openSheets';
import App from './App';

/**
 * The optional fields decide what is tested: without shows or loses that check is skipped, and
 * without complaint the case is left out of the test with a failing server. The text in does
 * completes the test title after "who".
 */
interface Case {
  /** What Ada does. */
  does: string;
  /** The server function that does it for her. */
  calls: string;
  /** What was there before. */
  given?: (backend: RunningBackend) => unknown;
  /** Where she does it, in place of the app's pages. What stands in a sheet needs none. */
  page?: ReactElement;
  /** Buttons by their names, and whatever else she does. */
  steps: (string | (() => unknown))[];
  /** What the screen then shows, or no longer shows. */
  shows?: string;
  /**
   * Checked after shows. When a photo is sent, for example, its caption has to appear first, and
   * then 'Uploading...' has to go.
   */
  loses?: string;
  /** What she reads if the server didn't do it, and only then. */
  complaint?: string;
  /** Tried as well with a server that does it only after the connection broke. */
  alsoLate?: boolean;
}

/**
 * The prefix mock is needed: Jest moves jest.mock above the imports and refuses factories that use
 * outside variables without it. The mocked HomeStack reads the variable when it renders, so each
 * case can put its own page here beforehand.
 */
let mockPage: ReactElement | undefined;
jest.mock('../home/HomeStack', () => ({ HomeStack: () => mockPage }));

const backend = startTestBackend();

/**
 * Matches by text come after those by label, so the last element is a text match if there is one.
 * With no match the result is an empty array rather than an error, which the checks for vanished
 * things rely on.
 */
const findAll = (name: string) => [...screen.queryAllByLabelText(name), ...screen.queryAllByText(name)];
/** What came last lies uppermost. */
const findLast = (name: string) =>
  waitFor(() => findAll(name).at(-1) ?? Promise.reject(new Error(`There is no "${name}".`)));

/**
 * Clicks a button only once two lookups 50 ms apart give the same element. This matters for steps
 * like 'Delete', 'Delete', where the second has to hit the confirmation and not the menu entry
 * that is about to go.
 */
async function press(name: string) {
  let button = await findLast(name);
  // Whatever has just come is still to be laid out, and may give way to something else.
  for (let former: HTMLElement | undefined; button !== former; button = await findLast(name)) {
    // At first former is undefined, so the loop waits at least once, even if the button is there
    // at once.
    former = button;
    // Inside act, so that React applies the updates that arrive during the wait before the next
    // lookup.
    await act(() => delay(50));
  }
  fireEvent.click(button);
}

/**
 * The selector skips other elements that carry the same label. The change event replaces the whole
 * value in one go, without single key presses.
 */
const type = async (field: string, text: string) =>
  fireEvent.change(await screen.findByLabelText(field, { selector: 'input, textarea' }), {
    target: { value: text },
  });

const friends = <Friends visible />;

const Stack = createStackNavigator();
/** For pages that lead to others. */
const inStack = (Page: ComponentType<never>, params?: object) => (
  <Stack.Navigator>
    <Stack.Screen name="Page" component={Page as ComponentType<object>} initialParams={params} />
  </Stack.Navigator>
);

/**
 * Ada's first group at the backend, read anew on each call because the backend is reset between
 * tests.
 */
const getGroupId = () => groupsIn(backend()).listOf('ada')[0]?.id ?? '';
/** The details of a group that the phone doesn't know close by themselves. */
const openGroup = async () => {
  // This text comes from KnownGroups, the page a case gets when it names none. A case that uses
  // openGroup must therefore not set a page of its own.
  await findLast('Groups are here');
  openSheet(groupDetailsSheet, { groupId: getGroupId() });
};
/**
 * Renders an empty Text until the app has received at least one group.
 */
const KnownGroups = () => <Text>{useGroups().length > 0 && 'Groups are here'}</Text>;

function openComments() {
  // The app's own reckoning of the week is used for the query, so the post found is from the week
  // the app takes as current.
  const { isoYear, isoWeek } = getPickingWeek(DateTime.now());
  const [post] = quorvaleIn(backend()).listVisible('ada', { year: isoYear, week_of_year: isoWeek });
  openSheet(commentsSheet, { postUid: post?.uid ?? '', postItemUid: '', onGoToRelatedPostItem() {} });
}

const doNothing = () => {};

/** Her history, with the button of its menu, and one that sends a photo as the camera does. */
function History() {
  // Both hooks are why this is a component inside the rendered app: they can't be called from a
  // step directly, so the two texts below make them reachable by a press.
  const openMenu = useOpenHistoryOverflow();
  const { addToUploadQueue } = useUploadQueueManager();
  const send = async () => {
    const media = { type: 'capturedImage', uri: await takePicture(), width: 60, height: 60 } as const;
    // The caption is what the case 'sends a photo' waits for on the screen.
    await addToUploadQueue(makeUploadRequest(media, { caption: 'Above the clouds' }));
  };
  return (
    <>
      <HistoryStack
        onOwnMoments={doNothing}
        scrollToTop={doNothing}
        scrollToHistory={doNothing}
        presentFriendsSheet={doNothing}
      />
      <Text onPress={openMenu}>Menu</Text>
      <Text onPress={send}>Send</Text>
    </>
  );
}

/**
 * findByRole rejects when several elements match, so exactly one switch may be on when this runs;
 * the preferences below turn on just new_moments.
 */
const switchOff = async () => fireEvent.click(await screen.findByRole('switch', { checked: true }));

/**
 * All six keys are listed although five are off: remoteValues.test.ts shows that an object with
 * new_moments alone is refused in favour of built-in values, in which new_moments is false.
 */
const offeredNotifications = {
  new_moments: true,
  memory_moments: false,
  quorvale_prompt: false,
  new_quorvale_posts: false,
  daily_reminder: false,
  live_activities: false,
};

/** One for everything that people change at the server. */
const cases: Case[] = [
  {
    does: 'hides a friend',
    calls: 'toggleFriendHidden',
    alsoLate: true,
    page: friends,
    steps: ['More: Ben Lindqvist', 'Hide friend', 'Hide'],
    shows: 'Hidden',
    complaint: "Couldn't hide friend",
  },
  {
    does: 'removes a friend',
    calls: 'removeFriend',
    page: friends,
    steps: ['More: Ben Lindqvist', 'Remove friend', 'Remove'],
    loses: 'More: Ben Lindqvist',
    complaint: "Couldn't remove friend.",
  },
  {
    does: 'blocks a friend',
    calls: 'blockFriend',
    alsoLate: true,
    page: friends,
    steps: ['More: Ben Lindqvist', 'Block friend', 'Block'],
    loses: 'More: Ben Lindqvist',
    complaint: "Couldn't block friend",
  },
  {
    does: 'unblocks somebody',
    calls: 'unblockUser',
    // Dan has to be blocked before the app starts, or the sheet has nobody to unblock. The outage
    // is already on at this point, but it concerns unblockUser, not the blockFriend called here.
    given: (backend) => callAs(backend, 'ada', 'blockFriend', { user_uid: 'dan' }),
    steps: [() => openSheet(unblockUsersSheet), 'Unblock'],
    loses: 'Dan Reyes',
    complaint: "Couldn't unblock user",
  },
  {
    does: 'declines a request',
    calls: 'deleteFriendRequest',
    // Sent by Dan, so it reaches Ada as a request she can decline.
    given: (backend) => callAs(backend, 'dan', 'sendFriendRequest', { user_uid: 'ada' }),
    page: friends,
    steps: ['More: Dan Reyes', 'Remove', 'Remove'],
    loses: 'More: Dan Reyes',
    complaint: "Couldn't remove friend",
  },
  {
    does: 'leaves a group',
    calls: 'groupUserOp',
    alsoLate: true,
    steps: [openGroup, 'Leave Group', 'Leave'],
    loses: 'Leave Group',
    complaint: 'Something went wrong',
  },
  {
    does: 'takes somebody out of a group',
    calls: 'groupUserOp',
    steps: [openGroup, 'More: Ben Lindqvist', 'Remove from group', 'Remove'],
    loses: 'More: Ben Lindqvist',
    complaint: 'Failed to remove member from the group. Please try again.',
  },
  {
    does: 'adds somebody to a group',
    calls: 'groupUserOp',
    // Ben has to be out of the group before he can be invited. This goes straight to the backend's
    // groups and not through groupUserOp, the function whose outage has already begun.
    given: () => groupsIn(backend()).removeUser(getGroupId(), 'ada', 'ben', false),
    steps: [openGroup, 'Invite', 'Ben Lindqvist', 'Add to Group'],
    shows: 'More: Ben Lindqvist',
    complaint: 'Failed to add member to the group. Please try again.',
  },
  {
    does: 'renames a group',
    calls: 'updateGroup',
    steps: [openGroup, 'Saturday walks', () => type('Name your group...', 'Sunday walks'), 'Save'],
    shows: 'Sunday walks',
    complaint: 'Failed to update group name',
  },
  {
    does: 'takes a message back',
    calls: 'deleteChatMessage',
    given: (backend) => {
      // The steps look for this text as 'You: Oh dear', so the two must change together.
      const text = { msg: 'Oh dear', receiver_uid: 'ben', moment_uid: null, client_token: 'oh-dear' };
      return callAs(backend, 'ada', 'sendChatMessageV2', text);
    },
    page: inStack(DraftConversation, { userUid: 'ben' }),
    steps: [async () => fireEvent.contextMenu(await findLast('You: Oh dear')), 'Undo Send', 'Undo Send'],
    loses: 'You: Oh dear',
    complaint: "Couldn't undo message send. Try again later.",
  },
  {
    does: 'sends a photo',
    calls: 'postMomentV2',
    alsoLate: true,
    page: inStack(History),
    steps: ['Send'],
    shows: 'Above the clouds',
    loses: 'Uploading...',
    complaint: 'Failed to send! Open your History to try again',
  },
  {
    does: 'deletes a photo',
    calls: 'deleteMomentV2',
    alsoLate: true,
    given: (backend) => {
      // The caption is what the first step waits for, so the menu is opened only once the photo is
      // on the screen.
      const photo = { thumbnail_url: 'http://localhost/p', md5: 'oops', caption: 'Oops', recipients: [] };
      return callAs(backend, 'ada', 'postMomentV2', photo);
    },
    page: inStack(History),
    steps: [() => findLast('Oops'), 'Menu', 'Delete', 'Delete'],
    loses: 'Oops',
    complaint: 'Something went wrong',
  },
  {
    does: 'likes a comment on a week',
    calls: 'likeQuorvaleComment',
    steps: [openComments, '♥'],
    shows: '1',
    complaint: 'Make sure your phone is connected to the internet and try again',
  },
  {
    does: 'deletes her week',
    calls: 'deleteQuorvalePost',
    // Gives Ada a week to delete. This case names no complaint, so it runs only with the lost
    // answer.
    given: (backend) => addSampleWeek(backend, 'ada'),
    page: inStack(ProfilePost),
    steps: ['More', 'Delete', 'Delete'],
    loses: 'More',
  },
  {
    does: 'changes her name',
    calls: 'changeProfileInfo',
    alsoLate: true,
    steps: [
      () => openSheet(editNameSheet),
      () => type('First name', 'Adaeze'),
      () => type('Last name', 'Obi'),
      'Save',
    ],
    shows: 'Changes saved!',
    complaint: 'Error saving profile',
  },
  {
    does: 'gives her birthday',
    calls: 'changeProfileInfo',
    steps: [
      () =>
        openSheet(birthdaySheet, {
          presentationSource: 'profile_menu',
          initialBirthday: { monthIndex: 4, day: 31 },
        }),
      'Save',
    ],
    shows: 'Changes saved!',
    complaint: 'Failed to save',
  },
  {
    does: 'changes the address that another phone has changed meanwhile',
    calls: 'updateEmailAddress',
    steps: [
      () => openSheet(changeEmailSheet),
      () => void backend().accounts.setEmail('ada', 'okafor@example.com'),
      () => type('Password', READY_PASSWORD),
      'Continue',
      () => type('Email address', 'Ada@Okafor.example'),
      'Save',
    ],
    shows: 'Email saved!',
    complaint: "Couldn't change email",
  },
  {
    does: 'adds an address',
    calls: 'linkEmailPassword',
    steps: [
      () => void backend().accounts.update('ada', { passwordHash: undefined }),
      () => openSheet(emailSheet, { dismissable: true }),
      () => type('Email address', 'ada@okafor.example'),
      'Continue',
      () => type('Password', 'long enough'),
      'Save',
    ],
    shows: 'Email saved!',
    complaint: "Couldn't save email and password",
  },
  {
    does: 'adds the address that an earlier try has given her',
    calls: 'linkEmailPassword',
    steps: [
      () => openSheet(emailSheet, { dismissable: true }),
      () => void backend().accounts.setEmail('ada', 'ada@okafor.example'),
      () => type('Email address', 'Ada@okafor.example'),
      'Continue',
    ],
    shows: 'Email saved!',
  },
  {
    does: 'switches notifications off',
    calls: 'setUserPreferences',
    alsoLate: true,
    // The preferences travel as a JSON string, as they would from the remote config.
    given: () => override({ android_notification_preferences: JSON.stringify(offeredNotifications) }),
    steps: [() => openSheet(notificationPreferencesSheet), switchOff],
    complaint: 'Failed to update notification preference',
  },
];

/**
 * Runs one case from sign-in to sign-out and calls check while the app is still on the screen. The
 * caller starts the outage before and ends it after, so it covers given and the steps as well.
 */
async function runOnPhoneOfAda(
  { given, page = <KnownGroups />, steps }: Case,
  check: () => Promise<unknown>,
) {
  // Has to be set before the render below, in which the mocked HomeStack reads it.
  mockPage = page;
  // Comes before the sign-in, so the app finds this state when it first loads its data.
  await given?.(backend());
  await act(() => signInWithEmailAndPassword('ada@example.com', READY_PASSWORD));
  await act(async () => render(<App />));
  try {
    // One step after the other: names are pressed, functions are called and awaited. If a step
    // finds no such button, it rejects, and the remaining steps and the check are skipped.
    for (const step of steps) await (typeof step === 'string' ? press(step) : step());
    await check();
  } finally {
    // All of this outlives the app.
    for (const button of screen.queryAllByText('OK')) fireEvent.click(button);
    appConfig.setIsLeaving(true);
    // Runs after a failed step too, so the next case doesn't start with this session still signed
    // in.
    await act(() => signOut());
  }
}

// Changes made by one case, such as a removed friend, would otherwise be missing from the next.
beforeEach(() => backend().reset());
beforeEach(() => {
  // Keeps the output quiet, since broken connections are expected here; the tests judge by the
  // screen and not by the log.
  for (const channel of ['log', 'warn', 'error'] as const) jest.spyOn(console, channel).mockReturnValue();
});

/**
 * Taken from the signature of start, so it follows when the kinds of outage change.
 */
type Outage = Parameters<RunningBackend['outages']['start']>[1];

/**
 * Demands that the change shows and that no complaint appears, although the app didn't get its
 * answer in the normal way.
 */
async function expectDone(one: Case, outage: Outage) {
  const { calls, shows, loses, complaint } = one;
  // start returns the function that ends the outage. It is called in finally, so a failing case
  // doesn't leave the function broken.
  const mend = backend().outages.start(calls, outage);
  await runOnPhoneOfAda(one, async () => {
    if (shows) await findLast(shows);
    // Retried until nothing is found, since the element may stay until the app has learned of the
    // change.
    if (loses) await waitFor(() => expect(findAll(loses)).toEqual([]));
    // Time for a complaint.
    await act(() => delay(SERVER_NEEDS + 500));
    // Checked only after the wait: any earlier, the app might still be waiting for the server, and
    // a missing complaint would prove nothing.
    if (complaint) expect(findAll(complaint)).toEqual([]);
  }).finally(mend);
}

// Runs with every case, as each names at least a result or a complaint to check.
test.each(cases)('who $does sees it done when only the answer gets lost', (one) =>
  expectDone(one, { losesAnswer: true }),
);

// The change lands half of SERVER_NEEDS late: if that were 10000 ms, after 5000. That is shorter
// than the wait for complaints in expectDone, so a complaint made too early would be caught there.
test.each(cases.filter(({ alsoLate }) => alsoLate))(
  'who $does sees it done when the server is still busy as the connection breaks',
  (one) => expectDone(one, { finishesLateMs: SERVER_NEEDS / 2 }),
);

// Cases without a complaint are left out, as there would be nothing to look for.
test.each(cases.filter(({ complaint }) => complaint))(
  "who $does hears it when the server didn't do it",
  async (one) => {
    const mend = backend().outages.start(one.calls, { fails: true });
    // The filter above guarantees a complaint but doesn't narrow its type, hence the fallback.
    // Neither shows nor loses is checked here.
    await runOnPhoneOfAda(one, () => findLast(one.complaint ?? '')).finally(mend);
  },
);
