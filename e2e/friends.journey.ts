/*
 * Plays out friendships between phones that are open at the same time: asking and accepting,
 * blocking and making up, and inviting by link. Some states are written straight into the
 * backend's documents to save steps, while the step under test goes through the app or is called
 * as the other person. What one person does is then looked for on the other's phone, in the
 * widget's stored data, in the outbox of notifications or in the addresses that a page requests.
 * Where something must be gone, a test often shows first that it was there.
 */
import type { Page } from '@playwright/test';
import { DateTime } from 'luxon';
import { Timestamp } from '../backend/documents/timestamp';
import { friendshipsIn } from '../backend/friendships';
import { momentsIn } from '../backend/moments';
import type { RunningBackend } from '../backend/server';
import { callAs } from '../scripts/test/callAs';
import {
  askFriend,
  expect,
  openNotification,
  press,
  setClockAhead,
  takePhoto,
  tap,
  tapWidget,
  test,
} from './fixtures';

/**
 * Goes from the first page to the one for adding friends and stops there, because a friend has to
 * be asked before `enterApp` can go on. The first name also makes up the email address and the
 * username, so it should be plain letters.
 */
async function signUp(phone: Page, firstName: string) {
  await press(phone, 'Create an account');
  await phone.getByPlaceholder('Email address').fill(`${firstName}@example.com`);
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('long enough');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('First name').fill(firstName);
  await phone.getByPlaceholder('Last name').fill('Marchand');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Username').fill(`${firstName}.marchand`);
  // The check of the name has to come back before the sign-up can continue.
  await expect(phone.getByText('Available!')).toBeVisible();
  await press(phone, 'Continue');
  await expect(phone.getByText('Add your friends')).toBeInViewport();
}

async function enterApp(phone: Page) {
  await press(phone, 'Continue');
  await press(phone, 'Add the widget');
  await press(phone, 'Finish');
  await expect(phone.getByText('History')).toBeVisible();
}

/** Taps the newest notification that somebody got. */
async function openPush(phone: Page, { outbox }: RunningBackend, uid: string) {
  const getPush = () => outbox.list(uid).find(({ kind }) => kind === 'push');
  // The push may not have been sent yet when this is called, so it is waited for before its data
  // is read.
  await expect.poll(getPush).toBeDefined();
  await openNotification(phone, getPush()?.data);
}

test('somebody new finds a friend by username, and they send each other photos', async ({
  openPhone,
  openPhoneOf,
  backend,
}) => {
  // The whole way from the first page to a photo that has arrived takes long on a busy computer.
  test.slow();
  backend.remoteConfig.set('signup_survey', '');
  // With Léa's request this makes two, so that another person moves up when the first is accepted.
  friendshipsIn(backend.documents).request('chloe', 'ada', true);
  const [lea, ada] = await Promise.all([openPhone(), openPhoneOf('ada')]);
  // Reloads the page, so it has to come before the form is filled in. From here on Léa's photos
  // are sent and received by a clock ten minutes fast.
  await setClockAhead(lea, 10);
  await signUp(lea, 'lea');
  await askFriend(lea, '@ada');
  await openPush(ada, backend, 'ada');
  const accept = ada.getByRole('button', { name: /^Accept: / });
  await expect(accept).toHaveCount(2);
  await tap(accept.first());
  // The next person moves up under the finger, and is no part of a second tap.
  await ada.waitForTimeout(150);
  // The mouse hasn't moved since the tap, so this lands on the same spot, where the next person's
  // button may now be.
  await ada.mouse.down();
  await ada.mouse.up();
  // One request must be left: had the second tap counted, there would be none to accept below.
  await expect(accept).toHaveCount(1);
  await tap(accept);
  await expect(accept).toHaveCount(0);
  await ada.keyboard.press('Escape');
  // Only now, since Ada has accepted and her face can be picked for the photo.
  await enterApp(lea);

  await takePhoto(lea, 'My first one', 'Ada');
  await expect(ada.getByText('My first one')).toBeAttached();
  await takePhoto(ada, 'Welcome here', 'lea');
  await expect(lea.getByText('Welcome here')).toBeAttached();
});

