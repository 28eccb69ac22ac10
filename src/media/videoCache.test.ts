/*
 * Runs the video cache against a real HTTP server on the loopback address, so the requests that
 * get through can be counted. The server logs their URLs in `requests` and replies with whatever
 * `answer` holds at that moment. Files and log are cleared before each test, as a leftover file
 * would be served without a request.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getDefaultStore } from 'jotai';
import { fileExists, readAsBase64 } from '../native/files';
import { cacheVideoAsync, purgeVideoCache, videosBeingCachedAtom } from './videoCache';

const requests: string[] = [];
let answer: { status: number; body: string };
let server: Server;
let origin: string;

beforeAll(async () => {
  server = createServer(({ url = '' }, response) => {
    requests.push(url);
    response.writeHead(answer.status, { 'access-control-allow-origin': '*' }).end(answer.body);
  });
  // Port 0 lets the system pick a free one, so `origin` can only be built once the server listens.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());

beforeEach(async () => {
  await purgeVideoCache();
  requests.length = 0;
  answer = { status: 200, body: 'video' };
});

const running = () => [...getDefaultStore().get(videosBeingCachedAtom).keys()];

test('one download serves everyone who asks, then and later, whatever the host and the query', async () => {
  const first = cacheVideoAsync(`${origin}/a/clip%201.mp4?token=1`);
  const second = cacheVideoAsync(`${origin}/b/clip%201.mp4?token=2`);
  // Read before the first `await`: the download is registered synchronously, under the decoded
  // name that both URLs share.
  expect(running()).toEqual(['clip 1.mp4']);
  const file = await first;
  expect(await second).toBe(file);
  expect(running()).toEqual([]);

  expect(await cacheVideoAsync('https://elsewhere.test/clip%201.mp4')).toBe(file);
  expect(requests).toEqual(['/a/clip%201.mp4?token=1']);
  expect(atob(await readAsBase64(file))).toBe('video');

  await purgeVideoCache();
  expect(await fileExists(file)).toBe(false);
});

// 206 is a success in HTTP but may carry only a part, so the cache insists on 200.
test.each([404, 206])('an answer with status %i is never kept as a video', async (status) => {
  answer = { status, body: 'not the video' };
  await expect(cacheVideoAsync(`${origin}/clip.mp4`)).rejects.toThrow(
    `Failed to download video. Status: ${status}`,
  );
  answer = { status: 200, body: 'video' };
  expect(atob(await readAsBase64(await cacheVideoAsync(`${origin}/clip.mp4`)))).toBe('video');
});

test('local files play where they lie; addresses without a file name are refused', async () => {
  expect(await cacheVideoAsync('file:///documents/uploads/1.mp4')).toBe('file:///documents/uploads/1.mp4');
  // The first path ends in an empty name; the second decodes to `/videos/../..`, whose last part
  // is `..`.
  for (const path of ['/videos/', '/videos/%2E%2E%2F..']) {
    await expect(cacheVideoAsync(origin + path)).rejects.toThrow('Invalid file name');
  }
  expect(requests).toEqual([]);
});
