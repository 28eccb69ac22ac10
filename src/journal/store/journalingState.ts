import type { HistoryEntry } from '../../moments/store/historyEntry';
import { toMonthNumber, type YearMonth } from './dateKeys';

type ByKey<T> = Readonly<Record<string, T>>;

/**
 * "waiting" until it is asked for, "loading" until anything of it is known, "pending" while the server is
 * asked behind what is already shown, and "fetched" for good once the server has confirmed it.
 */
type MonthStatus = 'waiting' | 'loading' | 'pending' | 'failed' | 'fetched';

export interface JournalingMonth extends YearMonth {
  status: MonthStatus;
  /** Newest first, by "YYYY-MM-DD"; a day without moments has no entry. */
  momentsByDay: ByKey<readonly HistoryEntry[]>;
  /** The moment that stands for the day in the calendar. */
  topMomentUidByDay: ByKey<string>;
}

/** The moments that the user has sent, by the days on which they did. */
export interface JournalingState {
  momentsByUid: ByKey<HistoryEntry>;
  /** From the current month back to the one in which the account was made. */
  months: readonly JournalingMonth[];
  deletedMomentUids: ReadonlySet<string>;
  /** Null until the server has counted, or when it can't. */
  totalMomentsSentCount: number | null;
  /** A moment came or went of which nobody here knows whether it was counted. */
  isCountOutdated: boolean;
}

export function getInitialJournalingState(now: Date, floorMonth: YearMonth | null): JournalingState {
  const thisMonth = { year: now.getFullYear(), month: now.getMonth() + 1 };
  return {
    momentsByUid: {},
    months: floorMonth ? createMonths(thisMonth, floorMonth) : [],
    deletedMomentUids: new Set(),
    totalMomentsSentCount: null,
    isCountOutdated: false,
  };
}

/** Empty months, newest first, both ends included. */
export function createMonths(newest: YearMonth, oldest: YearMonth): JournalingMonth[] {
  const count = Math.max(0, toMonthNumber(newest) - toMonthNumber(oldest) + 1);
  return Array.from({ length: count }, (_, index) => {
    const number = toMonthNumber(newest) - index;
    return {
      year: Math.floor(number / 12),
      month: (number % 12) + 1,
      status: 'waiting',
      momentsByDay: {},
      topMomentUidByDay: {},
    };
  });
}
