/*
 * Follows photos and videos from Ada's camera to her friends, through the app's pages on one side
 * and the backend's stored history on the other. A test that counts deliveries notes the number of
 * entries beforehand and compares against that, since the ready people may have some already.
 * Failures are staged from outside: an outage at the backend, a full storage in the page, a friend
 * who leaves, a refused camera. The order of steps matters throughout, because a check made before
 * the photo has arrived would prove nothing about what was or wasn't sent.
 */
import type { Page } from '@playwright/test';
import { callAs } from '../scripts/test/callAs';
import { expect, isInReach, press, takePhoto, tap, test } from './fixtures';

async function openHistory(phone: Page) {
  await tap(phone.getByText('History', { exact: true }));
  await expect(phone.getByRole('button', { name: 'All Friends' })).toBeVisible();
}

/** The page of the history on which just these texts stand together. */
const momentWith = (phone: Page, texts: string) =>
  phone
    .locator('div')
    .filter({ hasText: new RegExp(`^${texts}$`) })
    .first();

/** It comes by itself, while the phone shows the camera, and then fills the history's first page. */
async function expectPhotoOfAda(phone: Page, words: string) {
  // Checked before the history is opened, so that opening it can't be what fetched the photo.
  await expect(phone.getByText(words)).toBeAttached();
  await openHistory(phone);
  // The texts of neighbouring elements run together without spaces, as in "Above the cloudsAdaJust
  // now". They become a regular expression as they stand, so the words should have no characters
  // with a meaning there. Its anchors rule out any larger element that holds other text as well.
  const moment = momentWith(phone, `${words}AdaJust now`);
  await expect(moment).toBeInViewport({ ratio: 1 });
  const picture = moment.locator('img').first();
  // An image that is still loading, or that failed to, has a natural width of 0, although its
  // element is already in place.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
}

test('a photo reaches the friend it was taken for', async ({ openPhoneOf }) => {
  // Both phones are open before the photo is taken, so Ben's has to learn of it while running.
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  await takePhoto(ada, 'Above the clouds', 'Ben');
  await expectPhotoOfAda(ben, 'Above the clouds');
});

test('a friend who is picked as soon as the faces are there is the only one who gets the photo', async ({
  openPhoneOf,
  backend,
}) => {
  // A second friend is needed here: with Ben alone, a photo sent to everybody would look the same
  // as one sent just to him.
  await callAs(backend, 'chloe', 'sendFriendRequest', { user_uid: 'ada' });
  await callAs(backend, 'ada', 'acceptFriendRequest', { user_uid: 'chloe' });
  const phone = await openPhoneOf('ada');
  const count = (uid: string) => backend.documents.list(`history/${uid}/entries`, 'brivet').length;
  const [ben, chloe] = [count('ben'), count('chloe')];
  await press(phone, 'Take a photo');
  const face = phone.getByRole('checkbox', { name: 'Ben' });
  // Wherever `tap` would wait for a way to it, a finger comes down at once.
  await face.waitFor();
  // Measured once and clicked at the middle, without the frames of standing still that `isInReach`
  // asks for.
  const { x, y, width, height } = await face.evaluate((box) => box.getBoundingClientRect());
  await phone.mouse.click(x + width / 2, y + height / 2);
  await press(phone, 'Send');
  await expect.poll(() => count('ben')).toBe(ben + 1);
  // Ben's copy has arrived by now, so the photo was really sent, and an unchanged count for Chloé
  // says something.
  expect(count('chloe')).toBe(chloe);
});

/** The photo that the phone's last notification is about. */
function getFailedUpload() {
  // Handed to `evaluate` and run inside the page, so it can use only what exists there and nothing
  // from this module.
  const { phoneActions } = window.brivet as { phoneActions: { action: string; args: unknown[] }[] };
  return phoneActions.findLast(({ action }) => action === 'showUploadFailureNotification')?.args[0];
}

