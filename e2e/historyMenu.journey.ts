import type { Page } from '@playwright/test';
import { expect, tap, test } from './fixtures';

async function openHistory(phone: Page) {
  await tap(phone.getByText('History', { exact: true }));
  await expect(phone.getByRole('button', { name: 'All Friends' })).toBeVisible();
}

async function choose(phone: Page, option: string) {
  await tap(phone.getByRole('button', { name: 'More' }));
  await tap(phone.getByText(option, { exact: true }));
}

async function deleteShown(phone: Page) {
  await choose(phone, 'Delete');
  await tap(phone.getByRole('alertdialog').getByText('Delete', { exact: true }));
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
  await tap(ben.getByRole('button', { name: 'More' }));
  await deleteShown(ada);
  await expect(photo(ada)).toBeHidden();
  await expect(photo(ben)).toBeHidden();
  // His menu was about that photo, and asks nothing about the next one.
  await tap(ben.getByText('Delete', { exact: true }));
  await choose(ben, 'Cancel');

  const bensPhoto = ada.getByText('Look at that sky');
  await expect(bensPhoto).toBeInViewport();
  backend.outages.start('deleteMomentV2', { fails: true, delayMs: 3000 });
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

  await tap(phone.getByRole('button', { name: 'All Friends' }));
  await tap(phone.getByRole('button', { name: 'Ben Lindqvist' }));
  await expect(phone.getByText('Look at that sky')).toBeInViewport();
  await choose(phone, 'Report');
  await tap(phone.getByRole('alertdialog').getByRole('button', { name: 'Report' }));
  await expect(phone.getByText('Photo reported')).toBeVisible();
});