/**
 * The raw text that is stored for the widget, or null before there is any. The tests search it for
 * pieces such as "user":"ada" instead of parsing it.
 */
const readWidget = (phone: Page) => phone.evaluate(() => localStorage.getItem('widget.appData'));

test('whoever is blocked is gone from both phones at once', async ({ openPhoneOf, backend }) => {
  // For Ben's film of last month.
  const lastMonth = DateTime.now().minus({ months: 1 }).startOf('month');
  // One photo for each of the first ten days of last month. Their addresses end in "of=ada", by
  // which the requests at the end of the test are told apart.
  for (let day = 0; day < 10; day++) {
    momentsIn(backend).add({
      user: 'ada',
      recipients: ['ben'],
      date: Timestamp.fromDate(lastMonth.plus({ days: day }).toJSDate()),
      thumbnail_url: `${backend.url}/photos/${day}.jpg?of=ada`,
      md5: `last month ${day}`,
    });
  }
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  await press(ada, 'Take a photo');
  await tap(ada.getByRole('checkbox', { name: 'Ben' }));
  const send = ada.getByRole('button', { name: 'Send', exact: true });
  // Ada's photo is open with Ben picked before he blocks her, so that the block has something to
  // take effect on.
  await expect(send).toBeEnabled();
  // Makes sure that Ada was in Ben's widget, as her absence later would otherwise mean nothing.
  await expect.poll(() => readWidget(ben)).toContain('"user":"ada"');
  await press(ben, '1 Friend');
  const friendsSheet = ben.getByRole('dialog', { name: 'Your friends' });
  await tap(friendsSheet.getByRole('button', { name: 'More: Ada Okafor' }));
  await tap(ben.getByRole('menuitem', { name: 'Block friend' }));
  await tap(ben.getByRole('alertdialog').getByText('Block', { exact: true }));
  await expect(ben.getByText('Good morning from the hill')).not.toBeAttached();
  // Nobody is left to send the photo to.
  await expect(send).toBeDisabled();
  await expect(ada.getByText('1 Friend', { exact: true })).not.toBeAttached();

  // Dan is still listed, so the sheet has content and Ada isn't missing merely because it is
  // empty.
  await expect(friendsSheet.getByText('Dan Reyes')).toBeAttached();
  await expect(friendsSheet.getByText('Ada Okafor')).not.toBeAttached();
  await expect.poll(() => readWidget(ben)).not.toContain('"user":"ada"');
  const group = backend.documents.list<{ id: string }>('groups', 'private')[0]?.data;
  const text = { type: 'sendMessage', group_id: group?.id, message: 'Ben?', intensity: null };
  // The group still accepts Ada's message, but Ben gets no notification of it.
  expect(await callAs(backend, 'ada', 'groupChatOp', text)).toMatchObject({ status: 200 });
  expect(backend.outbox.list('ben')).toEqual([]);

  // Their chat stays as it was, for reading.
  await ada.keyboard.press('Escape');
  const [chat] = backend.documents.list('users/ada/conversations');
  await openNotification(ada, { type: 'chat-message', conversationId: chat?.id });
  await expect(ada.getByRole('heading', { name: 'Ben' })).toBeInViewport();
  const message = ada.getByPlaceholder('Send message...').last();
  // The chat opens and can be read, but its field takes no text until the two are friends again.
  await expect(message).not.toBeEditable();
  // Lifting the block and restoring the friendship are separate steps here, and both are done
  // before the field is expected to open.
  await callAs(backend, 'ben', 'unblockUser', { user_uid: 'ada' });
  friendshipsIn(backend.documents).befriend('ada', 'ben');
  await expect(message).toBeEditable();
  // The list of recipients is empty, and yet the photo reaches Ada, as her widget shows next.
  const peace = { thumbnail_url: `${backend.url}/photos/peace.jpg`, md5: 'peace', recipients: [] };
  await callAs(backend, 'ben', 'postMomentV2', peace);
  await expect.poll(() => readWidget(ada)).toContain('peace');
  await tapWidget(ada);
  const cards = ada.getByRole('dialog', { name: "You've got new Brivets!" });
  await expect(cards).toBeVisible();
  // Blocks her while the cards with his photo are open, so that they have to close by themselves.
  await callAs(backend, 'ben', 'blockFriend', { user_uid: 'ada' });
  await expect(cards).toBeHidden();

  await ben.keyboard.press('Escape');
  const shown: string[] = [];
  // Listens from before the film is opened, so that no picture it loads is missed.
  ben.on('request', (request) => shown.push(request.url()));
  await ben.getByRole('tab', { name: 'Memories' }).click();
  await ben.getByText('PLAY', { exact: true }).click();
  // The film has to play to its end before this appears, hence the long wait.
  await expect(ben.getByText('Share with friends!')).toBeVisible({ timeout: 40_000 });
  // Proves that the film did load pictures, without which the next check would pass for nothing.
  expect(shown.filter((address) => address.includes('/photos/')).length).toBeGreaterThan(10);
  expect(shown.filter((address) => address.endsWith('of=ada'))).toEqual([]);
});

