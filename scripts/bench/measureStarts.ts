import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import statics from '@fastify/static';
import type { Page } from '@playwright/test';
import fastify from 'fastify';
import { addSampleMoments } from '../../backend/samples/sampleMoments';
import { startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { signInOnPage } from '../signInOnPage';

const ROUNDS = 15;

/** How many milliseconds after its request a page shows the empty app, Brivet with 50 moments, and with 5,000. */
export async function measureStarts(emptyBuild: string, brivetBuild: string) {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const browser = await launchChromium();

  async function openPage(url: string) {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    await page.goto(url);
    return { page, url };
  }

  async function openPhone(count: number) {
    const webApp = { folder: brivetBuild };
    const backend = await startBackend({ port: 0, folder: join(folder, `${count}`), webApp });
    addSampleMoments(backend, { between: ['ada', 'ben'], count });
    const phone = await openPage(`${backend.phones[0]}`);
    await signInOnPage(phone.page, backend, 'ada');
    return { ...phone, backend };
  }

  const emptyServer = await serveFiles(emptyBuild);
  const empty = await openPage(emptyServer.listeningOrigin);
  const few = await openPhone(50);
  const many = await openPhone(5000);

  const photo = await race({ few, many }, getTimeOfPhoto);
  const online = await race({ empty, few, many }, getTimeOfApp);
  await few.backend.close();
  const files = await serveFiles(brivetBuild, Number(new URL(few.url).port));
  const offline = await race({ empty, few }, getTimeOfApp);

  await browser.close();
  await Promise.all([emptyServer.close(), files.close(), many.backend.close()]);
  rmSync(folder, { recursive: true });
  return { online, offline, photo };
}

/** Serves an app and nothing else: what it asks of a backend gets no answer. */
export async function serveFiles(root: string, port = 0) {
  const server = fastify();
  await server.register(statics, { root, immutable: true, maxAge: '1y' });
  server.setNotFoundHandler((request, reply) => {
    reply.hijack();
    request.raw.destroy();
  });
  await server.listen({ port });
  return server;
}

const EMPTY_PAGE = 'about:blank';

/** From an empty page: taking down the old one would count as a part of the new one's start. */
export async function openAnew(page: Page, url: string) {
  await page.goto(EMPTY_PAGE);
  await page.goto(url, { waitUntil: 'commit' });
}

/** Opens the pages in turn, so that a busy computer slows all alike, and gives the median of each. */
async function race<Name extends string>(
  phones: Record<Name, { page: Page; url: string }>,
  getTime: () => unknown,
) {
  const times = {} as Record<Name, number[]>;
  for (let round = 0; round < ROUNDS; round++) {
    for (const name in phones) {
      const { page, url } = phones[name];
      await openAnew(page, url);
      const time = await page.waitForFunction(getTime);
      times[name] = [...(times[name] ?? []), Number(await time.jsonValue())];
      // What an app does behind its first screen would slow the start of the next one.
      await page.goto(EMPTY_PAGE);
    }
  }
  const medians = {} as Record<Name, number>;
  for (const name in times)
    medians[name] = Math.round(times[name].toSorted((a, b) => a - b)[ROUNDS >> 1] ?? 0);
  return medians;
}

// The next two run in the page, once a frame.

/** Brivet's splash screen covers the app until there is something to see. */
export function getTimeOfApp() {
  const root = document.getElementById('root');
  return root?.textContent && root.contains(document.elementFromPoint(200, 600)) && performance.now();
}

function getTimeOfPhoto() {
  const isThere = [...document.images].some(
    ({ src, complete, naturalWidth }) => src.includes('thumbnails') && complete && naturalWidth > 0,
  );
  return isThere && performance.now();
}
