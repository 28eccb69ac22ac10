/*
 * Tests the journal's reducer by running lists of actions from one fixed state, and the paging
 * order by listing the moments that such a run holds. The start is noon on 28 February 2025 with a
 * calendar back to December 2024, so index 0 is February, 1 is January and 2 is December. Dates
 * are built from local parts, just as the reducer reads them, so the expected keys hold in
 * whatever time zone the tests run.
 */
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { Timestamp } from '../../native/documents';
import { type JournalingAction, journalingReducer } from './journalingReducer';
import { getInitialJournalingState } from './journalingState';
import { listNavigatorSeed } from './listNavigatorSeed';

const now = new Date(2025, 1, 28, 12);
const february = { year: 2025, month: 2 };

/**
 * The cast lets a moment carry only the fields that the reducer and the list read.
 */
const sent = (uid: string, date: Date, thumbnail_url = `${uid}.jpg`) =>
  ({ canonical_uid: uid, user: 'ada', date: Timestamp.fromDate(date), thumbnail_url }) as HistoryEntry;
const morning = sent('morning', new Date(2025, 1, 14, 8));
const evening = sent('evening', new Date(2025, 1, 14, 20));
const lastNight = sent('lastNight', new Date(2025, 0, 31, 23, 59));

const run = (...actions: JournalingAction[]) =>
  actions.reduce(journalingReducer, getInitialJournalingState(now, { year: 2024, month: 12 }));
/**
 * The month asked for is February whatever the moments' dates are, so a test can also pass moments
 * that belong elsewhere.
 */
const loaded = (moments: HistoryEntry[], serverConfirmed = true): JournalingAction => ({
  type: 'monthFetch/success',
  month: february,
  moments,
  serverConfirmed,
});

test('moments stand on their days, the newest for the day, each of them once', () => {
  // Months count from 0 here: this is 30 November 2024, the day before the oldest month of the
  // calendar begins.
  const beforeTheCalendar = sent('tooOld', new Date(2024, 10, 30));
  const { months, momentsByUid } = run(
    loaded([morning, lastNight], false),
    loaded([evening, morning, beforeTheCalendar]),
  );
  // January has received lastNight and still waits, because only the month that was asked for
  // changes its status.
  expect(months.map(({ month, status }) => [month, status])).toEqual([
    [2, 'fetched'],
    [1, 'waiting'],
    [12, 'waiting'],
  ]);
  expect(months[0]?.momentsByDay).toEqual({ '2025-02-14': [evening, morning] });
  expect(months[0]?.topMomentUidByDay).toEqual({ '2025-02-14': 'evening' });
  expect(months[1]?.momentsByDay).toEqual({ '2025-01-31': [lastNight] });
  expect(Object.keys(momentsByUid)).not.toContain('tooOld');
});

test('a month is asked for again after a failure only, and keeps what it shows meanwhile', () => {
  const fetching: JournalingAction = { type: 'monthFetch/start', month: february };
  const statusAfter = (...actions: JournalingAction[]) => run(...actions).months[0]?.status;
  expect(statusAfter(fetching)).toBe('loading');
  expect(statusAfter(fetching, loaded([morning], false))).toBe('pending');
  // The second start finds "failed" and not "waiting", so it leads to "pending".
  expect(statusAfter(fetching, { type: 'monthFetch/fail', month: february }, fetching)).toBe('pending');
  expect(statusAfter(fetching, loaded([]), fetching)).toBe('fetched');
});

test('what arrives live is counted, and what is deleted never comes back', () => {
  const fresh = sent('fresh', new Date(2025, 1, 28, 13));
  const state = run(
    loaded([morning, evening]),
    { type: 'totalCountLoaded', count: 40 },
    { type: 'setAsTopMoment', uid: 'morning' },
    { type: 'newerMomentsArrived', moments: [lastNight, fresh] },
    { type: 'momentsDeleted', uids: ['evening'] },
    { type: 'momentsDeleted', uids: ['evening'] },
    loaded([evening]),
  );
  // 40 plus two live arrivals minus one deletion. The repeated deletion and the reload of the
  // deleted moment change nothing.
  expect(state.totalMomentsSentCount).toBe(41);
  // Sent before the phone's clock says that the app has started: the server may have counted it.
  expect(state.isCountOutdated).toBe(true);
  expect(state.months[0]?.momentsByDay).toEqual({ '2025-02-14': [morning], '2025-02-28': [fresh] });
  expect(state.months[1]?.momentsByDay).toEqual({ '2025-01-31': [lastNight] });
  // A moment that was never held can't be subtracted, so the count is only marked as outdated.
  expect(run({ type: 'momentsDeleted', uids: ['neverLoaded'] }).isCountOutdated).toBe(true);
  // The last moment of 28 February goes, and the key of that day goes with it.
  expect(
    journalingReducer(state, { type: 'momentsDeleted', uids: ['fresh'] }).months[0]?.momentsByDay,
  ).toEqual({ '2025-02-14': [morning] });
});

test('the first photo of a month stands on its day, though it comes before the phone has noticed midnight', () => {
  // The arrival itself adds March. When the day then rolls over, March is there already, and the
  // calendar stays at four months.
  const afterMidnight = sent('afterMidnight', new Date(2025, 2, 1, 0, 0, 2));
  const state = run(
    { type: 'totalCountLoaded', count: 40 },
    { type: 'newerMomentsArrived', moments: [lastNight, afterMidnight] },
    { type: 'dayRolledOver', today: { year: 2025, month: 3 } },
  );
  expect(state.months.map(({ month, momentsByDay }) => [month, momentsByDay])).toEqual([
    [3, { '2025-03-01': [afterMidnight] }],
    [2, {}],
    [1, { '2025-01-31': [lastNight] }],
    [12, {}],
  ]);
  expect(state).toMatchObject({ totalMomentsSentCount: 42, isCountOutdated: true });
});

test('a phone that lay idle gets every month since, and nothing when its clock goes back', () => {
  const monthsOn = (today: { year: number; month: number }) =>
    run({ type: 'dayRolledOver', today }).months.map(({ year, month }) => `${month}/${year}`);
  expect(monthsOn({ year: 2025, month: 4 })).toEqual(['4/2025', '3/2025', '2/2025', '1/2025', '12/2024']);
  // January is older than the newest month, so the calendar keeps February.
  expect(monthsOn({ year: 2025, month: 1 })).toEqual(['2/2025', '1/2025', '12/2024']);
});

test('days are paged from the newest photo on, without those that have no picture', () => {
  // Sent at the same instant as morning, so the uid decides: "aTwin" sorts before "morning".
  const twin = sent('aTwin', new Date(2025, 1, 14, 8));
  const { momentsByUid } = run(loaded([morning, sent('empty', now, ''), twin, evening]));
  expect(listNavigatorSeed(momentsByUid)).toEqual([evening, twin, morning]);
});
