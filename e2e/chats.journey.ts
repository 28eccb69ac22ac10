import type { Page } from '@playwright/test';
import { friendshipsIn } from '../backend/friendships';
import { groupsIn } from '../backend/groups';
import { callAs } from '../scripts/test/callAs';
import { expect, openNotification, press, setClockAhead, setOnline, tap, test } from './fixtures';

const writeMessage = async (phone: Page, text: string) => {
  const field = phone.getByPlaceholder('Send message...');
  await field.fill(text);
  await field.press('Enter');
};

/** As if the phone went into a pocket, or came out. */
const setInPocket = (phone: Page, isInPocket: boolean) =>
  phone.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isInPocket ? 'hidden' : 'visible',
  );

test('two friends write to each other, read it, and one takes a message back', async ({
  openPhoneOf,
  backend,
}) => {
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  const findChatOf = (uid: string) =>
    backend.documents.list<{ uid: string; is_read: boolean }>(`users/${uid}/conversations`)[0]?.data;

  await tap(ben.getByRole('tab', { name: 'Chat' }));
  await tap(ben.getByRole('button', { name: /^Ada/ }));
  await ben.getByPlaceholder('Send message...').fill('Nine at the mill?');
  // The second tap is for nothing that comes back in its place.
  await ben.getByRole('button', { name: 'Send', exact: true }).dblclick({ delay: 60 });
  const ownQuestion = ben.getByText('Nine at the mill?').last();
  await expect(ownQuestion).toBeInViewport();

  // The notification leads into the chat.
  await expect.poll(() => findChatOf('ada')).toMatchObject({ is_read: false });
  await openNotification(ada, { type: 'chat-message', conversationId: findChatOf('ada')?.uid });
  const question = ada.getByText('Nine at the mill?').last();
  await expect(question).toBeInViewport({ ratio: 1 });
  await expect.poll(() => findChatOf('ada')).toMatchObject({ is_read: true });

  await setInPocket(ben, true);
  await writeMessage(ada, 'I bring the cake');
  await expect(ben.getByText('I bring the cake').last()).toBeInViewport({ ratio: 1 });

  await question.click({ delay: 500 });
  // The history has a button of the same name beneath.
  await tap(ada.getByRole('button', { name: '🔥', exact: true }).last());
  await expect(ownQuestion.locator('..')).toContainText('🔥');
  expect(findChatOf('ben')).toMatchObject({ is_read: false });
  await setInPocket(ben, false);
  await expect.poll(() => findChatOf('ben')).toMatchObject({ is_read: true });

  // The menu of a message goes with it.
  await question.click({ delay: 500 });
  const report = ada.getByRole('menuitem', { name: 'Report' });
  await expect(report).toBeInViewport();
  await ownQuestion.click({ delay: 500 });
  await tap(ben.getByText('Undo Send', { exact: true }));
  await tap(ben.getByRole('button', { name: 'Undo Send', exact: true }));
  await expect(report).toBeHidden();
  for (const phone of [ada, ben]) await expect(phone.getByText('Nine at the mill?')).toHaveCount(0);

  // Nor does a notification that was meant for somebody else lead into an empty chat.
  await openNotification(ada, { type: 'chat-message', conversationId: 'of-somebody-else' });
  await tap(ada.getByRole('button', { name: /^Ben/ }));

  // Whoever is writing to a friend for the first time writes on when the friend is quicker.
  friendshipsIn(backend.documents).befriend('ada', 'chloe');
  await ada.keyboard.press('Escape');
  await tap(ada.getByRole('button', { name: /^Chloé/ }));
  const field = ada.getByPlaceholder('Send message...').last();
  await expect(field).toBeFocused();
  await ada.keyboard.type('Shall we');
  const greeting = { msg: 'Hello Ada', receiver_uid: 'ada', moment_uid: null, client_token: 'greeting' };
  await callAs(backend, 'chloe', 'sendChatMessageV2', greeting);
  await expect(ada.getByText('Hello Ada').last()).toBeInViewport();
  await ada.keyboard.type(' dance?');
  // From wherever another notification has led, theirs leads back to the same page, not to the chat a second time.
  for (const [uid, name] of [
    ['ben', 'Ben'],
    ['chloe', 'Chloé'],
  ] as const) {
    const [chat] = backend.documents.list(`users/${uid}/conversations`);
    await openNotification(ada, { type: 'chat-message', conversationId: chat?.id });
    await expect(ada.getByRole('heading', { name, exact: true })).toBeInViewport({ ratio: 1 });
  }
  await expect(field).toHaveValue('Shall we dance?');
  await field.press('Enter');
  await expect(ada.getByText('Shall we dance?').last()).toBeInViewport();
  await press(ada, 'Go back');
  await expect(ada.getByRole('button', { name: /^Chloé/ })).toBeInViewport({ ratio: 1 });
});

