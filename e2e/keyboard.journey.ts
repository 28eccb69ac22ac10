import type { Locator, Page } from '@playwright/test';
import { expect, isInReach, test } from './fixtures';

/** Far more than anything is away from where somebody stands. */
const MOST_PRESSES = 20;

/** As people go there who have neither finger nor mouse. */
async function goTo(phone: Page, target: Locator, key: 'Tab' | 'Shift+Tab' = 'Tab') {
  await expect(target).toBeVisible();
  const hasFocus = () => target.evaluate((element) => element === document.activeElement);
  for (let presses = 0; presses < MOST_PRESSES && !(await hasFocus()); presses++)
    await phone.keyboard.press(key);
  await expect(target).toBeFocused();
}

async function press(phone: Page, role: 'button' | 'checkbox' | 'tab', name: string | RegExp, key = 'Enter') {
  const button = phone.getByRole(role, { name, exact: true });
  await goTo(phone, button);
  // Like a finger, a key presses nothing that has only just come up.
  await expect.poll(() => button.evaluate(isInReach)).toBe(true);
  await phone.keyboard.press(key);
}

test('two friends send a photo, react, reply and chat by keyboard alone', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  const [ada, ben] = await Promise.all([openPhoneOf('ada'), openPhoneOf('ben')]);

  const news = ben.getByText('New Brivets: Ada');
  // It is said, and gone again.
  const isTold = ben.waitForFunction(() => document.body.textContent?.includes('New Brivets: Ada'));
  await press(ada, 'button', 'Take a photo');
  // The second of two hasty presses must not send.
  await expect(ada.getByText('Send to...')).toBeFocused();
  await press(ada, 'checkbox', 'Ben', 'Space');
  await press(ada, 'button', 'Send');
  await isTold;
  await expect(news).toHaveCount(0);

  await press(ben, 'button', /History/);
  await press(ben, 'button', '🔥');
  await press(ben, 'button', 'Send message...');
  await ben.keyboard.type('What a sky!');
  await ben.keyboard.press('Enter');
  // Older photos are an arrow away.
  await expect(ben.getByRole('button', { name: 'Send message...' })).toBeFocused();

  await press(ada, 'tab', 'Chat');
  await press(ada, 'button', /^Ben/);
  await goTo(ada, ada.getByPlaceholder('Send message...'), 'Shift+Tab');
  await ada.keyboard.type('Come along');
  await ada.keyboard.press('Enter');
  // The newest messages come first.
  await goTo(ada, ada.getByRole('group', { name: 'Ben: What a sky!' }));
  await ada.keyboard.press('ContextMenu');
  await press(ada, 'button', '😂');
  await expect(ada.getByRole('group', { name: 'Ben: What a sky!, 😂' })).toBeFocused();

  await press(ben, 'tab', 'Chat');
  await press(ben, 'button', /^Ada/);
  await expect(ben.getByRole('group', { name: 'Ada: Come along' })).toBeVisible();
});
