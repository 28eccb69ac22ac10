import type { Page } from '@playwright/test';
import { friendshipsIn } from '../backend/friendships';
import { addSampleMoments } from '../backend/samples/sampleMoments';
import { callAs } from '../scripts/test/callAs';
import { expect, openNotification, press, setClockAhead, tap, tapWidget, test } from './fixtures';

/** More than half a page, which then turns however slowly the mouse went. */
async function beginSwipe(phone: Page) {
  await phone.mouse.move(206, 700);
  await phone.mouse.down();
  await phone.mouse.move(206, 150, { steps: 6 });
}

async function layFingersOn(phone: Page) {
  const screen = await phone.context().newCDPSession(phone);
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: [x: number, y: number][]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: at.map(([x, y], id) => ({ x, y, id })) });
}

test('photos that arrive or go take nobody away from the one they look at or swipe to', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  const received = () =>
    backend.documents.list<{ thumbnail_url: string; caption?: string }>('history/ada/entries', 'brivet');
  const [sample] = received();
  const send = (caption: string) =>
    callAs(backend, 'ben', 'postMomentV2', {
      thumbnail_url: sample?.data.thumbnail_url,
      recipients: ['ada'],
      md5: caption,
      caption,
    });
  for (const caption of ['Oldest', 'Middle', 'Newest']) await send(caption);

  const phone = await openPhoneOf('ada');
  await setClockAhead(phone, 10);
  const photo = (caption: string) => phone.getByText(caption, { exact: true });
  await photo('Newest').waitFor({ state: 'attached' });
  await tap(phone.getByText('History', { exact: true }));
  await expect(photo('Newest')).toBeInViewport({ ratio: 1 });
  await send('Right after opening');
  await expect(photo('Right after opening')).toBeAttached();
  await expect(photo('Newest')).toBeInViewport({ ratio: 1 });
  await beginSwipe(phone);
  await phone.mouse.up();
  await expect(photo('Middle')).toBeInViewport();
  await expect(photo('Newest')).not.toBeInViewport();

  await send('While looking');
  await expect(photo('While looking')).toBeAttached();
  await expect(photo('Middle')).toBeInViewport();
  for (const [key, caption] of [
    ['ArrowUp', 'Newest'],
    ['ArrowDown', 'Middle'],
  ] as const) {
    await phone.keyboard.press(key);
    await expect(photo(caption)).toBeInViewport({ ratio: 1 });
  }

  await beginSwipe(phone);
  await send('While swiping');
  await phone.mouse.up();
  await expect(photo('While swiping')).toBeAttached();
  await expect(photo('Oldest')).toBeInViewport();
  await expect(photo('Middle')).not.toBeInViewport();

  const { id: moment_uid } = received().find(({ data }) => data.caption === 'Middle') ?? {};
  await callAs(backend, 'ben', 'deleteMomentV2', { owner_uid: 'ben', moment_uid, delete_globally: true });
  await expect(photo('Middle')).toHaveCount(0);
  await expect(photo('Oldest')).toBeInViewport({ ratio: 1 });

  // Nobody has seen them yet.
  await phone.keyboard.press('Escape');
  await expect(phone.getByText('3', { exact: true })).toBeInViewport();
  await tapWidget(phone);
  const cards = phone.getByRole('dialog', { name: "You've got new Brivets!" });
  await tap(cards.getByRole('button', { name: "You've got new Brivets!" }));
  await expect(cards.getByText('Right after opening')).toBeInViewport();
});

test('the number of new photos goes once somebody has looked, and nothing is seen behind another tab', async ({
  openPhoneOf,
  backend,
}) => {
  const { documents } = backend;
  const received = () => documents.list<{ user: string }>('history/ada/entries', 'brivet');
  for (const { id } of received()) documents.delete(`history/ada/entries/${id}`, 'brivet');
  const send = (caption: string) =>
    callAs(backend, 'ben', 'postMomentV2', {
      thumbnail_url: `${backend.url}/photo`,
      recipients: ['ada'],
      md5: caption,
      caption,
    });

  const phone = await openPhoneOf('ada');
  const number = phone.getByLabel(/^New Brivets: \d/);
  const openTab = (name: string) => tap(phone.getByRole('tab', { name }));
  await tap(phone.getByText('History', { exact: true }));
  await expect(phone.getByText('Send your first Brivet')).toBeInViewport();
  await openTab('Chat');
  await send('First');
  await expect(number).toHaveText('1');
  await openTab('Camera');
  await expect(phone.getByText('First', { exact: true })).toBeInViewport();
  await expect(number).toHaveCount(0);

  await phone.keyboard.press('Escape');
  await send('Second');
  await expect(number).toHaveText('1');
  await press(phone, 'Take a photo');
  await press(phone, 'Send');
  await tap(phone.getByText('History', { exact: true }));
  await expect(phone.getByText('No activity yet!')).toBeInViewport();
  await expect(number).toHaveCount(0);

  await openTab('Chat');
  const findOwn = () => received().find(({ data }) => data.user === 'ada')?.id;
  await expect.poll(findOwn).toBeDefined();
  const moment_uid = findOwn();
  await callAs(backend, 'ben', 'reactToMoment', { owner_uid: 'ada', moment_uid, reaction: '🔥' });
  const findReaction = () => documents.list(`moments/${moment_uid}/reactions`)[0]?.data;
  await send('Third');
  await expect(number).toHaveText('1');
  expect(findReaction()).not.toHaveProperty('viewed_at');
  await openTab('Camera');
  await expect.poll(findReaction).toHaveProperty('viewed_at');
  await expect(number).toHaveText('1');
  await tap(phone.getByRole('button', { name: 'History', exact: true }).last());
  await expect(number).toHaveCount(0);
});

