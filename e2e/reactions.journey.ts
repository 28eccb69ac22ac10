/*
 * Sends reactions and replies between Ben and Ada and checks them on the screen as well as in the
 * backend's documents. A reaction is shown at once as a flight of many emoji, so the tests count
 * more than ten of them, and its storage is checked apart from that. Between them the tests cover
 * a phone without network, a start from a notification, a text that is refused and a photo that is
 * deleted while its activity is open.
 */
import { callAs } from '../scripts/test/callAs';
import { expect, press, setOnline, takePhoto, tap, test } from './fixtures';

test('a reaction to a photo waits for the network, also over a restart', async ({ openPhoneOf, backend }) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  const ben = await openPhoneOf('ben');
  await tap(ben.getByText('History', { exact: true }));
  await expect(ben.getByText('Good morning from the hill')).toBeInViewport({ ratio: 1 });
  await setOnline(ben, false);
  await press(ben, '🔥');
  // The emoji fly although the phone is offline: the display doesn't wait for the server.
  await expect.poll(() => ben.getByText('🔥', { exact: true }).count()).toBeGreaterThan(10);
  await ben.reload();
  await expect(ben.getByRole('button', { name: 'Take a photo' })).toBeVisible();
  // Goes through the reactions to every photo in Ada's history, so a reaction stored under the
  // wrong photo or stored twice would show in the number too.
  const countReactions = () =>
    backend.documents
      .list('history/ada/entries', 'brivet')
      .flatMap(({ id }) => backend.documents.list<{ user: string }>(`moments/${id}/reactions`))
      .filter(({ data }) => data.user === 'ben').length;
  // Counted while still offline, so the one that is added must have been sent after the network
  // came back.
  const before = countReactions();
  await setOnline(ben, true);
  await expect.poll(countReactions).toBe(before + 1);
});

test('whoever starts the app by the notification of a reaction sees it fly over their photo', async ({
  openPhoneOf,
  backend,
}) => {
  const ada = await openPhoneOf('ada');
  const photo = backend.documents
    .list<{ caption?: string }>('history/ada/entries', 'brivet')
    .find(({ data }) => data.caption === 'Good morning from the hill');
  const reaction = { owner_uid: 'ada', moment_uid: photo?.id, reaction: '🔥' };
  await callAs(backend, 'ben', 'reactToMoment', reaction);
  const [notification] = backend.outbox.list('ada');
  // As on a busy phone, where the emoji are made only after the photo has come.
  await ada.addInitScript(() => {
    window.requestIdleCallback = (task) => window.setTimeout(task, 1500);
  });
  // Loading the address starts the app anew, with the data of the notification that Ben's reaction
  // left in the outbox.
  await ada.goto(`/?notification=${JSON.stringify({ data: notification?.data })}`);
  await expect(ada.getByRole('button', { name: 'Ben sent 🔥' })).toBeInViewport();
  // Read a single time without polling, so the emoji must already be flying when the button has
  // come into view.
  expect(await ada.getByText('🔥', { exact: true }).count()).toBeGreaterThan(10);
});

test('a friend reacts to a photo and writes about it, and its sender sees both', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  for (const phone of [ada, ben]) {
    await tap(phone.getByText('History', { exact: true }));
    await expect(phone.getByText('Good morning from the hill')).toBeInViewport({ ratio: 1 });
  }

  await press(ben, '🔥');
  for (const phone of [ben, ada]) {
    // The button alone is one.
    await expect.poll(() => phone.getByText('🔥', { exact: true }).count()).toBeGreaterThan(10);
  }

  await press(ada, 'Ben sent 🔥');
  const activity = ada.getByRole('dialog', { name: 'Activity' });
  await expect(activity.getByText('Viewed!')).toBeVisible();

  await press(ben, 'Send message...');
  const reply = ben.getByPlaceholder('Reply to Ada...');
  await expect(reply).toBeFocused();
  await reply.fill('What a sky!');
  await reply.press('Enter');
  await expect(reply).toBeHidden();
  // Gives undefined as long as Ada has no conversation, which the poll takes as a reason to go on
  // asking.
  const readChat = () =>
    backend.documents.list<{ latest_message: { body: string } }>('users/ada/conversations')[0]?.data;
  await expect.poll(readChat).toMatchObject({ latest_message: { body: 'What a sky!' } });

  // A text that the server refuses comes back to its writer.
  backend.outages.start('sendChatMessageV2', { refusal: { status: 403, errors: ['No.'] } });
  await press(ben, 'Send message...');
  await reply.fill('Wish I were there');
  await reply.press('Enter');
  await expect(ben.getByText("Couldn't send message. Try again later.")).toBeVisible();
  await press(ben, 'Send message...');
  // What comes back is the refused text and not the one sent before it.
  await expect(reply).toHaveValue('Wish I were there');

  // The list goes with its photo, and nobody has seen one that isn't sent yet.
  const photo = backend.documents
    .list<{ caption?: string }>('history/ada/entries', 'brivet')
    .find(({ data }) => data.caption === 'Good morning from the hill');
  const deletion = { owner_uid: 'ada', moment_uid: photo?.id, delete_globally: true };
  await callAs(backend, 'ada', 'deleteMomentV2', deletion);
  await expect(activity).toBeHidden();
  await ada.keyboard.press('Escape');
  // Keeps the new photo from reaching the server, so it stands in the history as one still to be
  // sent.
  backend.outages.start('postMomentV2', { fails: true });
  await takePhoto(ada, 'On its way', 'Ben');
  await tap(ada.getByText('History', { exact: true }));
  await expect(ada.getByRole('button', { name: 'No activity yet!' })).toBeVisible();
});
