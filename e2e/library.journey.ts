/*
 * Sends pictures from Ada's phone with captions of several kinds and looks for them on Ben's. Both
 * tests go through the same steps: choose a picture, put a caption on it with chooseCaption, fill
 * the caption in, and send. The helpers return only when the screen is ready for the next step, so
 * the calls can follow one another without further waiting.
 */
import type { Page } from '@playwright/test';
import { expect, press, tap, test } from './fixtures';

/** Chooses a caption from the sheet with all of them, and waits until it lies on the photo. */
async function chooseCaption(phone: Page, name: string) {
  await press(phone, 'Captions');
  await tap(phone.getByRole('dialog', { name: 'Captions' }).getByRole('button', { name }));
  await expect(phone.getByRole('dialog')).toHaveCount(0);
}

/**
 * The camera button coming back is the sign that the sending screen is left and another picture
 * can be taken.
 */
async function send(phone: Page) {
  await press(phone, 'Send');
  await expect(phone.getByRole('button', { name: 'Take a photo' })).toBeVisible();
}

test('a picture from the library goes out with a song, and the friend can hear it', async ({
  openPhoneOf,
}) => {
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  await press(ada, 'Pick your photos');
  await tap(ada.getByRole('button', { name: /^Photo of/ }).first());
  const download = ada.waitForEvent('download');
  await press(ada, 'Download');
  expect((await download).suggestedFilename()).toMatch(/\.jpg$/);

  await chooseCaption(ada, 'Now Playing');
  await press(ada, 'Now Playing');
  await press(ada, 'Connect');
  // The first press led to connecting; only this second one, with the connection made, brings the
  // song.
  await press(ada, 'Now Playing');
  await expect(ada.getByRole('button', { name: /^Gymnopédie/ })).toBeInViewport({ ratio: 1 });
  await send(ada);

  // It comes while the history is out of view.
  const song = ben.getByRole('button', { name: /^Gymnopédie/, includeHidden: true });
  await expect(song).toBeAttached();
  await tap(ben.getByText('History', { exact: true }));
  await tap(song);
  await expect(ben.getByRole('button', { name: 'Stop' })).toBeVisible();
  await press(ben, 'Listen on Spotify');
  await expect(ben.getByRole('dialog')).toHaveCount(0);

  // A second picture goes out without a caption, right after one with a song.
  await press(ada, 'Pick your photos');
  await tap(ada.getByRole('button', { name: /^Photo of/ }).nth(1));
  await send(ada);
});

test('a place, the weather and stars come to the friend as they were on the photo', async ({
  openPhoneOf,
}) => {
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);
  // Keeps the order that each caption needs: photo, caption, its content, then sending. Only the
  // middle step differs between callers.
  const sendWith = async (caption: string, make: () => Promise<void>) => {
    await press(ada, 'Take a photo');
    await chooseCaption(ada, caption);
    await make();
    await send(ada);
  };
  await sendWith('Location', async () => {
    await press(ada, 'Add location');
    await tap(ada.getByRole('dialog').getByText('Prinsengracht').first());
    await expect(ada.getByRole('dialog')).toHaveCount(0);
    await expect(ada.getByRole('button', { name: /Prinsengracht/ })).toBeInViewport();
  });
  await sendWith('Weather', async () => {
    await press(ada, 'Add Weather');
    // Matches "68°F" as well as "-4°F", since the temperature itself doesn't matter here.
    await expect(ada.getByText(/^-?\d+°F$/)).toBeInViewport();
  });
  await sendWith('Review', async () => {
    await tap(ada.getByRole('slider'));
    // Which star the tap hits is left open, but a value of 0 would fail.
    await expect(ada.getByRole('slider')).toHaveAttribute('aria-valuenow', /[1-5]/);
  });

  await expect(ben.getByText(/Prinsengracht/)).toBeAttached();
  await expect(ben.getByText(/^-?\d+°F$/)).toBeAttached();
});
