/*
 * Runs month loading against a test backend and a phone whose network can be switched off, with
 * nothing loaded in the history window. The helper records each call of onMoments, so a test sees
 * how often moments came, from which month they were and whether they were confirmed.
 */
import { DateTime } from 'luxon';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { addSampleYear } from '../../../backend/samples/sampleYear';
import { startTestBackend } from '../../../scripts/test/backend';
import { override } from '../../core/remoteConfig/service';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { signInWithEmailAndPassword } from '../../native/auth';
import { phone } from '../../native/browser/phone';
import { loadMonth } from './loadMonth';

const backend = startTestBackend();
/**
 * Two months back is a completed month within the twelve that are set below, so its count is kept
 * after the server has answered.
 */
const { year, month } = DateTime.now().minus({ months: 2 });
const nothingLoaded = { pagination: undefined, ownMoments: [] };

async function load(changes: Partial<Parameters<typeof loadMonth>[0]> = {}) {
  const answers: { days: string[]; isConfirmed: boolean }[] = [];
  const dayOf = ({ date }: HistoryEntry) => DateTime.fromSeconds(date.seconds).toFormat('yyyy-M');
  await loadMonth({
    uid: 'ada',
    month: { year, month },
    historyWindow: nothingLoaded,
    onMoments: (moments, isConfirmed) => answers.push({ days: moments.map(dayOf), isConfirmed }),
    ...changes,
  });
  return answers;
}

test('a month comes from the server once, and then from the phone, also without a network', async () => {
  addSampleYear(backend(), 'ada');
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  await override({ android_journaling_cached_months: 12 });
  // The first load finds neither a copy nor a count on the phone, so the server's answer is the
  // only call.
  const [fromServer, ...more] = await load();
  expect(more).toEqual([]);
  expect(fromServer?.isConfirmed).toBe(true);
  expect(fromServer?.days.length).toBeGreaterThan(20);
  expect(new Set(fromServer?.days)).toEqual(new Set([`${year}-${month}`]));

  phone.online = false;
  // The copy has as many moments as were counted before, so it is reported as confirmed and the
  // server isn't asked.
  expect(await load()).toEqual([fromServer]);
  // What the phone never had is a failure, not a month without photos.
  await expect(load({ month: { year: year - 1, month } })).rejects.toThrow();
  phone.online = true;
});