test('a photo that breaks the rules says so, and can only be deleted', async ({ openPhoneOf, backend }) => {
  backend.remoteConfig.set('android_abusive_content_handling_enabled', true);
  backend.outages.start('postMomentV2', { refusal: { status: 451, errors: ['No.'] } });
  const phone = await openPhoneOf('ada');
  const button = (name: string) => phone.getByRole('button', { name, exact: true });
  await tap(button('Take a photo'));
  await tap(button('Send'));
  await expect(button('Take a photo')).toBeVisible();
  await tap(phone.getByText('History', { exact: true }));

  const reason = phone.getByText("This photo doesn't meet the Brivet Community Guidelines");
  await expect(reason).toBeInViewport({ ratio: 1 });
  await expect(button('Failed to send')).toBeDisabled();
  const homePager = phone.locator('[data-snap]').first();
  await expect.poll(() => homePager.evaluate((pager) => pager.scrollTop / pager.clientHeight)).toBe(1);
  await tap(button('Delete'));
  await tap(phone.getByRole('alertdialog').getByText('Delete', { exact: true }));
  await expect(reason).toBeHidden();
  await expect(phone.getByText('Good morning from the hill')).toBeInViewport({ ratio: 1 });
});

test('whoever reaches the oldest loaded photo offline sees older ones once the network is back', async ({
  openPhoneOf,
  backend,
}) => {
  addSampleMoments(backend, { between: ['ada', 'ben'], count: 200 });
  const phone = await openPhoneOf('ada');
  await tap(phone.getByText('History', { exact: true }));
  await expect(phone.getByText('Good morning from the hill').first()).toBeInViewport({ ratio: 1 });
  const feed = phone.locator('[data-snap]').last();
  const getLength = () => feed.evaluate((list) => list.scrollHeight);

  await phone.context().setOffline(true);
  let hasFailed = false;
  phone.on('console', (message) => {
    hasFailed ||= message.text().includes('pagination error');
  });
  const swipeToTheOldest = () =>
    feed.evaluate((list) => {
      list.scrollTop = 0;
      list.scrollTop = list.scrollHeight;
    });
  await expect.poll(() => swipeToTheOldest().then(() => hasFailed)).toBe(true);
  const length = await getLength();
  await phone.context().setOffline(false);
  await expect.poll(getLength).toBeGreaterThan(length);
});

test('a notification leads to a photo far down, to which the reply bar belongs, while the list still grows', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  friendshipsIn(backend.documents).befriend('ada', 'chloe');
  const send = (user: string, caption: string) =>
    callAs(backend, user, 'postMomentV2', {
      thumbnail_url: `${backend.url}/photo`,
      recipients: ['ada'],
      md5: caption,
      caption,
    });
  addSampleMoments(backend, { between: ['ada', 'ben'], count: 100 });
  await send('chloe', 'Far down');
  const photo = backend.documents
    .list<{ caption?: string }>('history/ada/entries', 'brivet')
    .find(({ data }) => data.caption === 'Far down');
  for (let count = 30; count > 0; count--) await send('ben', `${count} above`);

  const phone = await openPhoneOf('ada');
  const feed = phone.locator('[data-snap]').last();
  const countPages = () => feed.evaluate((list) => Math.round(list.scrollHeight / list.clientHeight));
  await openNotification(phone, { type: 'moment', moment: photo?.id });
  await expect.poll(countPages).toBeGreaterThan(60);
  await press(phone, 'Send message...');
  await expect(phone.getByPlaceholder('Reply to Chloé...')).toBeFocused();
  await expect(phone.getByText('Far down', { exact: true })).toBeInViewport();
});

test('two fingers zoom a photo, and one turns the page again afterwards', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  await tap(phone.getByText('History', { exact: true }));
  const caption = phone.getByText('Good morning from the hill');
  await expect(caption).toBeInViewport({ ratio: 1 });

  const touch = await layFingersOn(phone);
  const getWidth = async () => (await caption.boundingBox())?.width ?? 0;
  const width = await getWidth();
  await touch('touchStart', [180, 380], [230, 380]);
  for (const by of [20, 40, 60, 80]) await touch('touchMove', [180 - by, 380], [230 + by, 380]);
  await expect.poll(getWidth).toBeGreaterThan(width * 1.5);
  await touch('touchEnd');
  await expect.poll(getWidth).toBe(width);

  await touch('touchStart', [206, 700]);
  for (let y = 650; y >= 100; y -= 50) await touch('touchMove', [206, y]);
  await touch('touchEnd');
  await expect(phone.getByText('Look at that sky')).toBeInViewport({ ratio: 1 });
});

test('whoever swipes to the camera right after a zoom gets there and stays', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  await tap(phone.getByText('History', { exact: true }));
  const caption = phone.getByText('Good morning from the hill');
  await expect(caption).toBeInViewport({ ratio: 1 });
  const touch = await layFingersOn(phone);
  await touch('touchStart', [180, 380], [230, 380]);
  for (const by of [20, 40, 60, 80]) await touch('touchMove', [180 - by, 380], [230 + by, 380]);
  await touch('touchEnd');
  await touch('touchStart', [206, 200]);
  for (let y = 250; y <= 850; y += 50) await touch('touchMove', [206, y]);
  await touch('touchEnd');

  // Longer than the photo takes back to its place.
  await phone.waitForTimeout(1000);
  await expect(caption).not.toBeInViewport();
});
