import '../../scripts/test/layout';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { READY_PASSWORD } from '../../backend/readyPeople';
import type { RunningBackend } from '../../backend/server';
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import { notificationPreferencesSheet } from '../account/settings/NotificationPreferencesSheet';
import { unblockUsersSheet } from '../account/settings/UnblockUsersSheet';
import { delay } from '../core/async';
import { override } from '../core/remoteConfig/service';
import { appConfig } from '../core/stores/appConfig';
import { Friends } from '../friendsPage/Friends';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { birthdaySheet } from '../profile/birthday/BirthdaySheet';
import { editNameSheet } from '../profile/EditNameSheet';
import { openSheet } from '../ui/sheets/openSheets';
import App from './App';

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
  loses?: string;
  /** What she reads only if the server didn't do it. */
  complaint: string;
}

const friends = <Friends visible />;
const switchOff = async () => fireEvent.click(await screen.findByRole('switch', { checked: true }));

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
    page: friends,
    steps: ['More: Ben Lindqvist', 'Block friend', 'Block'],
    loses: 'More: Ben Lindqvist',
    complaint: "Couldn't block friend",
  },
  {
    does: 'unblocks somebody',
    calls: 'unblockUser',
    given: (backend) => callAs(backend, 'ada', 'blockFriend', { user_uid: 'dan' }),
    steps: [() => openSheet(unblockUsersSheet), 'Unblock'],
    loses: 'Dan Reyes',
    complaint: "Couldn't unblock user",
  },
  {
    does: 'declines a request',
    calls: 'deleteFriendRequest',
    given: (backend) => callAs(backend, 'dan', 'sendFriendRequest', { user_uid: 'ada' }),
    page: friends,
    steps: ['More: Dan Reyes', 'Remove', 'Remove'],
    loses: 'More: Dan Reyes',
    complaint: "Couldn't remove friend",
  },
  {
    does: 'changes her name',
    calls: 'changeProfileInfo',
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
    does: 'switches notifications off',
    calls: 'setUserPreferences',
    given: () => override({ android_notification_preferences: JSON.stringify(offeredNotifications) }),
    steps: [() => openSheet(notificationPreferencesSheet), switchOff],
    complaint: 'Failed to update notification preference',
  },
];

let mockPage: ReactElement | undefined;
jest.mock('../home/HomeStack', () => ({ HomeStack: () => mockPage }));

const backend = startTestBackend();
const findAll = (name: string) => [...screen.queryAllByLabelText(name), ...screen.queryAllByText(name)];

const type = async (field: string, text: string) =>
  fireEvent.change(await screen.findByPlaceholderText(field), { target: { value: text } });

async function press(name: string) {
  // What came last lies uppermost.
  const button = await waitFor(() => findAll(name).at(-1) ?? Promise.reject(new Error(`No "${name}" here`)));
  // By then it has been laid out.
  await act(() => delay(20));
  fireEvent.click(button);
}

async function runOnPhoneOfAda({ given, page = <></>, steps }: Case, check: () => Promise<void>) {
  mockPage = page;
  await given?.(backend());
  await act(() => signInWithEmailAndPassword('ada@example.com', READY_PASSWORD));
  await act(async () => render(<App />));
  try {
    for (const step of steps) await (typeof step === 'string' ? press(step) : act(async () => step()));
    await check();
  } finally {
    // All of this outlives the app.
    for (const button of screen.queryAllByText('OK')) fireEvent.click(button);
    appConfig.setIsLeaving(true);
    await act(() => signOut());
  }
}

beforeEach(() => backend().reset());
beforeEach(() => {
  for (const channel of ['log', 'warn', 'error'] as const) jest.spyOn(console, channel).mockReturnValue();
});

describe.each(cases)('who $does', (one) => {
  const { calls, shows, loses, complaint } = one;

  test('sees it done when only the answer gets lost', async () => {
    const mend = backend().outages.start(calls, { losesAnswer: true });
    await runOnPhoneOfAda(one, async () => {
      if (shows) await waitFor(() => expect(findAll(shows)).not.toEqual([]));
      if (loses) await waitFor(() => expect(findAll(loses)).toEqual([]));
      // Time for a complaint.
      await act(() => delay(500));
      expect(findAll(complaint)).toEqual([]);
    }).finally(mend);
  });

  test("hears it when the server didn't do it", async () => {
    const mend = backend().outages.start(calls, { fails: true });
    await runOnPhoneOfAda(one, async () => {
      await screen.findByText(complaint);
    }).finally(mend);
  });
});
