import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

async function openHistory(phone: Page) {
  await phone.getByText('History', { exact: true }).click();
  await expect(phone.getByRole('button', { name: 'All Friends' })).toBeVisible();
}

async function choose(phone: Page, option: string) {
  await phone.getByRole('button', { name: 'More' }).click();
  await phone.getByText(option, { exact: true }).click();
}

async function deleteShown(phone: Page) {
  await choose(phone, 'Delete');
  await phone.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
}

test('a photo is taken back from everybody; one that the server keeps comes back', async ({
  openPhoneOf,
  backend,
}) => {
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  for (const phone of [ada, ben]) await openHistory(phone);
  const photo = (phone: Page) => phone.getByText('Good morning from the hill');
  await expect(photo(ada)).toBeInViewport();
  await expect(photo(ben)).toBeInViewport();
  await deleteShown(ada);
  await expect(photo(ada)).toBeHidden();
  await expect(photo(ben)).toBeHidden();

  const bensPhoto = ada.getByText('Look at that sky');
  await expect(bensPhoto).toBeInViewport();
  backend.outages.start('deleteMomentV2', { fails: true, delayMs: 500 });
  await deleteShown(ada);
  await expect(bensPhoto).toBeHidden();
  await expect(ada.getByText('Something went wrong')).toBeVisible();
  await expect(bensPhoto).toBeInViewport();
});

test('a photo leaves the phone with its mark, and a bad one is reported', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  await openHistory(phone);
  const download = phone.waitForEvent('download');
  await choose(phone, 'Share');
  expect((await download).suggestedFilename()).toMatch(/\.jpg$/);

  await phone.getByRole('button', { name: 'All Friends' }).click();
  await phone.getByRole('button', { name: 'Ben Lindqvist' }).click();
  await expect(phone.getByText('Look at that sky')).toBeInViewport();
  await choose(phone, 'Report');
  await phone.getByRole('alertdialog').getByRole('button', { name: 'Report' }).click();
  await expect(phone.getByText('Photo reported')).toBeVisible();
});
