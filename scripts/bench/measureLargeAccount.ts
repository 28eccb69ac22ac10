/*
 * Fills a new backend in a temporary folder with friends, groups, messages and videos, then signs
 * in as `ada` on a phone-sized page and measures there. All steps share that one page and build on
 * each other: each starts from the screen that the one before left behind, so their order can't be
 * changed freely. Between steps the page has to come to rest, or late drawings of one step would
 * count for the next. The result holds the time to open the chat list, the load of an idle minute,
 * and the drawings by step.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { conversationsIn } from '../../backend/conversations';
import { Timestamp } from '../../backend/documents/timestamp';
import { friendshipsIn } from '../../backend/friendships';
import { groupsIn } from '../../backend/groups';
import { momentsIn } from '../../backend/moments';
import type { UserDocument } from '../../backend/people';
import { type RunningBackend, startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { signInOnPage } from '../signInOnPage';
import { type Drawn, waitUntilQuiet } from './countDrawings';

const FRIENDS = 200;
const GROUPS = 50;
const VIDEOS = 6;
const MINUTE = 60_000;

/**
 * What an account with 200 friends and 50 groups costs: opening its chat list, a message that arrives, and a minute in
 * which nobody does anything while the newest moments are videos.
 */
export async function measureLargeAccount(webBuild: string) {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const backend = await startBackend({ port: 0, folder, webApp: { folder: webBuild } });
  const browser = await launchChromium();
  // The account is filled before the page opens, so none of this reaches the page as a change
  // while it is being measured.
  addFriends(backend);
  addVideos(backend, await recordVideo(browser));

  const page = await browser.newPage({ viewport: { width: 412, height: 915 }, baseURL: backend.phones[0] });
  // An init script runs ahead of the page's own scripts, so it must be in place before `goto`.
  await page.addInitScript({ path: join(__dirname, 'drawingCounter.js') });
  await page.goto('/');
  await signInOnPage(page, backend, 'ada');
  await page.locator('#splash').waitFor({ state: 'detached' });
  await waitUntilQuiet(page);

  const drawn: Record<string, Drawn> = {};
  async function count(name: string, step: () => unknown) {
    // Empties the tally but keeps the counter object itself, so that what follows belongs to this
    // step alone.
    await page.evaluate(() => Object.assign(window.drawingCounter, { drawn: {} }));
    await step();
    // A message takes a while to reach the page. Without this wait the page could still pass for
    // quiet before the step has had any effect. A step that draws nothing ends here in
    // Playwright's timeout.
    await page.waitForFunction(() => Object.keys(window.drawingCounter.drawn).length > 0);
    await waitUntilQuiet(page);
    drawn[name] = await page.evaluate(() => window.drawingCounter.drawn);
  }
  // The text doubles as the client token, so the two messages below differ in both.
  const receiveMessage = (body: string) =>
    conversationsIn(backend.documents).send('ben', 'ada', { body, client_token: body });
  await count('Pressing the shutter, with 50 groups', () =>
    page.getByRole('button', { name: 'Take a photo', exact: true }).click(),
  );
  // Leaves what the shutter opened, and lets that settle before the chat list is timed.
  await page.keyboard.press('Escape');
  await waitUntilQuiet(page);

  // Playwright sends the source of `openChats` into the page, so that function can use nothing
  // from this module.
  const opening = await page.evaluate(openChats);
  await waitUntilQuiet(page);
  const idle = await watchIdleMinute(page);
  await count('A message, on the chat list', () => receiveMessage('Are you there?'));
  // With 50 groups counted from 0, `Walk 49` is the last one that `addFriends` creates.
  await count('Opening a group', () => page.getByRole('button', { name: /Walk 49/ }).click());
  // This goes to the chat between `ben` and `ada`, not to the open group: it shows what a message
  // for another chat costs there.
  await count('A message, in a group', () => receiveMessage('Hello?'));
  await count('Back to the chat list', () => page.keyboard.press('Escape'));

  await browser.close();
  await backend.close();
  // The folder goes last, when browser and backend no longer use it.
  rmSync(folder, { recursive: true });
  return { opening, idle, drawn };
}

