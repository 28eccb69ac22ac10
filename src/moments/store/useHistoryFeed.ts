/*
 * Runs the deletions load and the live feed in two effects, each with an abort controller that its
 * cleanup uses. The feed waits until the stored window has been read and the deletions have put
 * their timestamp into the history.
 */
import { useEffect } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { useHistory } from './HistoryProvider';
import type { HistoryEntry } from './historyEntry';
import { followHistory } from './sources/followHistory';
import { loadDeletedMoments } from './sources/loadDeletedMoments';

/** Fills the signed-in user's history and keeps it up to date; the user's own moments go to `onOwnMoments`, too. */
export function useHistoryFeed(onOwnMoments: (moments: HistoryEntry[]) => void) {
  const { authUserId: uid } = useAuthState();
  const { cachedWindow, deletedMomentsInitTimestamp, historyDispatchV2: dispatch } = useHistory();
  // Null means not read yet, whereas 'empty' means read with nothing found, so 'empty' counts as
  // ready.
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
    const storedWindow = cachedWindow === 'empty' ? null : cachedWindow;
    followHistory({
      uid,
      storedWindow,
      dispatch,
      onOwnMoments,
      signal: feed.signal,
    });
    // A new `onOwnMoments` function also ends the feed and starts another, so callers should keep
    // its identity stable.
    return () => feed.abort();
  }, [uid, dispatch, onOwnMoments, cachedWindow, isReady]);
}