test('a photo that found the server out of reach is sent after a restart', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_upload_failure_notification_enabled', true);
  const ada = await openPhoneOf('ada');
  // The outage lasts until the returned function is called, which happens only after the restart.
  const mend = backend.outages.start('postMomentV2', { fails: true });
  await takePhoto(ada, 'Down again', 'Ben');
  await expect(ada.getByText('Failed to send! Open your History to try again')).toBeVisible();
  await openHistory(ada);
  const failed = momentWith(ada, 'Down againRetry');
  await expect(failed).toBeInViewport({ ratio: 1 });
  // Has to be read before the page is loaded anew below, from the actions recorded on the running
  // page.
  const data = { type: 'upload-failure', md5: await ada.evaluate(getFailedUpload) };
  await ada.goto(`/?notification=${JSON.stringify({ data })}`);
  // The server is still out of reach and nobody has opened the history by hand, so the photo was
  // kept over the restart and the notification led to it.
  await expect(failed).toBeInViewport({ ratio: 1 });
  mend();
  await press(ada, 'Retry');

  await expectPhotoOfAda(await openPhoneOf('ben'), 'Down again');
});

test('a photo that would reach nobody any more is not sent', async ({ openPhoneOf, backend }) => {
  const ada = await openPhoneOf('ada');
  // `exact` matters: a name is otherwise matched as a part and regardless of case, and "Send"
  // would also find "Failed to send".
  const button = (name: string) => ada.getByRole('button', { name, exact: true });
  const leave = () => callAs(backend, 'ben', 'removeFriend', { user_uid: 'ada' });
  // A removed friend has to ask again and be accepted, so coming back takes both calls.
  const comeBack = async () => {
    await callAs(backend, 'ben', 'sendFriendRequest', { user_uid: 'ada' });
    await callAs(backend, 'ada', 'acceptFriendRequest', { user_uid: 'ben' });
  };
  await press(ada, 'Take a photo');
  await expect(button('Send')).toBeEnabled();
  // The photo is already open when Ben leaves, so the button has to follow the friendship without
  // another tap.
  await leave();
  await expect(button('Send')).toBeDisabled();
  await comeBack();
  await expect(button('Send')).toBeEnabled();

  // Never ended in this test, so that the photo stays unsent while Ben leaves and returns.
  backend.outages.start('postMomentV2', { fails: true });
  await press(ada, 'Send');
  await openHistory(ada);
  await expect(button('Retry')).toBeVisible();
  await leave();
  await expect(button('Failed to send')).toBeDisabled();
  await comeBack();
  await expect(button('Retry')).toBeEnabled();
});

test('hasty fingers send a photo once, and none that nobody has seen or that the phone has no room for', async ({
  openPhoneOf,
  backend,
}) => {
  const phone = await openPhoneOf('ada');
  const shutter = phone.getByRole('button', { name: 'Take a photo' });
  const send = phone.getByRole('button', { name: 'Send', exact: true });
  const countReceived = () => backend.documents.list('history/ben/entries', 'brivet').length;
  const before = countReceived();

  // Nothing may go out by the second press. The photo is then discarded with Escape, and the
  // counts below would show it if it had been sent.
  await shutter.dblclick({ delay: 50 });
  await expect(send).toBeEnabled();
  await phone.keyboard.press('Escape');
  await tap(shutter);
  await tap(send, 'dblclick');
  await expect.poll(countReceived).toBe(before + 1);
  await tap(shutter);
  await expect(send).toBeEnabled();
  // Counted again after another photo has been taken, which gives a late second copy from the
  // double click time to show up.
  expect(countReceived()).toBe(before + 1);

  // A handle, because the function that restores `setItem` can't leave the page. Until it is
  // called, every attempt to store something through `setItem` throws.
  const full = await phone.evaluateHandle(() => {
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = () => {
      throw new DOMException('The phone is full', 'QuotaExceededError');
    };
    return { end: () => Object.assign(Storage.prototype, { setItem }) };
  });
  await tap(send);
  await expect(phone.getByText('Error sending your Brivet, try again')).toBeVisible();
  await full.evaluate(({ end }) => void end());
  // The same photo as before: the failed attempt must have left it open for another try.
  await tap(send);
  await expect.poll(countReceived).toBe(before + 2);

  // The last face is taken away in the moment in which a finger leaves "Send".
  await tap(shutter);
  const face = phone.getByRole('checkbox', { name: 'Ben' });
  await tap(face);
  // `hover` and a bare press don't wait as `tap` does, so this makes sure that the button has come
  // to rest and is enabled.
  await expect.poll(() => send.evaluate(isInReach)).toBe(true);
  await send.hover();
  await phone.mouse.down();
  await send.evaluate(
    (button, last) => {
      const { x, y, width, height } = button.getBoundingClientRect();
      const at = { clientX: x + width / 2, clientY: y + height / 2 };
      // Unpicking Ben and lifting the finger happen in one run of script, so the page gets no
      // pause between the two. The real mouse button goes up afterwards.
      (last as HTMLElement).click();
      button.dispatchEvent(new PointerEvent('pointerup', { ...at, pointerId: 1, bubbles: true }));
    },
    await face.elementHandle(),
  );
  await phone.mouse.up();
  await tap(face);
  await tap(send);
  // Picking Ben again and sending adds exactly one. Had the interrupted press sent the photo,
  // there would be no face left to tap.
  await expect.poll(countReceived).toBe(before + 3);
});