/** All but every fourth have written. */
function addFriends({ documents, ...backend }: RunningBackend) {
  const chats = conversationsIn(documents);
  const friends = Array.from({ length: FRIENDS }, (_, index) => `friend-${index}`);
  for (const [index, uid] of friends.entries()) {
    const name = { first_name: `Friend${index}`, last_name: 'Sample', username: `friend${index}` };
    const profile_picture_url = `${backend.url}/pictures/ben.svg`;
    documents.set(`users/${uid}`, { uid, ...name, temp: false, profile_picture_url } as UserDocument);
    friendshipsIn(documents).befriend('ada', uid);
    // A remainder of 0 means silence: friends 0, 4, 8 and so on up to 196 send nothing, which
    // leaves 150 of the 200 with a message.
    if (index % 4) chats.send(uid, 'ada', { body: `Hello from ${index}`, client_token: uid });
  }
  const groups = groupsIn({ documents, ...backend });
  for (let index = 0; index < GROUPS; index++) {
    const content = { type: 'text', content: 'Who comes along?', intensity: null };
    // Steps of three keep the groups apart: group 0 gets friends 0 to 2, group 49 gets 147 to 149,
    // and those from 150 on are in none.
    const members = friends.slice(index * 3, index * 3 + 3);
    const id = groups.create('ada', members, { content, clientToken: `group-${index}` });
    groups.rename(id, 'ada', `Walk ${index}`);
    for (let message = 0; message < 20; message++) {
      // The three members take turns: message 0 is from the first, 1 from the second, 2 from the
      // third, 3 from the first again. `openChats` recognises group rows by the word "Message" in
      // these texts.
      groups.send(id, members[message % 3] as string, { ...content, content: `Message ${message}` });
    }
  }
}

/** A second of moving colours; there is none on the disk. */
async function recordVideo(browser: Browser) {
  const page = await browser.newPage();
  const text = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 720, height: 720 });
    const context = canvas.getContext('2d') as CanvasRenderingContext2D;
    const recorder = new MediaRecorder(canvas.captureStream(30), { mimeType: 'video/webm' });
    // `start` gets no time slice, so the recorder hands over its data in one piece after `stop`,
    // and the first event already holds the whole film.
    const film = new Promise<Blob>((resolve) => {
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    for (let frame = 0; frame < 60; frame++) {
      // Sixty steps of 6 degrees go once around the colour wheel, from 0 to 354.
      context.fillStyle = `hsl(${frame * 6} 70% 50%)`;
      context.fillRect(0, 0, 720, 720);
      // Gives the browser a chance to show each colour; without the pause the loop would end
      // before the stream could take up more than the last one.
      await new Promise(requestAnimationFrame);
    }
    recorder.stop();
    const bytes = new Uint8Array(await (await film).arrayBuffer());
    // Only plain values come back from the page, so the bytes travel as Base64. `btoa` takes one
    // character for each byte, and mapping them one by one avoids a call with a huge number of
    // arguments.
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  });
  await page.close();
  return Buffer.from(text, 'base64');
}

/** The newest one is the user's own: of those the app also asks who saw them. */
function addVideos(backend: RunningBackend, film: Buffer) {
  // Index 0 is dated now and each further one a second earlier, so index 5 is about five seconds
  // old.
  for (let index = 0; index < VIDEOS; index++) {
    const [user, friend] = index === 0 ? (['ada', 'ben'] as const) : (['ben', 'ada'] as const);
    const path = `users/${user}/moments/videos/sample-${index}.webm`;
    momentsIn(backend).add({
      user,
      recipients: [friend],
      date: Timestamp.fromMillis(Date.now() - index * 1000),
      thumbnail_url: `${backend.url}/photos/${index}.jpg`,
      video_url: backend.files.put({ bucket: 'default', path }, film),
      md5: `video-${index}`,
    });
  }
}

/** Milliseconds of the page's processor for each second, and requests in the whole minute. */
async function watchIdleMinute(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const getWork = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    // `TaskDuration` is a running total in seconds. The factor turns it into milliseconds, and the
    // caller needs the difference of two readings.
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
  };
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  const before = await getWork();
  await page.waitForTimeout(MINUTE);
  // Should the total grow from 2,000 to 5,000 milliseconds, the 3,000 spread over 60 seconds give
  // 50 for each second.
  const work = ((await getWork()) - before) / (MINUTE / 1000);
  page.removeAllListeners('request');
  return { work, requests: requests.length };
}

/** Runs in the page. Gives the milliseconds until the first chats are there. */
async function openChats() {
  // Clock and click are both in the page, so the way between Playwright and the browser isn't
  // counted.
  const start = performance.now();
  document.querySelector<HTMLElement>('[role=tab][aria-label*=Chat]')?.click();
  while (
    ![...document.querySelectorAll('[role=button]')].some((row) => {
      const { left, right } = row.getBoundingClientRect();
      // The row must lie within the screen from left to right: one that is still sliding in, or
      // waits on a screen beside this one, doesn't end the measurement.
      return left >= 0 && right <= innerWidth && /Hello from|Message/.test(row.textContent ?? '');
    })
  ) {
    await new Promise(requestAnimationFrame);
  }
  return performance.now() - start;
}