test('an invite link waits for the sign-in, and then needs one tap', async ({
  openPhone,
  openPhoneOf,
  backend,
}) => {
  // Makes Chloé a friend of a friend as well as a contact, so there are two reasons to suggest
  // her.
  friendshipsIn(backend.documents).befriend('ben', 'chloe');
  const ada = await openPhoneOf('ada');
  await press(ada, '1 Friend');
  const friendsSheet = ada.getByRole('dialog', { name: 'Your friends' });
  // Her address book has Ben, too.
  await friendsSheet.getByPlaceholder('Add a new friend').fill('b');
  await expect(friendsSheet.getByText('Luca Bianchi')).toBeVisible();
  // Ben matches the letter too, but is a friend already and so isn't offered.
  await expect(friendsSheet.getByText('Ben Lindqvist')).toHaveCount(0);
  await press(ada, 'Cancel');
  // Whoever is sent away as a contact doesn't come back as Ben's friend.
  const chloe = ada.getByText('Chloé Martin');
  // Every element around the row also contains the name and a dismiss button. Outer elements come
  // first in the document, so `last()` picks the innermost one with both.
  const row = friendsSheet
    .locator('div', { has: chloe })
    .filter({ has: ada.getByLabel('Dismiss') })
    .last();
  await tap(row.getByLabel('Dismiss'));
  await expect(friendsSheet.getByText('Chloé Martin')).toHaveCount(0);
  await tap(ada.getByRole('button', { name: 'Messages' }).first());
  // Reads the text that the app handed to the phone for sending, which is undefined until that has
  // happened.
  const readMessage = () =>
    ada.evaluate(() => {
      const actions = window.brivet?.phoneActions as { action: string; args: string[] }[];
      return actions.find(({ action }) => action === 'sendMessages')?.args[0];
    });
  await expect.poll(readMessage).toContain('http');
  // Takes everything from "http" up to the next white space, leaving out the words around the
  // link.
  const link = /http\S+/.exec((await readMessage()) ?? '')?.[0] ?? '';

  // Encoded, so that a "?" or "&" within the link stays a part of it. Dan isn't signed in yet, and
  // the link has to survive until he is.
  const dan = await openPhone(`/?link=${encodeURIComponent(link)}`);
  await press(dan, 'Sign in');
  await dan.getByPlaceholder('Email address').fill('dan@example.com');
  await press(dan, 'Continue');
  await dan.getByPlaceholder('Password').fill('brivet-demo');
  await dan.keyboard.press('Enter');
  await expect(dan.getByText('Ada Okafor')).toBeVisible();
  await press(dan, 'Add friend');
  // Ada's page isn't reloaded, so the request has to reach it while it is open.
  await expect(ada.getByRole('button', { name: 'Accept' })).toBeAttached();
  // He moves there from the suggestions.
  await expect(ada.getByText('Dan Reyes')).toHaveCount(1);
});
