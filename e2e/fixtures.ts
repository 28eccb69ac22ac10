import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test as base, type Page } from '@playwright/test';
import { type RunningBackend, startBackend } from '../backend/server';
import { launchChromium } from '../scripts/chromium';
import { signInOnPage } from '../scripts/signInOnPage';
import { WEB_BUILD } from '../scripts/webBuild';

interface Fixtures {
  /** A backend of the journey's own, with the two ready people. */
  backend: RunningBackend;
  /** Opens the app on a phone of its own; a second call is a second person. */
  openPhone: (path?: string) => Promise<Page>;
  /** Opens it where one of the ready people is signed in already. */
  openPhoneOf: (uid: 'ada' | 'ben') => Promise<Page>;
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

export { expect } from '@playwright/test';

export const press = (phone: Page, name: string) => phone.getByRole('button', { name, exact: true }).click();
