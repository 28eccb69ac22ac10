/*
 * Times the same press on "Send" in two pages, a plain list and a chat with a slow backend, and
 * returns the median of each. The chat is filled and scrolled to its first message beforehand, so
 * that both lists are long when the rounds begin. `measureRow` does the timing inside either page.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { conversationsIn } from '../../backend/conversations';
import { startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { signInOnPage } from '../signInOnPage';
import { serveFiles } from './measureStarts';

const MESSAGES = 500;
const ROUNDS = 15;
const SERVER_MS = 2000;

/**
 * How many milliseconds pass between the press on "Send" and the new row on the screen: in a chat whose server takes
 * two seconds, and in a plain list of the same length.
 */
export async function measureSending(emptyBuild: string, brivetBuild: string) {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const browser = await launchChromium();
  const emptyServer = await serveFiles(emptyBuild);
  const backend = await startBackend({ port: 0, folder, webApp: { folder: brivetBuild } });
  for (let index = 0; index < MESSAGES; index++) {
    // Messages 0, 3, 6 and so on come from `ben`, the two after each of them from `ada`.
    const [sender, receiver] = index % 3 ? ['ada', 'ben'] : ['ben', 'ada'];
    const message = { body: `Message ${index}`, client_token: `bench-${index}` };
    conversationsIn(backend.documents).send(sender as string, receiver as string, message);
  }
  // Starts after the 500 messages are stored. A time far below 2,000 milliseconds then means that
  // the row didn't wait for the server's answer.
  backend.outages.start('sendChatMessageV2', { delayMs: SERVER_MS });

  const openPage = (url: string) =>
    browser.newPage({ baseURL: url, viewport: { width: 412, height: 915 }, hasTouch: true });
  const list = await openPage(emptyServer.listeningOrigin);
  await list.goto('/?list');
  const chat = await openPage(`${backend.phones[0]}`);
  await chat.goto('/');
  await signInOnPage(chat, backend, 'ada');
  await openWholeChat(chat);

  const times: { plain: number[]; chat: number[] } = { plain: [], chat: [] };
  // Both pages take their turn in every round, so a busy spell of the computer touches both.
  for (let round = 1; round <= ROUNDS; round++) {
    // Round 1 waits for `Row 501`, the one that follows the first 500.
    times.plain.push(await list.evaluate(measureRow, `Row ${MESSAGES + round}`));
    const text = `Sent ${round}`;
    // Typing comes before the measurement and isn't part of it.
    await chat.getByPlaceholder('Send message...').fill(text);
    times.chat.push(await chat.evaluate(measureRow, text));
  }

  await browser.close();
  // The last messages are still on their way to the folder.
  await setTimeout(SERVER_MS);
  await Promise.all([emptyServer.close(), backend.close()]);
  rmSync(folder, { recursive: true });
  // The comparison function is needed because `sort` would otherwise order numbers as text. Of 15
  // values, index 7 is the middle one; 12.34 becomes 123 and then 12.3.
  const getMedian = (values: number[]) =>
    Math.round(10 * (values.sort((a, b) => a - b)[ROUNDS >> 1] ?? 0)) / 10;
  return { plain: getMedian(times.plain), chat: getMedian(times.chat) };
}

/** Scrolls up until the phone holds every message. */
async function openWholeChat(phone: Page) {
  await phone.locator('#splash').waitFor({ state: 'detached' });
  await phone.getByRole('tab', { name: 'Chat' }).click();
  await phone.getByRole('button', { name: /^Ben/ }).click();
  await phone.getByPlaceholder('Send message...').waitFor();
  // The wheel acts on what lies under the pointer, so the pointer has to rest on the messages
  // first.
  await phone.mouse.move(200, 400);
  const first = phone.getByText('Message 0', { exact: true });
  while (!(await first.isVisible())) {
    await phone.mouse.wheel(0, -2000);
    // A list that is scrolled without a pause gets no older messages.
    await phone.waitForTimeout(100);
  }
}

/** Runs in the page. */
async function measureRow(text: string) {
  // The label counts before the text, and of several matches the last in the document is taken.
  // The search is over before the clock starts.
  const button = [...document.querySelectorAll<HTMLElement>('button, [role=button]')].findLast(
    (element) => (element.ariaLabel ?? element.textContent)?.toLowerCase() === 'send',
  );
  const start = performance.now();
  button?.click();
  while (
    ![...document.querySelectorAll('div[dir=auto]')].some((element) => {
      // The cheap comparison goes first, since asking for a box can force a layout and would add
      // to the time measured.
      if (element.textContent !== text) return false;
      const { top, height } = element.getBoundingClientRect();
      return height > 0 && top > 0 && top < window.innerHeight;
    })
  ) {
    await new Promise(requestAnimationFrame);
  }
  return performance.now() - start;
}