test('what is being written stays with whom it is for, wherever a notification leads meanwhile', async ({
  openPhoneOf,
  backend,
}) => {
  friendshipsIn(backend.documents).befriend('ada', 'chloe');
  const greet = (uid: string) =>
    callAs(backend, uid, 'sendChatMessageV2', {
      msg: `${uid} was here`,
      receiver_uid: 'ada',
      moment_uid: null,
      client_token: uid,
    });
  for (const uid of ['ben', 'chloe']) await greet(uid);
  const ada = await openPhoneOf('ada');
  const field = ada.getByPlaceholder('Send message...').last();
  const openChatWith = async (uid: string) => {
    const [chat] = backend.documents.list(`users/${uid}/conversations`);
    await openNotification(ada, { type: 'chat-message', conversationId: chat?.id });
    await expect(ada.getByText(`${uid} was here`).last()).toBeInViewport({ ratio: 1 });
  };
  await openChatWith('ben');
  await field.fill('Only for Ben');
  await openChatWith('chloe');
  await expect(field).toHaveValue('');
  await openChatWith('ben');
  await expect(field).toHaveValue('Only for Ben');
  await ada.keyboard.press('Escape');

  const newGroup = ada.getByRole('heading', { name: 'Ben and Chloé' });
  const startGroup = async (words = '') => {
    // Another button of that name may still be fading out.
    await tap(ada.getByRole('button', { name: 'New Group', exact: true }).first());
    for (const name of ['Ben Lindqvist', 'Chloé Martin']) await tap(ada.getByRole('checkbox', { name }));
    await tap(ada.getByRole('dialog').getByRole('button', { name: 'New Group', exact: true }));
    await expect(newGroup).toBeVisible();
    await expect(field).toHaveValue(words);
  };
  // Until it is made it is dropped, whether another page or another tab takes its place. Its words come back.
  await startGroup();
  const mend = backend.outages.start('createGroup', { refusal: { status: 403, errors: ['No.'] } });
  await writeMessage(ada, 'Pic');
  await press(ada, 'OK');
  mend();
  await expect(field).toHaveValue('Pic');
  await openChatWith('chloe');
  await ada.keyboard.press('Escape');
  await startGroup('Pic');
  // The system ends the app while it is in the pocket.
  await setInPocket(ada, true);
  await ada.reload();
  await tap(ada.getByRole('tab', { name: 'Chat' }));
  await startGroup('Pic');
  await field.fill('');
  await openNotification(ada, { type: 'moment', moment: 'any' });
  await tap(ada.getByRole('tab', { name: 'Chat' }));

  // A new group that is ready only now doesn't take the place of another one.
  const [walks] = groupsIn(backend).listOf('ada');
  backend.outages.start('createGroup', { delayMs: 4000 });
  await startGroup();
  const isMade = ada.waitForResponse('**/createGroup');
  await writeMessage(ada, 'Picnic?');
  // Only the new group itself can't be left until it is there.
  await openChatWith('chloe');
  await ada.keyboard.press('Escape');
  await expect(ada.getByRole('heading', { name: 'Chloé', exact: true })).toBeHidden();
  await openNotification(ada, { type: 'group-chat-message', groupId: walks?.id });
  await expect(ada.getByRole('heading', { name: 'Saturday walks' })).toBeVisible();
  await field.fill('I bring');
  await isMade;
  await ada.keyboard.type(' the map', { delay: 100 });
  await ada.keyboard.press('Enter');
  const findLatest = () =>
    groupsIn(backend)
      .listOf('ada')
      .find(({ id }) => id === walks?.id)?.latest_message?.content;
  await expect.poll(findLatest).toMatchObject({ content: 'I bring the map' });

  // Whoever is no friend any more takes only the page of their own chat along.
  const friendships = friendshipsIn(backend.documents);
  friendships.befriend('ada', 'dan');
  await press(ada, 'Go back');
  await tap(ada.getByRole('button', { name: /^Dan/ }));
  const pageOfDan = ada.getByRole('heading', { name: 'Dan', exact: true, includeHidden: true });
  await expect(pageOfDan).toBeVisible();
  await openChatWith('ben');
  friendships.endFriendship('ada', 'dan');
  await expect(pageOfDan).toHaveCount(0);
  await expect(ada.getByText('ben was here').last()).toBeInViewport({ ratio: 1 });
});

