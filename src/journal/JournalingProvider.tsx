/*
 * Holds the journal of one user in a store outside React and hands it out through a context with
 * selectors. The store is fed from several sides: the calendar asks for months, and effects report
 * a new day, deleted moments and the total count. Each goes in as an action, and
 * useSyncExternalStore brings the resulting state back into the context. The hooks at the end pick
 * single parts, so a component can follow just what it needs.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import {
  type Dispatch,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { parseIsoDate } from '../core/dates';
import { logger } from '../core/logger';
import { getOwnHistoryWindow } from '../moments/store/getOwnHistoryWindow';
import { useHistoryGetter, useHistorySelector } from '../moments/store/HistoryProvider';
import { useAuthState } from '../session/AuthProvider';
import { totalMomentsSentCountOptions } from '../widget/totalMomentsSentCountOptions';
import { toMonthNumber, toYearMonthKey, type YearMonth } from './store/dateKeys';
import { canFetch, type JournalingAction } from './store/journalingReducer';
import { getInitialJournalingState, type JournalingState } from './store/journalingState';
import { createJournalingStore } from './store/journalingStore';
import { listNavigatorSeed } from './store/listNavigatorSeed';
import { loadMonth } from './store/loadMonth';
import { useToday } from './store/useToday';

interface JournalingContextValue {
  journalingState: JournalingState;
  journalingDispatch: Dispatch<JournalingAction>;
  /** Asks for a month that has come into view. */
  loadCalendarMonth: (month: YearMonth) => void;
  /**
   * Kept beside the store and not in it, so a new store for another user or time zone leaves it as
   * it is.
   */
  dayNavigatorOpen: boolean;
  setDayNavigatorOpen: (open: boolean) => void;
}

const doNothing = () => {};

const { Provider, useContextSelector, useContextGetter } = createContextWithSelector<JournalingContextValue>({
  journalingState: getInitialJournalingState(new Date(), null),
  journalingDispatch: doNothing,
  loadCalendarMonth: doNothing,
  dayNavigatorOpen: false,
  setDayNavigatorOpen: doNothing,
});

/** Files what the signed-in user sends by its days, from the month in which they joined. */
export function JournalingProvider({ children }: { children: ReactNode }) {
  const { authUserId: uid } = useAuthState();
  const store = useJournalingStore(uid);
  const journalingState = useSyncExternalStore(store.subscribe, store.getState);
  const getHistory = useHistoryGetter();
  const [dayNavigatorOpen, setDayNavigatorOpen] = useState(false);

  // Does nothing without a user, for a month the store doesn't hold, or when canFetch refuses.
  // Failures end as a 'monthFetch/fail' action, so callers needn't catch.
  const loadCalendarMonth = useCallback(
    async (month: YearMonth) => {
      const { getState, dispatch } = store;
      // Months are compared by number, because the caller's object needn't be the one in the
      // store.
      const held = getState().months.find((other) => toMonthNumber(other) === toMonthNumber(month));
      if (!uid || !held || !canFetch(held)) return;
      // Dispatched before the first await, so a second call for this month already meets the state
      // that this action leaves.
      dispatch({ type: 'monthFetch/start', month });
      try {
        // Moments arrive through the callback and not as a result, each time with word on whether
        // the server has confirmed them. The history window is read at the moment of loading.
        await loadMonth({
          uid,
          month,
          historyWindow: getOwnHistoryWindow(getHistory(), uid),
          onMoments: (moments, serverConfirmed) =>
            dispatch({ type: 'monthFetch/success', month, moments, serverConfirmed }),
        });
      } catch (cause) {
        logger.error(new Error('Error getting journaling moments.', { cause }));
        dispatch({ type: 'monthFetch/fail', month });
      }
    },
    [store, uid, getHistory],
  );

  const value = useMemo(
    () => ({
      journalingState,
      journalingDispatch: store.dispatch,
      loadCalendarMonth,
      dayNavigatorOpen,
      setDayNavigatorOpen,
    }),
    [journalingState, store, loadCalendarMonth, dayNavigatorOpen],
  );
  return <Provider value={value}>{children}</Provider>;
}

