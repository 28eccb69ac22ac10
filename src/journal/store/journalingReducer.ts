/*
 * Computes the next journal state from an action and leaves the given state untouched. Fetched and
 * live moments both go through fileMoments, which skips what is held or deleted and puts the rest
 * on the local day of sending. Deletions take moments out and remember their uids, so that a later
 * load can't bring them back. The map by uid and the lists by day change together, while the count
 * moves with live arrivals and deletions but not with fetches. Many paths return the same object
 * when there is nothing to do, and the store tells its listeners only when the object differs.
 */
import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { toDayKey, toMonthNumber, type YearMonth } from './dateKeys';
import { getMomentDay } from './getMomentDay';
import { createMonths, type JournalingMonth, type JournalingState } from './journalingState';

export type JournalingAction =
  | { type: 'monthFetch/start'; month: YearMonth }
  | { type: 'monthFetch/fail'; month: YearMonth }
  /** Unconfirmed moments come from the phone's own copy, and the server's are still on their way. */
  | { type: 'monthFetch/success'; month: YearMonth; moments: HistoryEntry[]; serverConfirmed: boolean }
  /** The user's own moments that arrive while the app runs. */
  | { type: 'newerMomentsArrived'; moments: HistoryEntry[] }
  | { type: 'totalCountLoaded'; count: number }
  | { type: 'momentsDeleted'; uids: readonly string[] }
  /** Lets the moment stand for its day, until a newer one comes. */
  | { type: 'setAsTopMoment'; uid: string }
  | { type: 'dayRolledOver'; today: YearMonth };

const millisOf = ({ date }: HistoryEntry) => momentTimestampMillis(date);
/**
 * Takes its arguments one by one so that it can be handed to findIndex and some. The year counts
 * too: January 2025 is 24300, January 2024 is 24288.
 */
const isSameMonth = (a: YearMonth) => (b: YearMonth) => toMonthNumber(a) === toMonthNumber(b);

/** The journal after an action. What the action doesn't touch stays the very same. */
export function journalingReducer(state: JournalingState, action: JournalingAction): JournalingState {
  switch (action.type) {
    // A month that can't be fetched comes back as the same object, and updateMonth then returns
    // the same state.
    case 'monthFetch/start':
      return updateMonth(state, action.month, (month) =>
        canFetch(month) ? { ...month, status: month.status === 'waiting' ? 'loading' : 'pending' } : month,
      );
    // Moments that are already filed stay on their days, and canFetch lets the month be asked for
    // again.
    case 'monthFetch/fail':
      return updateMonth(state, action.month, (month) => ({ ...month, status: 'failed' }));
    // An empty answer still sets the status, so a month without moments can become "fetched" too.
    // Moments of other months are filed under their own dates, and the status of those months
    // stays as it was.
    case 'monthFetch/success':
      return updateMonth(fileMoments(state, action.moments), action.month, (month) => ({
        ...month,
        status: action.serverConfirmed ? 'fetched' : 'pending',
      }));
    case 'newerMomentsArrived': {
      // The first photo of a month can be here before `dayRolledOver`, which takes up to a minute.
      const extended = action.moments.map(getMomentDay).reduce(addMonthsUpTo, state);
      // The difference in size counts only what was really added: of two arrivals of which one is
      // already held, a count of 40 becomes 41.
      const next = fileMoments(extended, action.moments);
      // What was sent around the start of the app may have been counted by then.
      return { ...addToCount(next, countMoments(next) - countMoments(state)), isCountOutdated: true };
    }
    // The server's number replaces all that was added or subtracted here, which settles the doubt
    // about it.
    case 'totalCountLoaded':
      return { ...state, totalMomentsSentCount: action.count, isCountOutdated: false };
    case 'momentsDeleted':
      return deleteMoments(state, action.uids);
    case 'setAsTopMoment': {
      const moment = state.momentsByUid[action.uid];
      // A uid that isn't held has no date, and so no day for which it could stand.
      if (!moment) return state;
      const day = getMomentDay(moment);
      return updateMonth(state, day, (month) => ({
        ...month,
        topMomentUidByDay: { ...month.topMomentUidByDay, [toDayKey(day)]: action.uid },
      }));
    }
    case 'dayRolledOver':
      return addMonthsUpTo(state, action.today);
  }
}

function addMonthsUpTo(state: JournalingState, wanted: YearMonth): JournalingState {
  const [newest] = state.months;
  // The calendar grows only forward. Without any month there is nothing to continue from, so it
  // stays empty.
  if (!newest || toMonthNumber(wanted) <= toMonthNumber(newest)) return state;
  // createMonths includes both ends, so its last month is cut off in favour of the one that
  // already holds moments. From February to April it makes April, March and February, and the
  // first two are put in front.
  return { ...state, months: [...createMonths(wanted, newest).slice(0, -1), ...state.months] };
}

/** A month that is being fetched, or that the server has confirmed, is not asked for again. */
export const canFetch = ({ status }: JournalingMonth) => status === 'waiting' || status === 'failed';

