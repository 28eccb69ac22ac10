/*
 * Runs two effects for the signed-in user: one loads the deleted moments, the other follows the
 * history once the cached window and the deletion timestamp are both known. Each hands its work an
 * abort signal and aborts it when its inputs change or the component unmounts.
 */
import { useEffect } from 'react';
import { useJournalingDispatch } from '../journal/JournalingProvider';
import { useHistory } from '../moments/HistoryProvider';
import { useAuthState } from '../session/AuthProvider';
import { followHistory } from './followHistory';
import { loadDeletedMoments } from './loadDeletedMoments';

/** Fills the signed-in user's history and keeps it up to date. */
export function useHistoryFeed() {
  const { authUserId: uid } = useAuthState();
  const { cachedWindow, deletedMomentsInitTimestamp, historyDispatchV2: dispatch } = useHistory();
  const journalingDispatch = useJournalingDispatch();
  // Null means not known yet. A cache that was read and held nothing is 'empty', which passes.
  const isReady = cachedWindow !== null && deletedMomentsInitTimestamp !== null;

  useEffect(() => {
    if (!uid) return;
    const load = new AbortController();
    loadDeletedMoments({ uid, dispatch, signal: load.signal });
    return () => load.abort();
  }, [uid, dispatch]);

  useEffect(() => {
    if (!uid || !isReady) return;
    const feed = new AbortController();
    // Past the check above, null is free to mean that there is no stored window.
    const storedWindow = cachedWindow === 'empty' ? null : cachedWindow;
    followHistory({
      uid,
      storedWindow,
      dispatch,
      onOwnMoments: (moments) => journalingDispatch({ type: 'newerMomentsArrived', moments }),
      signal: feed.signal,
    });
    return () => feed.abort();
  }, [uid, dispatch, journalingDispatch, cachedWindow, isReady]);
}
