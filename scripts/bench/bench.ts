import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import statics from '@fastify/static';
import type { Browser, Page } from '@playwright/test';
import fastify from 'fastify';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { addSampleMoments } from '../../backend/sampleMoments';
import { type RunningBackend, startBackend } from '../../backend/server';
import { launchChromium } from '../chromium';
import { buildWebWhenChanged, WEB_BUILD } from '../webBuild';

const ROOT = join(__dirname, '../..');
const EMPTY_APP = join(__dirname, 'emptyApp');
const PORT = 23_000;
const ROUNDS = 9;

const files = (folder: string, ending: string): string[] =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(ending))
    .map((name) => join(folder, name));

/** What a start loads: the scripts that the page itself names. */
function startScripts(webBuild: string) {
  const page = readFileSync(join(webBuild, 'index.html'), 'utf8');
  return [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, path = '']) => join(webBuild, path));
}

const gzipped = (paths: string[]) =>
  paths.reduce((sum, path) => sum + gzipSync(readFileSync(path)).length, 0);
const bytes = (paths: string[]) => paths.reduce((sum, path) => sum + readFileSync(path).length, 0);
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

function build(cwd: string, platform: 'web' | 'android', folder: string) {
  const output = join(ROOT, 'dist', folder);
  execFileSync('npx', ['expo', 'export', '--platform', platform, '--output-dir', output], {
    cwd,
    stdio: 'ignore',
    env: {
      ...process.env,
      EXPO_NO_TELEMETRY: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    },
  });
  return output;
}

/** Milliseconds from the page's first request until `isThere` holds in it. */
async function timeTo(page: Page, isThere: () => boolean) {
  await page.reload({ waitUntil: 'commit' });
  const found = await page.waitForFunction(
    (check) => new Function(`return (${check})()`)() && performance.now(),
    `${isThere}`,
  );
  return Number(await found.jsonValue());
}

async function openSignedIn(browser: Browser, backend: RunningBackend) {
  const context = await browser.newContext({
    baseURL: backend.phones[0],
    viewport: { width: 412, height: 915 },
  });
  const page = await context.newPage();
  await page.goto('/');
  const answer = await page.request.post(`${backend.url}/auth/signInWithPassword`, {
    data: { email: 'ada@example.com', password: READY_PASSWORD },
  });
  await page.evaluate((session) => localStorage.setItem('brivet.session', session), await answer.text());
  await page.reload();
  await page.waitForTimeout(4000);
  return page;
}

const emptyIsThere = () => document.body.textContent.includes('Empty');
const cameraIsThere = () => document.body.textContent.includes('History');
const photoIsThere = () =>
  [...document.images].some(
    (image) => image.src.includes('/moments') && image.complete && image.naturalWidth > 0,
  );

async function bench() {
  buildWebWhenChanged();
  const emptyWeb = build(EMPTY_APP, 'web', 'bench/emptyWeb');
  const emptyPhone = build(EMPTY_APP, 'android', 'bench/emptyPhone');
  const phone = build(ROOT, 'android', 'phone');

  const kB = (size: number) => `${Math.round(size / 1000)} kB`;
  const rows: Record<string, { 'Empty app': string; Brivet: string }> = {
    'Script before the first screen (gzip)': {
      'Empty app': kB(gzipped(startScripts(emptyWeb))),
      Brivet: kB(gzipped(startScripts(WEB_BUILD))),
    },
    'All script (gzip)': {
      'Empty app': kB(gzipped(files(emptyWeb, '.js'))),
      Brivet: kB(gzipped(files(WEB_BUILD, '.js'))),
    },
    'Bytecode for the phone': {
      'Empty app': kB(bytes(files(emptyPhone, '.hbc'))),
      Brivet: kB(bytes(files(phone, '.hbc'))),
    },
  };

  const folder = mkdtempSync(join(tmpdir(), 'brivet-bench-'));
  const backend = await startBackend({ port: PORT, folder, webApp: { folder: WEB_BUILD } });
  const emptyServer = fastify();
  await emptyServer.register(statics, { root: emptyWeb });
  const emptyUrl = await emptyServer.listen({ port: PORT + 5, host: '127.0.0.1' });
  const browser = await launchChromium();

  const emptyPage = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await emptyPage.goto(emptyUrl);

  /** In turn, so that a busy machine slows both alike. */
  async function race(name: string, page: Page, isThere: () => boolean) {
    const empty: number[] = [];
    const brivet: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      empty.push(await timeTo(emptyPage, emptyIsThere));
      brivet.push(await timeTo(page, isThere));
    }
    rows[name] = {
      'Empty app': `${Math.round(median(empty))} ms`,
      Brivet: `${Math.round(median(brivet))} ms`,
    };
  }

  addSampleMoments(backend, { between: ['ada', 'ben'], count: 44 });
  const page = await openSignedIn(browser, backend);
  await race('First screen', page, cameraIsThere);
  await race('First photo of 50', page, photoIsThere);
  addSampleMoments(backend, { between: ['ada', 'ben'], count: 4950 });
  await page.waitForTimeout(3000);
  await race('First screen with 5,000 photos', page, cameraIsThere);
  await race('First photo of 5,000', page, photoIsThere);
  await page.evaluate(() => {
    const { brivet } = window as unknown as { brivet: { phone: { online: boolean } } };
    brivet.phone.online = false;
  });
  await race('First screen, backend out of reach', page, cameraIsThere);

  console.table(rows);
  await browser.close();
  await emptyServer.close();
  await backend.close();
  rmSync(folder, { recursive: true, force: true });
}

bench().catch((error) => {
  console.error(error);
  process.exit(1);
});