/**
 * Makes the store and keeps it supplied. The effects below depend on dispatch, so a new store gets
 * the day, the deletions and the count without waiting for one of them to change.
 */
function useJournalingStore(uid: string | null) {
  const { authUser } = useAuthState();
  const today = useToday();
  const joined = authUser?.creationTime ? parseIsoDate(authUser.creationTime) : undefined;
  // A missing or unreadable date gives null. The object is new on every render, so the memo below
  // goes by its key; with the object itself as a dependency, each render would throw away the
  // loaded months.
  const floorMonth = joined?.isValid ? { year: joined.year, month: joined.month } : null;
  // With another user or time zone the days hold other moments. What still loads reports to the store before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const store = useMemo(
    () => createJournalingStore(getInitialJournalingState(new Date(), floorMonth)),
    [uid, floorMonth && toYearMonthKey(floorMonth), today.zoneName],
  );
  const { dispatch } = store;

  useEffect(() => dispatch({ type: 'dayRolledOver', today }), [dispatch, today]);

  // The whole collection is sent on each change, not just what was added, so the reducer gets the
  // same uids repeatedly.
  const deletedMoments = useHistorySelector((history) => history.deletedMoments);
  useEffect(
    () => dispatch({ type: 'momentsDeleted', uids: [...deletedMoments] }),
    [dispatch, deletedMoments],
  );

  const { data: count, dataUpdatedAt } = useQuery(totalMomentsSentCountOptions(uid));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same number, counted again, holds again
  useEffect(() => {
    // Undefined means not loaded yet and is held back, while a count of 0 is passed on. The
    // selectors need that difference: null for unknown, false for nobody who has sent anything.
    if (count !== undefined) dispatch({ type: 'totalCountLoaded', count });
  }, [dispatch, count, dataUpdatedAt]);

  return store;
}

export const useJournalingSelector = useContextSelector;
/**
 * The dispatch belongs to the store, so it changes when the store does and should be listed in
 * dependencies.
 */
export const useJournalingDispatch = () => useContextSelector((journal) => journal.journalingDispatch);
export const useLoadCalendarMonth = () => useContextSelector((journal) => journal.loadCalendarMonth);
export const useIsDayNavigatorOpen = () => useContextSelector((journal) => journal.dayNavigatorOpen);
export const useSetDayNavigatorOpen = () => useContextSelector((journal) => journal.setDayNavigatorOpen);

export const useJournalingMonths = () => useContextSelector((journal) => journal.journalingState.months);
export const useTotalMomentsSentCount = () =>
  useContextSelector((journal) => journal.journalingState.totalMomentsSentCount);

/** How far the month is known in which the user joined. */
export const useJournalingFloorMonthStatus = () =>
  useContextSelector((journal) => journal.journalingState.months.at(-1)?.status);

/** Null while nobody knows. */
export const useJournalingHasSentMoments = () =>
  useContextSelector(({ journalingState: { momentsByUid, totalMomentsSentCount: count } }) =>
    Object.keys(momentsByUid).length > 0 ? true : count === null ? null : count > 0,
  );

/** The moments through which the days are paged, newest first. */
export function useJournalingNavigatorSeed() {
  // Sorting out the list is repeated when the record of moments is replaced, not on other changes
  // to the journal such as a month's status.
  const momentsByUid = useContextSelector((journal) => journal.journalingState.momentsByUid);
  return useMemo(() => listNavigatorSeed(momentsByUid), [momentsByUid]);
}

/** Counts again when moments came or went that may not have been counted. */
export function useRecountMoments() {
  // Reads the journal when the callback runs, without following it. The callback so stays the same
  // while moments change, which the focus effect in JournalingContent relies on to run once per
  // focus.
  const getJournal = useContextGetter();
  const { authUserId } = useAuthState();
  const queryClient = useQueryClient();
  return useCallback(() => {
    if (!getJournal().journalingState.isCountOutdated) return;
    // The answer comes back through the query in useJournalingStore. Its dataUpdatedAt moves even
    // if the number is the same, so 'totalCountLoaded' is dispatched again.
    queryClient.refetchQueries({ queryKey: totalMomentsSentCountOptions(authUserId).queryKey });
  }, [getJournal, authUserId, queryClient]);
}