test('a video reaches friends, ended by a second tap or by itself', async ({ openPhoneOf, backend }) => {
  const phone = await openPhoneOf('ada');
  const shutter = phone.getByRole('button', { name: 'Record a video' });
  const getVideos = () =>
    backend.documents
      .list<{ video_url?: string }>('history/ben/entries', 'brivet')
      .flatMap(({ data }) => data.video_url ?? []);
  const before = getVideos().length;
  await tap(phone.getByRole('switch', { name: 'Video' }));

  await tap(shutter);
  await phone.waitForTimeout(500);
  // At once, where the first tap was: a recording that nobody ends soon ends by itself.
  const { x, y, width, height } = await shutter.evaluate((button) => button.getBoundingClientRect());
  await phone.mouse.click(x + width / 2, y + height / 2);
  await press(phone, 'Send');
  await expect.poll(getVideos).toHaveLength(before + 1);
  await tap(shutter);
  // Nobody taps the shutter a second time. `press` keeps looking until the recording has ended and
  // "Send" can be reached.
  await press(phone, 'Send');
  await expect.poll(getVideos).toHaveLength(before + 2);
  const video = await phone.request.get(String(getVideos().at(-1)));
  // Fetched apart from the page, to see that a file with content lies behind the address.
  expect((await video.body()).length).toBeGreaterThan(1000);

  // Just beneath the camera it is in motion for whoever swipes down, and behind another tab it rests.
  const plays = () =>
    phone
      .locator('video[src]')
      .evaluateAll((videos) => videos.some((video) => !(video as HTMLVideoElement).paused));
  // One moving video is enough for true, whereas false below needs all of them paused.
  await expect.poll(plays).toBe(true);
  await tap(phone.getByRole('tab', { name: 'Chat' }));
  await expect.poll(plays).toBe(false);
});

test('whoever has refused the camera is led to the settings, and back to the viewfinder', async ({
  openPhoneOf,
}) => {
  const phone = await openPhoneOf('ada');
  const setCamera = (answer: string) =>
    phone.evaluate((permission) => {
      const simulated = window.brivet?.phone as { permissions: Record<string, string> };
      simulated.permissions.camera = permission;
    }, answer);
  await setCamera('blocked');
  // The app has to start with the refusal in place, so the simulated answer must outlast a reload.
  await phone.reload();
  const explanation = phone.getByText('Turn on Camera Access to use Brivet');
  await expect(explanation).toBeInViewport();

  await press(phone, 'Take a photo');
  await expect(phone.getByText('Enable Camera permissions')).toBeInViewport();
  await tap(phone.getByRole('button', { name: 'Open Settings' }).last());
  await setCamera('granted');
  // The page was never really hidden, so the event that comes with a return from the settings is
  // sent by hand. Without a reload, it is what prompts the app to look again.
  await phone.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(explanation).not.toBeAttached();
  await press(phone, 'Take a photo');
  await expect(phone.getByRole('button', { name: 'Send', exact: true })).toBeVisible();
});
