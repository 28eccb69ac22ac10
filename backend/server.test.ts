import { appendFileSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { UserDocument } from './people';
import { startBackend } from './server';

const folder = mkdtempSync(join(tmpdir(), 'brivet-'));
const start = (port = 0) => startBackend({ port, folder });

afterAll(() => rmSync(folder, { recursive: true }));

test('keeps everything over a damaged file and a move to another port', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const first = await start();
  first.documents.update('users/ada', { first_name: 'Adaeze' });
  const token = first.sessions.createToken('session', 'ada');
  await first.close();
  appendFileSync(join(folder, 'documents.log'), '{"path":"users/ben","da');

  writeFileSync(join(folder, 'process.txt'), String(process.ppid));
  await expect(start()).rejects.toThrow(`process ${process.ppid}`);
  // What a killed backend leaves behind holds nobody up.
  writeFileSync(join(folder, 'process.txt'), '99999999');

  // Its old port is taken, so it gets another.
  const stranger = await startBackend({ port: Number(new URL(first.url).port), folder: `${folder}/other` });
  const second = await start();
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('documents.damaged.log'));
  expect(second.sessions.uidOfToken('session', token)).toBe('ada');
  const ada = second.documents.get<UserDocument>('users/ada');
  expect(ada?.first_name).toBe('Adaeze');
  expect(ada?.profile_picture_url).toContain(second.url);
  const picture = await fetch(ada?.profile_picture_url ?? '');
  expect([picture.status, picture.headers.get('content-type')]).toEqual([200, 'image/svg+xml']);

  await expect(start(Number(new URL(second.url).port))).rejects.toThrow(/in use.*PORT=/);
  await Promise.all([stranger.close(), second.close()]);
});

test('answers what it is asked while it starts', async () => {
  const former = await start();
  await former.close();
  const port = Number(new URL(former.url).port);
  // Its people have to be made up first.
  const starting = startBackend({ port, folder: `${folder}/new` });
  const ask = (): Promise<Response> => fetch(`${former.url}/outbox`).catch(ask);
  expect((await ask()).status).toBe(200);
  await (await starting).close();
});

test('serves pages of this computer only', async () => {
  const backend = await start();
  const statusFor = async (headers: Record<string, string>) =>
    (await fetch(`${backend.url}/outbox`, { headers })).status;
  expect(await statusFor({ origin: 'http://localhost:4001' })).toBe(200);
  expect(await statusFor({ origin: 'http://localhost.example.com' })).toBe(403);
  await backend.close();
});
