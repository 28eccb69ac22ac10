import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { type RunningBackend, startBackend } from '../backend/server';
import { launchChromium } from '../scripts/chromium';
import { type ReadyUid, signInOnPage } from '../scripts/signInOnPage';
import { WEB_BUILD } from '../scripts/webBuild';

interface Fixtures {
  /** A backend of the journey's own, with the two ready people. */
  backend: RunningBackend;
  /** Opens the app on a phone of its own; a second call is a second person. */
  openPhone: (path?: string) => Promise<Page>;
  /** Opens it where one of the ready people is signed in already. */
  openPhoneOf: (uid: ReadyUid) => Promise<Page>;
}

const FIRST_PORT = Number(process.env.JOURNEYS_PORT ?? 21_000);

let phonesOpened = 0;

export const test = base.extend<Fixtures>({
  browser: [
    async ({ browserName: _ }, use) => {
      const browser = await launchChromium();
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],

  // Playwright reads the first argument's names, so it has to be a pattern even without any.
  // biome-ignore lint/correctness/noEmptyPattern: see above
  backend: async ({}, use, { parallelIndex }) => {
    const folder = mkdtempSync(join(tmpdir(), 'brivet-journey-'));
    const port = FIRST_PORT + parallelIndex * 10;
    const backend = await startBackend({ port, folder, webApp: { folder: WEB_BUILD } });
    // It comes by itself, once, and would lie over whatever a journey is about to press.
    backend.remoteConfig.set('feature_discovery_popup_config', '');
    await use(backend);
    await backend.close();
    rmSync(folder, { recursive: true, force: true });
  },

  openPhone: async ({ browser, backend }, use) => {
    const contexts: { close(): Promise<void> }[] = [];
    await use(async (path = '/') => {
      const baseURL = backend.phones[phonesOpened++ % backend.phones.length];
      const context = await browser.newContext({
        baseURL,
        viewport: { width: 412, height: 915 },
        hasTouch: true,
      });
      contexts.push(context);
      const page = await context.newPage();
      await page.goto(path);
      return page;
    });
    await Promise.all(contexts.map((context) => context.close()));
  },

  openPhoneOf: async ({ openPhone, backend }, use) => {
    await use(async (uid) => {
      const phone = await openPhone();
      await signInOnPage(phone, backend, uid);
      // Until then it takes every click, and a click that finds no way scrolls the page to look for one.
      await phone.locator('#splash').waitFor({ state: 'detached' });
      return phone;
    });
  },
});

export { expect };

/**
 * Whether a finger in the middle of it would find it, or the button that it is a part of, and it stands still. The
 * next touch then notes whether it hits.
 */
export async function isInReach(element: Element) {
  const button = element.closest('button, [role=button]') ?? element;
  const find = () => {
    const { left, top, width, height } = element.getBoundingClientRect();
    const [x, y] = [left + width / 2, top + height / 2];
    return button.contains(document.elementFromPoint(x, y)) && `${x} ${y}`;
  };
  const place = find();
  // A busy page takes a while to begin a movement, so it is frames that count, not time.
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
  if (place === false || place !== find() || button.matches(':disabled, [aria-disabled=true]')) return false;
  element.removeAttribute('data-hit');
  const noteHit = ({ target }: Event) => element.toggleAttribute('data-hit', button.contains(target as Node));
  addEventListener('pointerdown', noteHit, { capture: true, once: true });
  return true;
}

/**
 * Presses what a finger can reach, as soon as it rests there, and again if it jumped away at the last moment. A bare
 * `click()` on what still moves or is covered scrolls all pages around it to look for a way, and so leaves the camera
 * for the history or the next tab.
 */
export async function tap(target: Locator, how: 'click' | 'dblclick' = 'click') {
  const press = async () => {
    const element = await target.elementHandle();
    if (!(await element?.evaluate(isInReach))) return false;
    // Counted from the corner of the window, wherever the phone stands in it.
    const box = await element?.boundingBox();
    if (box) await target.page().mouse[how](box.x + box.width / 2, box.y + box.height / 2);
    // What has led to another page was hit.
    return await element?.evaluate((pressed) => pressed.hasAttribute('data-hit')).catch(() => true);
  };
  await expect.poll(press, { intervals: [50], message: `No finger can press ${target}` }).toBe(true);
}

export const press = (phone: Page, name: string) => tap(phone.getByRole('button', { name, exact: true }));

/** For a long page: scrolls it, and nothing around it, to the button and presses that. */
export async function scrollAndPress(phone: Page, name: string) {
  const button = phone.getByRole('button', { name, exact: true });
  await button.evaluate((element) => {
    let page: Element | null = element;
    while (page && !(page.scrollHeight > page.clientHeight && getComputedStyle(page).overflowY === 'auto')) {
      page = page.parentElement;
    }
    if (!page) return;
    // Measured from the page, which may still be rising.
    const { top, height } = page.getBoundingClientRect();
    const distance = element.getBoundingClientRect().top - top - height / 2;
    page.scrollBy({ top: distance, behavior: 'instant' });
  });
  await tap(button);
}

/** The sign-up goes on only with somebody who has asked a friend. */
export async function askFriend(phone: Page, name: string) {
  await phone.getByPlaceholder('Add a new friend').fill(name);
  const add = phone.getByRole('button', { name: /^Add: / });
  await expect(add).toHaveCount(1);
  await tap(add);
}

export async function takePhoto(phone: Page, words: string, friend: string) {
  await press(phone, 'Take a photo');
  await press(phone, 'Add a message');
  await expect(phone.getByPlaceholder('Add a message')).toBeFocused();
  await phone.keyboard.type(words);
  await phone.keyboard.press('Tab');
  await tap(phone.getByRole('checkbox', { name: friend }));
  await press(phone, 'Send');
  await expect(phone.getByRole('button', { name: 'Take a photo' })).toBeVisible();
}

/** Many phones are minutes off. The app starts anew with the clock set. */
export async function setClockAhead(phone: Page, minutes: number) {
  await phone.addInitScript((ahead) => {
    const { now } = Date;
    Date.now = () => now() + ahead;
    window.Date = new Proxy(Date, {
      construct: (Target, given) =>
        given.length > 0 ? Reflect.construct(Target, given) : new Target(Date.now()),
    });
  }, minutes * 60_000);
  await phone.reload();
}

/** As if somebody tapped a notification with this in it. */
export const openNotification = (phone: Page, data: object | undefined) =>
  phone.evaluate((data) => {
    const { openNotification } = window.brivet as { openNotification: (message: object) => void };
    openNotification({ data });
  }, data);

/** Takes away the phone's network, also over a restart, or gives it back. */
export const setOnline = (phone: Page, online: boolean) =>
  phone.evaluate((online) => {
    Object.assign((window.brivet as { phone: object }).phone, { online });
  }, online);

export const tapWidget = (phone: Page) =>
  phone.evaluate(() => (window.brivet as { openFromWidget: () => Promise<void> }).openFromWidget());
