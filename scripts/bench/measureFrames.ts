/*
 * Swipes through two pages in a real browser and reports the median of the longest frames. A plain
 * pager and Brivet run side by side from their own servers, the pager with thumbnails taken from
 * the history that Brivet's backend holds. Each swipe is made of touch events sent over the
 * browser's debugging protocol while watchFrames times the frames inside the page.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { signInOnPage } from '../signInOnPage';
import { serveFiles } from './measureStarts';

const ROUNDS = 9;
const PICTURES = 20;

/**
 * The longest frame of a swipe, in milliseconds, with the processor slowed four times: in a pager of plain pictures,
 * from the camera to the history, and from one photo to the next.
 */
export async function measureFrames(emptyBuild: string, brivetBuild: string) {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const browser = await launchChromium();
  const emptyServer = await serveFiles(emptyBuild);
  const backend = await startBackend({ port: 0, folder, webApp: { folder: brivetBuild } });

  const openPage = (baseURL: string) =>
    browser.newPage({ baseURL, viewport: { width: 412, height: 915 }, hasTouch: true });
  const phone = await openPage(`${backend.phones[0]}`);
  await phone.goto('/');
  await signInOnPage(phone, backend, 'ada');
  await phone.locator('#splash').waitFor({ state: 'detached' });
  // The pictures travel in the pager's address, so each is encoded; otherwise an "&" within one
  // would cut it short.
  const pictures = backend.documents
    .list<{ thumbnail_url: string }>('history/ada/entries', 'brivet')
    .slice(0, PICTURES)
    .map(({ data }) => `picture=${encodeURIComponent(data.thumbnail_url)}`);
  const pager = await openPage(emptyServer.listeningOrigin);
  await pager.goto(`/?${pictures.join('&')}`);
  await pager.locator('img').first().waitFor({ state: 'attached' });

  const swipePager = await slowDown(pager);
  const swipePhone = await slowDown(phone);
  const rounds: { plain: number; history: number; nextPhoto: number }[] = [];
  // Two swipes up and two down bring the phone back to the camera for the next round. The pager is
  // never swiped back: at one page a swipe, nine rounds need at least ten pictures.
  for (let round = 0; round < ROUNDS; round++) {
    rounds.push({
      plain: await swipePager('up'),
      history: await swipePhone('up'),
      nextPhoto: await swipePhone('up'),
    });
    await swipePhone('down');
    await swipePhone('down');
  }

  await browser.close();
  await Promise.all([emptyServer.close(), backend.close()]);
  rmSync(folder, { recursive: true });
  // Of nine sorted values, index 9 >> 1 = 4 is the middle one, so a single disturbed round does
  // not decide the result.
  const getMedian = (name: keyof (typeof rounds)[number]) =>
    Math.round(rounds.map((round) => round[name]).sort((a, b) => a - b)[ROUNDS >> 1] ?? 0);
  return {
    'Plain pager': getMedian('plain'),
    'To the history': getMedian('history'),
    'To the next photo': getMedian('nextPhoto'),
  };
}

/** Makes the page's processor four times slower. Gives a finger that answers with its swipe's longest frame. */
async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: points });
  return async (direction: 'up' | 'down') => {
    // Not awaited yet, so that the frames are watched while the finger moves. The moves wait about
    // 18 × 16 = 288 ms in all, which leaves the rest of the two seconds for the page to settle.
    const frames = page.evaluate(watchFrames, 2000);
    // Eighteen steps of 30 pixels cover 540: up goes from 700 to 160, down from 160 to 700.
    const [from, step] = direction === 'up' ? [700, -30] : [160, 30];
    await touch('touchStart', { x: 200, y: from });
    for (let moved = 1; moved <= 18; moved++) {
      await touch('touchMove', { x: 200, y: from + moved * step });
      await page.waitForTimeout(16);
    }
    await touch('touchEnd');
    return await frames;
  };
}

/** Runs in the page. */
async function watchFrames(duration: number) {
  const movements: Event[] = [];
  // Scrolling inside an element does not bubble up to the document, so only a capturing listener
  // hears it here.
  document.addEventListener('scroll', (event) => movements.push(event), { capture: true, once: true });
  const start = performance.now();
  let longest = 0;
  for (let last = start; last - start < duration; ) {
    const now = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, now - last);
    last = now;
  }
  if (movements.length === 0) throw new Error('The finger moved nothing.');
  return longest;
}