test('a first text that was written while the clock was ahead keeps nobody in its chat', async ({
  openPhoneOf,
  backend,
}) => {
  friendshipsIn(backend.documents).befriend('ada', 'chloe');
  const ada = await openPhoneOf('ada');
  const openChat = async () => {
    await tap(ada.getByRole('tab', { name: 'Chat' }));
    await tap(ada.getByRole('button', { name: /^Chloé/ }));
  };
  await setClockAhead(ada, 10);
  await openChat();
  await setOnline(ada, false);
  await writeMessage(ada, 'Shall we dance?');
  await setClockAhead(ada, -10);
  await openChat();
  await expect(ada.getByText('Shall we dance?').last()).toBeInViewport();
  await expect(ada.getByPlaceholder('Send message...')).toBeEditable();
  await press(ada, 'Go back');
});

test('whoever is led elsewhere is no longer asked about what they have left', async ({
  openPhoneOf,
  backend,
}) => {
  const [conversation] = backend.documents.list('users/ada/conversations');
  const chat = { type: 'chat-message', conversationId: conversation?.id };
  const moments = backend.documents.list<{ caption?: string }>('history/ada/entries', 'brivet');
  const photo = (caption: string) => ({
    type: 'moment',
    moment: moments.find(({ data }) => data.caption === caption)?.id,
  });
  const ada = await openPhoneOf('ada');
  const message = ada.getByText('Saturday?', { exact: true }).last();
  const question = ada.getByRole('alertdialog');

  await openNotification(ada, chat);
  await message.click({ delay: 500 });
  await tap(ada.getByText('Undo Send', { exact: true }));
  await expect(question).toBeVisible();
  await openNotification(ada, photo('Good morning from the hill'));
  await expect(question).toBeHidden();
  await expect(ada.getByText('Good morning from the hill').first()).toBeInViewport({ ratio: 1 });

  const deletion = ada.getByText('Delete', { exact: true });
  await tap(ada.getByRole('button', { name: 'More' }));
  await expect(deletion).toBeInViewport();
  await openNotification(ada, photo('Look at that sky'));
  await expect(deletion).toBeHidden();
  await expect(ada.getByText('Look at that sky').first()).toBeInViewport({ ratio: 1 });

  // The phone's own question can't go. Its answer is a "Cancel".
  await tap(ada.getByRole('button', { name: 'More' }));
  await tap(deletion);
  await expect(question).toBeVisible();
  await openNotification(ada, chat);
  await expect(message).toBeInViewport();
  await tap(question.getByText('Delete', { exact: true }));
  await openNotification(ada, photo('Look at that sky'));
  await expect(ada.getByText('Look at that sky').first()).toBeInViewport({ ratio: 1 });

  // One that leads nowhere leaves everything as it is.
  await openNotification(ada, { type: 'friend-request' });
  const menuOfBen = ada.getByRole('button', { name: 'More: Ben Lindqvist' });
  await expect(menuOfBen).toBeInViewport();
  await openNotification(ada, { type: 'chat-message' });
  await tap(menuOfBen);
  await tap(ada.getByText('Remove friend', { exact: true }));
  await expect(question).toBeVisible();
});
