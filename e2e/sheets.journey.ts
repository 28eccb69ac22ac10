/*
 * Opens and closes the friends sheet twice with reduced motion; the second round shows that the
 * first closing leaves nothing behind that keeps the sheet from opening again.
 */
import { expect, tap, test } from './fixtures';

test('with animations switched off, a sheet opens and closes as often as one likes', async ({
  openPhoneOf,
}) => {
  const phone = await openPhoneOf('ada');
  await phone.emulateMedia({ reducedMotion: 'reduce' });
  await phone.reload();
  const friends = phone.getByRole('dialog', { name: 'Your friends' });
  for (const _ of ['first time', 'second time']) {
    await tap(phone.getByRole('button', { name: '1 Friend' }));
    await expect(friends).toBeInViewport();
    await phone.keyboard.press('Escape');
    await expect(friends).toBeHidden();
  }
});
