/*
 * Changes things that belong to Ada's account or phone and checks that the change shows outside
 * the screen where it was made. The new phone number has to work for signing in on a second phone,
 * and the chosen icon and frame have to appear on the home screen that surrounds the phone's
 * frame.
 */
import { READY_PASSWORD } from '../backend/readyPeople';
import { expect, press, scrollAndPress, tap, test } from './fixtures';

test('somebody takes a new phone number into their account, and signs in with it', async ({
  openPhone,
  openPhoneOf,
  backend,
}) => {
  const phone = await openPhoneOf('ada');
  await press(phone, 'Account');
  await scrollAndPress(phone, 'Change phone number: +12025550101');
  const number = phone.getByRole('textbox', { name: 'What’s your number?' });
  await number.fill('+1 202 555 0102');
  await press(phone, 'Continue');
  await expect(phone.getByText('An account with this phone number already exists')).toBeVisible();
  await press(phone, 'OK');

  // The refused number left the same field open, so another can be tried without starting again.
  await number.fill('+1 202 555 0155');
  await press(phone, 'Continue');
  const code = phone.getByPlaceholder('6-Digit Code');
  // Six characters are enough to have the code checked; nothing is pressed here, neither for the
  // wrong code nor for the right one.
  await code.fill('wrong!');
  await expect(phone.getByText("Couldn't verify number")).toBeVisible();
  await press(phone, 'OK');
  await code.fill(backend.outbox.list('+12025550155')[0]?.code ?? '');
  await expect(code).toBeHidden();
  await expect(phone.getByText('+12025550155')).toBeVisible();

  const other = await openPhone();
  await press(other, 'Sign in');
  await press(other, 'Use phone instead');
  await other.getByRole('textbox', { name: 'What’s your number?' }).fill('+1 202 555 0155');
  await press(other, 'Continue');
  await other.getByPlaceholder('Password').fill(READY_PASSWORD);
  await press(other, 'Continue');
  await expect(other.getByText('History')).toBeVisible();
});

test('the home screen beside the phone wears the chosen icon and frame', async ({ openPhoneOf, backend }) => {
  const page = await openPhoneOf('ada');
  // Read before the page moves on to the backend's address, because the home screen is found by
  // the phone's own origin.
  const { origin } = new URL(page.url());
  await page.setViewportSize({ width: 1500, height: 1100 });
  await page.goto(backend.url);
  const homeScreen = page.locator(`[data-address="${origin}"]`);
  // From here the app runs in an iframe, so its buttons are sought inside the frame, while icon
  // and widget are sought outside it.
  const phone = homeScreen.locator('iframe').contentFrame();

  await tap(phone.getByRole('button', { name: 'Account', exact: true }));
  await tap(phone.getByRole('button', { name: 'Choose app icon' }));
  await tap(phone.getByRole('radio', { name: 'neon pink' }));
  await expect(homeScreen.locator('.launcher img')).toHaveAttribute('src', '/launcher-icons/NeonPink');
  // Pressed on the dialog rather than the page, so that the key surely arrives inside the frame.
  await phone.getByRole('dialog').press('Escape');
  await tap(phone.getByRole('button', { name: 'Edit widget frame' }));
  await tap(phone.getByRole('radio', { name: 'aqua' }));
  await expect(homeScreen.locator('.widget')).toHaveAttribute('data-frame', 'aqua');
});
