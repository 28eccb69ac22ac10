/*
 * Runs the reads of `paths.ts` against a backend that keeps its data in a temporary folder. Both
 * tests share that backend and the user ada, so what one writes or deletes stays for the next.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type RunningBackend, startBackend } from '../../backend/server';
import { signInWithCustomToken } from '../native/auth';
import { setBackendUrl } from '../native/browser/backend';
import { Timestamp } from '../native/documents';
import { fetchMomentsByDateRange, getUserByUid } from './paths';

const folder = mkdtempSync(join(tmpdir(), 'brivet-paths-'));
let backend: RunningBackend;

beforeAll(async () => {
  backend = await startBackend({ port: 0, folder, fresh: true });
  setBackendUrl(backend.url);
  // The token comes from this backend's own sessions, so the backend has to run first.
  await signInWithCustomToken(backend.sessions.createToken('signIn', 'ada'));
});
afterAll(async () => {
  // Closed before its folder goes, so that nothing running still uses the files.
  await backend.close();
  rmSync(folder, { recursive: true });
});

test('moments of some days come newest first, of everybody or of one friend', async () => {
  const day = (number: number) => Timestamp.fromMillis(Date.UTC(2020, 0, number));
  for (const [date, user] of [
    [1, 'ben'],
    [2, 'ben'],
    [3, 'ada'],
    [4, 'ben'],
  ] as const) {
    // The query sorts and filters by `date` and `user`; `day` only gives the expectations a plain
    // number to compare. The database name has to equal `MOMENTS_DB_ID`, or the read looks
    // elsewhere.
    backend.documents.set(`history/ada/entries/${date}`, { date: day(date), user, day: date }, 'brivet');
  }
  const days = async (start: number, end: number, user?: string) => {
    const range = { start: day(start), end: day(end) };
    const { moments } = await fetchMomentsByDateRange({ uid: 'ada', user, ...range });
    return moments.map((moment) => moment.day);
  };

  expect(await days(2, 4)).toEqual([4, 3, 2]);
  expect(await days(1, 3, 'ben')).toEqual([2, 1]);
  expect(await days(3, 3)).toEqual([3]);
});

test('a read of a person tells whether there is one', async () => {
  expect((await getUserByUid('ada', { source: 'server' })).data()).toMatchObject({ first_name: 'Ada' });
  // Ada is gone from here on; a later test that reads her has to write her again.
  backend.documents.delete('users/ada');
  expect((await getUserByUid('ada', { source: 'server' })).exists()).toBe(false);
});
