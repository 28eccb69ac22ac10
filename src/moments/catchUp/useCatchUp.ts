import { useCallback, useEffect, useMemo, useReducer } from 'react';
import { parseIsoDate } from '../../core/dates';
import { MMKVStorage } from '../../core/MMKVStorage';
import { androidCatchUpEnabled, isCatchUpAlwaysOpenDebugActive } from '../../core/remoteConfig/values';
import { momentTimestampMillis } from '../../core/timestamps';
import { useAuthState } from '../../session/AuthProvider';
import type { HistoryEntry } from '../store/historyEntry';
import type { HistoryStateV2 } from '../store/historyState';
import { catchUpReducer, getInitialCatchUpState } from './catchUpState';

/**
 * How long the moment may take for which the user came. An app that was just woken hears of it a little later than
 * the widget; one that was deleted never comes.
 */
const PATIENCE = 1500;

export type CatchUp = ReturnType<typeof useCatchUp>;

/**
 * Whether the user is to be shown what came since they last looked. `startupMoment` is what the widget
 * showed when the app started, undefined while it is being read.
 */
export function useCatchUp(history: HistoryStateV2, startupMoment: HistoryEntry | null | undefined) {
  const { authUser } = useAuthState();
  const [catchUp, dispatch] = useReducer(catchUpReducer, null, getInitialCatchUpState);
  const enabled = androidCatchUpEnabled();
  const isHistoryComplete =
    startupMoment !== undefined &&
    history.cacheRestorationTimestamp !== null &&
    history.serverMomentsSnapshotFetched;

  const { requestSeq: requestId, phase } = catchUp;
  const { filteredAndSorted, moments } = history;
  useEffect(() => {
    if (phase.status !== 'preparing' || (enabled && !isHistoryComplete)) return;
    const inputs = {
      enabled,
      cachedMoment: startupMoment ?? null,
      historyMoments: filteredAndSorted.flatMap((uid) => moments[uid] ?? []),
      currentUserUid: authUser?.uid ?? '',
      accountCreatedAtMs:
        (authUser?.creationTime && parseIsoDate(authUser.creationTime).toMillis()) || undefined,
    };
    const resolve = () => dispatch({ type: 'resolveRequested', requestId, inputs });
    const { latestMomentTimestampMs: awaited } = phase;
    const isHere = ({ date }: HistoryEntry) => Math.floor(momentTimestampMillis(date)) === awaited;
    if (!enabled || awaited === undefined || inputs.historyMoments.some(isHere)) return resolve();
    const timer = setTimeout(resolve, PATIENCE);
    return () => clearTimeout(timer);
  }, [phase, requestId, enabled, isHistoryComplete, startupMoment, filteredAndSorted, moments, authUser]);

  const requestCatchUp = useCallback((coldStart = false, latestMomentTimestampMs?: number) => {
    const lastSeenMs = isCatchUpAlwaysOpenDebugActive()
      ? 0
      : MMKVStorage.userPreferences.getCatchUpLastSeen();
    dispatch({ type: 'requested', lastSeenMs, coldStart, latestMomentTimestampMs });
  }, []);
  const clearCatchUp = useCallback(() => dispatch({ type: 'cleared' }), []);
  return useMemo(() => ({ catchUp, requestCatchUp, clearCatchUp }), [catchUp, requestCatchUp, clearCatchUp]);
}
