import { type Dispatch, useCallback, useEffect, useMemo, useReducer, useState } from 'react';
import { parseIsoDate } from '../../core/dates';
import { MMKVStorage } from '../../core/MMKVStorage';
import { androidCatchUpEnabled, isCatchUpAlwaysOpenDebugActive } from '../../core/remoteConfig/values';
import { useAuthState } from '../../session/AuthProvider';
import type { HistoryEntry } from '../store/historyEntry';
import type { HistoryActionV2, HistoryStateV2 } from '../store/historyState';
import { readWidgetMoment } from '../store/sources/readWidgetMoment';
import { catchUpReducer, getInitialCatchUpState } from './catchUpState';

/**
 * How long the moment may take for which the user came. An app that was just woken hears of it a little later than
 * the widget; one that was deleted never comes.
 */
const PATIENCE = 1500;

export type CatchUp = ReturnType<typeof useCatchUp>;

/** Whether the user is to be shown what came since they last looked. */
export function useCatchUp(history: HistoryStateV2, historyDispatch: Dispatch<HistoryActionV2>) {
  const { authUser } = useAuthState();
  const [catchUp, dispatch] = useReducer(catchUpReducer, null, getInitialCatchUpState);
  const enabled = androidCatchUpEnabled();
  const { requestSeq: requestId, phase } = catchUp;
  const widgetMoment = useWidgetMoment(requestId, historyDispatch);
  const isHistoryComplete =
    widgetMoment !== undefined &&
    history.cacheRestorationTimestamp !== null &&
    history.serverMomentsSnapshotFetched;

  const { filteredAndSorted, moments, pagination } = history;
  useEffect(() => {
    if (phase.status !== 'preparing' || (enabled && !isHistoryComplete)) return;
    const inputs = {
      enabled,
      cachedMoment: widgetMoment ?? null,
      historyMoments: filteredAndSorted.flatMap((uid) => moments[uid] ?? []),
      currentUserUid: authUser?.uid ?? '',
      accountCreatedAtMs:
        (authUser?.creationTime && parseIsoDate(authUser.creationTime).toMillis()) || undefined,
    };
    const resolve = () => dispatch({ type: 'resolveRequested', requestId, inputs });
    const { latestMomentTimestampMs: awaited } = phase;
    // The moment itself says nothing: the widget may have brought it, ahead of those before it.
    const isHere = awaited === undefined || (pagination && pagination.startAt.toMillis() >= awaited);
    if (!enabled || isHere) return resolve();
    const timer = setTimeout(resolve, PATIENCE);
    return () => clearTimeout(timer);
  }, [
    phase,
    requestId,
    enabled,
    isHistoryComplete,
    widgetMoment,
    pagination,
    filteredAndSorted,
    moments,
    authUser,
  ]);

  const requestCatchUp = useCallback((coldStart = false, latestMomentTimestampMs?: number) => {
    const lastSeenMs = isCatchUpAlwaysOpenDebugActive()
      ? 0
      : MMKVStorage.userPreferences.getCatchUpLastSeen();
    dispatch({ type: 'requested', lastSeenMs, coldStart, latestMomentTimestampMs });
  }, []);
  const clearCatchUp = useCallback(() => dispatch({ type: 'cleared' }), []);
  return useMemo(() => ({ catchUp, requestCatchUp, clearCatchUp }), [catchUp, requestCatchUp, clearCatchUp]);
}

/**
 * What the home-screen widget shows when the app starts, and again at each request; undefined while that is being
 * read. The history gets it, too, so that there is something to see before any server answers.
 */
function useWidgetMoment(requestId: number, historyDispatch: Dispatch<HistoryActionV2>) {
  const [shown, setShown] = useState<{ requestId: number; moment: HistoryEntry | null }>();
  useEffect(() => {
    let isCurrent = true;
    readWidgetMoment().then((moment) => {
      if (!isCurrent) return;
      if (moment) historyDispatch({ type: 'addMany', moments: [moment] });
      setShown({ requestId, moment });
    });
    return () => {
      isCurrent = false;
    };
  }, [requestId, historyDispatch]);
  return shown?.requestId === requestId ? shown.moment : undefined;
}
