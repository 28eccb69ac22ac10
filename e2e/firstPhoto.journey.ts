import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const press = (phone: Page, name: string) => phone.getByRole('button', { name, exact: true }).click();

async function openHistory(phone: Page) {
  await phone.getByText('History', { exact: true }).click();
  await expect(phone.getByRole('button', { name: 'All Friends' })).toBeVisible();
}

async function takePhoto(phone: Page, words: string, friend: string) {
  await press(phone, 'Take a photo');
  await press(phone, 'Add a message');
  await expect(phone.getByPlaceholder('Add a message')).toBeFocused();
  await phone.keyboard.type(words);
  await phone.keyboard.press('Tab');
  await phone.getByRole('checkbox', { name: friend }).click();
  await press(phone, 'Send');
  await expect(phone.getByRole('button', { name: 'Take a photo' })).toBeVisible();
}

/** The page of the history on which just these texts stand together. */
const momentWith = (phone: Page, texts: string) =>
  phone
    .locator('div')
    .filter({ hasText: new RegExp(`^${texts}$`) })
    .first();

/** It comes by itself, while the phone shows the camera, and then fills the history's first page. */
async function expectPhotoOfAda(phone: Page, words: string) {
  await expect(phone.getByText(words)).toBeAttached();
  await openHistory(phone);
  const moment = momentWith(phone, `${words}AdaJust now`);
  await expect(moment).toBeInViewport({ ratio: 1 });
  const picture = moment.locator('img').first();
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
}

test('a photo reaches the friend it was taken for, also when the server was out of reach', async ({
  openPhoneOf,
  backend,
}) => {
  const [ada, ben] = [await openPhoneOf('ada'), await openPhoneOf('ben')];
  await takePhoto(ada, 'Above the clouds', 'Ben');
  await expectPhotoOfAda(ben, 'Above the clouds');

  const mend = backend.outages.start('postMomentV2', { fails: true });
  await takePhoto(ada, 'Down again', 'Ben');
  await openHistory(ada);
  await expect(momentWith(ada, 'Down againRetry')).toBeInViewport({ ratio: 1 });
  await ada.reload();
  await openHistory(ada);
  mend();
  await press(ada, 'Retry');

  await ben.reload();
  await expectPhotoOfAda(ben, 'Down again');
});
