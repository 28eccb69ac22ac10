/*
 * Creates one user's history store and connects it to its surroundings. Effects start the work
 * that keeps, settles and withdraws moments, and pass friends, blocks and live deletions into the
 * store as actions. Components get the state, which changes, apart from the operations, which stay
 * the same object between renders. The store, the reaction sender and the abort controller are
 * made once per mount, so another user needs a new mount.
 */
import { type Dispatch, useEffect, useState, useSyncExternalStore } from 'react';
import { useBlockedUsers } from '../../friends/blocked/BlockedUsersProvider';
import { useFriends } from '../../friends/FriendsProvider';
import { createReactionSender, type ReactionSender } from '../reply/createReactionSender';
import { settleUnanswered } from '../upload/settleUnanswered';
import { withdrawGivenUp } from '../upload/withdrawGivenUp';
import type { HistoryActionV2, HistoryPagination } from './historyState';
import { createHistoryStore } from './historyStore';
import { readCachedWindow } from './historyWindow';
import { keepHistory } from './keepHistory';
import { createNextPageFetcher } from './sources/createNextPageFetcher';
import { fetchUnsortedMoment } from './sources/fetchUnsortedMoment';
import { followDeletedMoments } from './sources/followDeletedMoments';

export interface HistoryOperations {
  historyDispatchV2: Dispatch<HistoryActionV2>;
  /** Asks for older moments, of everyone or of one friend. */
  fetchNextPage: (friendUid?: string) => void;
  /** Asks for moments by their ids, wherever in the history they are. */
  fetchUnsortedMoments: (momentUids: readonly string[]) => void;
  /** Sends emojis for friends' moments. */
  reactionSender: Pick<ReactionSender, 'send' | 'isSending'>;
}

/** One user's history: filled from this phone, and told of friends, blocks and deletions. */
export function useHistoryStore(uid: string) {
  const [store] = useState(createHistoryStore);
  const state = useSyncExternalStore(store.subscribe, store.getState);
  const { dispatch } = store;
  const [cachedWindow, setCachedWindow] = useState<HistoryPagination | 'empty' | null>(null);
  // Shared by the background work and the reaction sender, so a single abort on cleanup signals
  // all of them. An aborted controller can't be used again.
  const [life] = useState(() => new AbortController());
  const [reactionSender] = useState(() => createReactionSender(uid, life.signal));

  useEffect(() => {
    const { signal } = life;
    // Read before anything is kept, which would overwrite it.
    readCachedWindow(uid).then((window) => signal.aborted || setCachedWindow(window));
    // These get the store or its dispatch directly instead of the rendered state, so a new state
    // doesn't restart them.
    keepHistory({ uid, store, signal });
    settleUnanswered({ uid, store, signal });
    withdrawGivenUp({ uid, dispatch, signal });
    reactionSender.resume();
    return () => life.abort();
  }, [uid, store, dispatch, life, reactionSender]);

  const { friendsMinusHidden, hiddenFriendUids } = useFriends();
  useEffect(() => {
    // The user is added to the friends, so that the list covers their own moments as well.
    const friendsUids = [...Object.keys(friendsMinusHidden), uid];
    dispatch({ type: 'setFriends', friendsUids, hiddenFriendUids: [...hiddenFriendUids] });
  }, [uid, dispatch, friendsMinusHidden, hiddenFriendUids]);

  const { blockedUsers, loaded } = useBlockedUsers();
  useEffect(() => {
    // Until the list has loaded, the store isn't told that nobody is blocked.
    if (!loaded) return;
    dispatch({ type: 'setBlockedUsers', blockedUserUids: blockedUsers.map((user) => user.uid) });
  }, [dispatch, blockedUsers, loaded]);

  const { deletedMomentsInitTimestamp: since } = state;
  useEffect(() => {
    // Null until the first load of deletions is in the store. The live query then starts where
    // that load ended, so the two leave no gap. A Timestamp of zero is still an object and passes
    // this check.
    if (!since) return;
    return followDeletedMoments(uid, since, (uids) => dispatch({ type: 'addDeletedMoments', uids }));
  }, [uid, dispatch, since]);

  // The initializer runs once, so the page fetcher inside lives as long as the component and is
  // the same for every call.
  const [operations] = useState((): HistoryOperations => {
    const nextPageFetcher = createNextPageFetcher(uid, dispatch);
    const singleMomentFetch = (momentUid: string) => fetchUnsortedMoment(uid, momentUid, dispatch);
    return {
      historyDispatchV2: dispatch,
      // Only dispatches: the fetcher travels in the action, and whether a page is requested is
      // decided where the action is handled.
      fetchNextPage: (friendUid) => dispatch({ type: 'nextPageFetch/start', friendUid, nextPageFetcher }),
      fetchUnsortedMoments: (uids) =>
        dispatch({ type: 'unsortedMomentsFetch/start', uids, singleMomentFetch }),
      reactionSender,
    };
  });

  return { state, cachedWindow, operations };
}
