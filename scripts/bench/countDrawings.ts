import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { addSampleMoments } from '../../backend/samples/sampleMoments';
import { startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { signInOnPage } from '../signInOnPage';
import { getTimeOfApp, openAnew } from './measureStarts';

/** How many components were drawn, by the uppermost one that took the others with it. */
export type Drawn = Record<string, number>;

declare global {
  interface Window {
    drawingCounter: { commitTimes: number[]; drawn: Drawn; lastCommitAt: number };
  }
}

/**
 * Counts what the app draws before its first screen and with each of the most common steps. Counts are the same on
 * every computer, so they tell what a change has cost or saved where times only swing.
 */
export async function countDrawings(webBuild: string) {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const backend = await startBackend({ port: 0, folder, webApp: { folder: webBuild } });
  addSampleMoments(backend, { between: ['ada', 'ben'], count: 1000 });
  const browser = await launchChromium();
  const page = await browser.newPage({ viewport: { width: 412, height: 915 }, baseURL: backend.phones[0] });
  await page.goto('/');
  await signInOnPage(page, backend, 'ada');

  await page.addInitScript({ path: join(__dirname, 'drawingCounter.js') });
  await openAnew(page, '/');
  const firstScreen = await page.waitForFunction(getTimeOfApp);
  const commitsBeforeFirstScreen = await page.evaluate(
    (time) => window.drawingCounter.commitTimes.filter((commitTime) => commitTime < Number(time)).length,
    firstScreen,
  );

  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const setVisibility = (state: 'hidden' | 'visible') =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);

  const steps: Record<string, Drawn> = {};
  async function count(name: string, step: () => Promise<unknown>) {
    await waitUntilQuiet(page);
    await page.evaluate(() => Object.assign(window.drawingCounter, { drawn: {} }));
    await step();
    await waitUntilQuiet(page);
    steps[name] = await page.evaluate(() => window.drawingCounter.drawn);
  }
  await count('Pressing the shutter', () => press('Take a photo'));
  await press('Add a message');
  await page.keyboard.type('a');
  await count('A letter of a caption', () => page.keyboard.type('b'));
  await page.keyboard.press('Tab');
  await count('Sending', () => press('Send'));
  const openHistory = () => page.getByText('History', { exact: true }).click();
  // The first visit draws the photos themselves.
  await openHistory();
  await waitUntilQuiet(page);
  await page.keyboard.press('Escape');
  await count('Coming to rest on the history', openHistory);
  await page.mouse.move(200, 450);
  await count('A page of the history', () => page.mouse.wheel(0, 120));
  await openAnew(page, '/');
  await page.waitForFunction(getTimeOfApp);
  await count('Leaving the app', () => setVisibility('hidden'));
  await count('Coming back', () => setVisibility('visible'));

  await browser.close();
  await backend.close();
  rmSync(folder, { recursive: true });
  return { commitsBeforeFirstScreen, steps };
}

/** A step may take a moment to show, as a picture that loads does. */
export async function waitUntilQuiet(page: Page) {
  await page.evaluate(() => {
    window.drawingCounter.lastCommitAt = performance.now();
  });
  await page.waitForFunction(() => performance.now() - window.drawingCounter.lastCommitAt > 1000);
}

export const sumDrawn = (drawn: Drawn) => Object.values(drawn).reduce((sum, count) => sum + count, 0);

export const listCauses = (drawn: Drawn) =>
  Object.entries(drawn)
    .sort(([, a], [, b]) => b - a)
    .slice(0, 20)
    .map(([name, count]) => `${name} ${count}`)
    .join(', ');
