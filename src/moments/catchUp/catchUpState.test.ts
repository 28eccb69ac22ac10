/*
 * Checks the catch-up without rendering anything: which moments are chosen, which answers the
 * reducer accepts, and how the mark of what was seen moves. The moments are built from small
 * millisecond values that also form their ids, so an expected list such as "at 30" can be read as
 * times.
 */
import { userPreferences } from '../../core/stores/userPreferences';
import { Timestamp } from '../../native/documents';
import type { HistoryEntry } from '../store/historyEntry';
import { markSeenUpTo } from './advanceCatchUpLastSeen';
import { type CatchUpAction, catchUpReducer, getInitialCatchUpState } from './catchUpState';
import { computeLastSeenAdvance } from './computeLastSeenAdvance';
import { type CatchUpInputs, resolveCatchUpStack } from './resolveCatchUpStack';

/** Sent by Ben, `at` milliseconds after the epoch. */
const moment = (at: number, rest: Partial<HistoryEntry> = {}): HistoryEntry => ({
  canonical_uid: `at ${at}`,
  user: 'ben',
  date: new Timestamp(0, at * 1_000_000),
  thumbnail_url: '',
  ...rest,
});

/**
 * The widget's moment is also the newest in the history, so it must not show up twice. As
 * lastSeenMs is missing, these inputs alone describe a first run.
 */
const inputs: CatchUpInputs = {
  enabled: true,
  cachedMoment: moment(50),
  historyMoments: [50, 40, 30, 20, 10].map((at) => moment(at)),
  currentUserUid: 'ada',
};

// The lower bounds are exclusive and the upper one is inclusive: seen up to 20 and opened with 40
// gives 30 and 40. Without a widget moment or an opening moment there is no upper bound, so the
// full history doesn't help.
test.each([
  ['a first time, what the widget shows', {}, ['at 50']],
  ['all since the last time, oldest first and once', { lastSeenMs: 20 }, ['at 30', 'at 40', 'at 50']],
  [
    'up to the moment that opened the app',
    { lastSeenMs: 20, latestMomentTimestampMs: 40 },
    ['at 30', 'at 40'],
  ],
  ['nothing from before the account', { lastSeenMs: 0, accountCreatedAtMs: 40 }, ['at 50']],
  [
    'what only the widget knows',
    { lastSeenMs: 35, historyMoments: [moment(40, { user: 'ada' })] },
    ['at 50'],
  ],
  ['nothing seen', { lastSeenMs: 50 }, 'no_eligible_moments'],
  ["nothing of one's own", { lastSeenMs: 0, currentUserUid: 'ben' }, 'no_eligible_moments'],
  ['nothing when nobody has sent anything', { lastSeenMs: 0, cachedMoment: null }, 'no_cached_moment'],
  ['nothing while it is switched off', { enabled: false }, 'gate_disabled'],
])('the catch-up shows %s', (_, request, expected) => {
  const resolution = resolveCatchUpStack({ ...inputs, ...request });
  expect(
    resolution.shouldOpenCatchUp
      ? resolution.moments.map(({ canonical_uid }) => canonical_uid)
      : resolution.fallbackReason,
  ).toEqual(expected);
});

test('only the newest request is answered, and one that was given up is not', () => {
  const request: CatchUpAction = { type: 'requested', coldStart: false };
  const answer = (requestId: number): CatchUpAction => ({ type: 'resolveRequested', requestId, inputs });
  const run = (...actions: CatchUpAction[]) => actions.reduce(catchUpReducer, getInitialCatchUpState());

  // Two requests bring the counter to 2, so an answer to request 1 leaves the state as it was.
  expect(run(request, request, answer(1)).phase.status).toBe('preparing');
  expect(run(request, request, answer(2)).phase.status).toBe('ready');
  // Clearing keeps the counter at 1. The next request becomes 2, and a late answer to the first
  // can't pass for its own.
  expect(run(request, { type: 'cleared' }, answer(1))).toEqual({ requestSeq: 1, phase: { status: 'idle' } });
});

test('what was seen never becomes new again', () => {
  expect(computeLastSeenAdvance(6, 5)).toBe(6);
  expect(computeLastSeenAdvance(4, undefined)).toBe(4);
  // An equal time is no advance either, so nothing is written for it.
  expect([
    computeLastSeenAdvance(5, 5),
    computeLastSeenAdvance(4, 5),
    computeLastSeenAdvance(null, 5),
  ]).toEqual([null, null, null]);

  // 4 and 6 are stored in turn, and 5 is then turned down because 6 is further.
  for (const millis of [4, 6, 5]) markSeenUpTo(millis);
  expect(userPreferences.getCatchUpLastSeen()).toBe(6);
});