function updateMonth(
  state: JournalingState,
  wanted: YearMonth,
  update: (month: JournalingMonth) => JournalingMonth,
): JournalingState {
  // For a month outside the calendar the index is -1, the month is undefined and the state comes
  // back unchanged.
  const index = state.months.findIndex(isSameMonth(wanted));
  const month = state.months[index];
  const updated = month && update(month);
  return !updated || updated === month ? state : { ...state, months: state.months.with(index, updated) };
}

/** Adds what is new to the days on which it was sent. A day that the calendar doesn't reach is left out. */
function fileMoments(state: JournalingState, moments: readonly HistoryEntry[]): JournalingState {
  // Keyed by uid, so a moment that comes twice in one batch is added once.
  const added = new Map<string, HistoryEntry>();
  for (const moment of moments) {
    const uid = moment.canonical_uid;
    const isKnown = added.has(uid) || uid in state.momentsByUid || state.deletedMomentUids.has(uid);
    // A moment without a month in the calendar stays out of the map by uid as well, so that the
    // map and the days hold the same moments.
    if (!isKnown && state.months.some(isSameMonth(getMomentDay(moment)))) added.set(uid, moment);
  }
  if (added.size === 0) return state;
  return {
    ...state,
    momentsByUid: { ...state.momentsByUid, ...Object.fromEntries(added) },
    months: state.months.map((month) => {
      const own = [...added.values()].filter((moment) => isSameMonth(month)(getMomentDay(moment)));
      return own.length > 0 ? addToMonth(month, own) : month;
    }),
  };
}

function addToMonth(month: JournalingMonth, moments: readonly HistoryEntry[]): JournalingMonth {
  // The record is copied here and toSpliced makes a new list below, so the lists of the former
  // state are never changed.
  const days: Record<string, readonly HistoryEntry[]> = { ...month.momentsByDay };
  const tops = { ...month.topMomentUidByDay };
  for (const moment of moments) {
    const key = toDayKey(getMomentDay(moment));
    const day = days[key] ?? [];
    // The moment goes before the first one that is strictly older, and after those of the same
    // time. With 20:00 and 8:00 on the day, one of 12:00 lands at index 1; when none is older the
    // index is -1 and it goes to the end.
    const firstOlder = day.findIndex((other) => millisOf(other) < millisOf(moment));
    const sorted = day.toSpliced(firstOlder < 0 ? day.length : firstOlder, 0, moment);
    days[key] = sorted;
    tops[key] = (sorted[0] ?? moment).canonical_uid;
  }
  return { ...month, momentsByDay: days, topMomentUidByDay: tops };
}

function deleteMoments(state: JournalingState, uids: readonly string[]): JournalingState {
  // Uids deleted earlier are dropped, so repeating the action doesn't lower the count again.
  const deleted = uids.filter((uid) => !state.deletedMomentUids.has(uid));
  if (deleted.length === 0) return state;
  const held = deleted.map((uid) => state.momentsByUid[uid]).filter((moment) => moment !== undefined);
  // Uids that aren't held are remembered as well, since their month may be loaded later. Whether
  // the count included them can't be told here, which makes it outdated.
  const next = {
    ...state,
    deletedMomentUids: new Set([...state.deletedMomentUids, ...deleted]),
    isCountOutdated: state.isCountOutdated || held.length < deleted.length,
  };
  if (held.length === 0) return next;
  const momentsByUid = { ...state.momentsByUid };
  for (const uid of deleted) delete momentsByUid[uid];
  // Only months that lose a moment are rebuilt; the others keep their identity.
  const touched = new Set(held.map((moment) => toMonthNumber(getMomentDay(moment))));
  const months = state.months.map((month) =>
    touched.has(toMonthNumber(month)) ? removeFromMonth(month, next.deletedMomentUids) : month,
  );
  return addToCount({ ...next, momentsByUid, months }, -held.length);
}

function removeFromMonth(month: JournalingMonth, deleted: ReadonlySet<string>): JournalingMonth {
  const days: Record<string, readonly HistoryEntry[]> = {};
  const tops: Record<string, string> = {};
  for (const [key, day] of Object.entries(month.momentsByDay)) {
    const left = day.filter(({ canonical_uid }) => !deleted.has(canonical_uid));
    const isSame = left.length === day.length;
    // A day that lost nothing keeps its top moment, and otherwise the newest one left takes its
    // place. When none is left this is undefined, and the day is skipped below.
    const top = isSame ? month.topMomentUidByDay[key] : left[0]?.canonical_uid;
    if (top === undefined) continue;
    days[key] = isSame ? day : left;
    tops[key] = top;
  }
  return { ...month, momentsByDay: days, topMomentUidByDay: tops };
}

const countMoments = ({ momentsByUid }: JournalingState) => Object.keys(momentsByUid).length;

function addToCount(state: JournalingState, change: number): JournalingState {
  const { totalMomentsSentCount: count } = state;
  // An unknown count stays null, because a change alone doesn't give a total.
  if (count === null || change === 0) return state;
  return { ...state, totalMomentsSentCount: Math.max(0, count + change) };
}
