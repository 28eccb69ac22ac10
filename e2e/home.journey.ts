import type { Page } from '@playwright/test';
import { expect, openNotification, tap, test } from './fixtures';

async function swipe(phone: Page, { x = 0, y = 0 }) {
  await phone.mouse.move(206 - x / 2, 450 - y / 2);
  await phone.mouse.down();
  await phone.mouse.move(206 + x / 2, 450 + y / 2, { steps: 8 });
  await phone.mouse.up();
}

/** Counts what goes on moving, by itself or by script. What arrives meanwhile changes an element once or twice. */
const countMovements = (phone: Page) =>
  phone.evaluate(async () => {
    const changes = new Map<Node, number>();
    const observer = new MutationObserver((records) => {
      for (const { target } of records) changes.set(target, (changes.get(target) ?? 0) + 1);
    });
    observer.observe(document.body, { attributes: true, subtree: true });
    await new Promise((resolve) => setTimeout(resolve, 1000));
    observer.disconnect();
    const running = document.getAnimations().filter(({ playState }) => playState === 'running');
    return running.length + [...changes.values()].filter((count) => count > 3).length;
  });

const tab = (phone: Page, name: string) => phone.getByRole('tab', { name });

test('the tabs and the history lie around the camera, a swipe away', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  const shutter = phone.getByRole('button', { name: 'Take a photo' });
  await expect(shutter).toBeInViewport({ ratio: 1 });
  // A spinner that turns out of sight empties the battery, and takes the time of everything else.
  await expect.poll(() => countMovements(phone)).toBe(0);

  await swipe(phone, { y: -600 });
  await expect(phone.getByText('Good morning from the hill')).toBeInViewport({ ratio: 1 });
  await swipe(phone, { x: -250 });
  await expect(tab(phone, 'Chat')).toHaveAttribute('aria-selected', 'true');
  await tap(tab(phone, 'Memories'));
  await expect(tab(phone, 'Memories')).toHaveAttribute('aria-selected', 'true');
  await expect(phone.getByText('Good morning from the hill')).not.toBeInViewport();

  // The tap has jumped over the home tab, which has to be seen again when the back key leads there.
  await phone.keyboard.press('Escape');
  await expect(phone.getByText('Good morning from the hill')).toBeInViewport({ ratio: 1 });
  await phone.keyboard.press('Escape');
  await expect(shutter).toBeInViewport({ ratio: 1 });
  await expect
    .poll(() => shutter.evaluate((element) => element.checkVisibility({ opacityProperty: true })))
    .toBe(true);
});

test('a notification leads to its photo: at a start, from the background, above other pages', async ({
  openPhoneOf,
  backend,
}) => {
  const moments = backend.documents.list<{ caption?: string }>('history/ada/entries', 'brivet');
  const photo = (caption: string) => ({
    type: 'moment',
    moment: moments.find(({ data }) => data.caption === caption)?.id,
  });
  const phone = await openPhoneOf('ada');
  await phone.goto(`/?notification=${JSON.stringify({ data: photo('Look at that sky') })}`);
  await expect(phone.getByText('Look at that sky')).toBeInViewport({ ratio: 1 });

  await tap(phone.getByRole('button', { name: 'Account' }));
  await expect(phone.getByText('Widget setup')).toBeInViewport();
  await openNotification(phone, photo('Good morning from the hill'));
  await expect(phone.getByText('Good morning from the hill').first()).toBeInViewport({ ratio: 1 });

  // From a chat that was opened from the camera, so that both the tab and the page have to change.
  await phone.keyboard.press('Escape');
  await expect(phone.getByRole('button', { name: 'Take a photo' })).toBeInViewport({ ratio: 1 });
  const [conversation] = backend.documents.list('users/ada/conversations');
  await openNotification(phone, { type: 'chat-message', conversationId: conversation?.id });
  await expect(phone.getByText('I bring the flask').last()).toBeInViewport({ ratio: 1 });
  await openNotification(phone, photo('Look at that sky'));
  await expect(phone.getByText('Look at that sky').first()).toBeInViewport({ ratio: 1 });

  // The tab leads to the list and not to the chat that was left, nor does the back key.
  await tap(tab(phone, 'Chat'));
  await expect(phone.getByRole('button', { name: /^Ben/ })).toBeInViewport({ ratio: 1 });
  await phone.keyboard.press('Escape');
  await expect(phone.getByText('Look at that sky').first()).toBeInViewport({ ratio: 1 });
});
