/*
 * Holds the state of the week's posts in one reducer and offers it through a context that is read
 * by selectors. Hooks inside the provider feed the reducer: a clock sets the time, and a query
 * brings the posts of the signed-in user and week. Two more hooks invalidate that query, when the
 * set of friends changes and when unsent reactions have been resumed. The exported hooks each pick
 * one part of the state or of the friends' posts derived from it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { DateTime } from 'luxon';
import {
  type Dispatch,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { logger } from '../core/logger';
import { useFetchedValues } from '../core/remoteConfig/useFetchedValues';
import { useWhenActive } from '../core/useAppState';
import { FriendsContext } from '../friends/FriendsProvider';
import type { FriendsByUid } from '../friends/friendsState';
import { useAuthState } from '../session/AuthProvider';
import type { QuorvalePost } from './contract';
import { quorvalePostsKeyPrefix, quorvalePostsOptions } from './quorvalePosts';
import { resumeQuorvaleReactions } from './reactions/postQuorvaleReaction';
import { readSeenState, useKeptSeenState } from './store/keptSeenState';
import { getPickingWeek, getQuorvaleKey } from './store/pickingWeek';
import { countUnseen, getInitialQuorvaleState, type QuorvaleState } from './store/quorvaleState';
import { type QuorvaleAction, quorvaleStateReducer } from './store/quorvaleStateReducer';

/**
 * With the app open, a new week is noticed at most about 30 seconds late.
 */
const CLOCK_MS = 30_000;

interface QuorvaleContextValue {
  quorvaleState: QuorvaleState;
  quorvaleDispatch: Dispatch<QuorvaleAction>;
  /** Of friends who aren't hidden, newest first. */
  friendPosts: readonly QuorvalePost[];
}

/**
 * Passed to useReducer as its initializer, so it runs for the first render and not for later ones.
 * One reading of the clock serves both the week and its seen state, which therefore can't belong
 * to different weeks.
 */
function createState() {
  const week = getPickingWeek(DateTime.now());
  return getInitialQuorvaleState(week, readSeenState(week));
}

/**
 * seenPosts is null here, which the hooks below take as not hydrated, so no post counts as new.
 */
const { Provider, useContextSelector, useContextGetter } = createContextWithSelector<QuorvaleContextValue>({
  quorvaleState: getInitialQuorvaleState(getPickingWeek(DateTime.now()), {
    lastSeenComment: null,
    lastSeenReactions: {},
    seenPosts: null,
  }),
  quorvaleDispatch: () => {},
  friendPosts: [],
});

/**
 * One object for all renders: a literal inside the selector would be a new one each time and make
 * friendPosts be computed anew.
 */
const noFriends: FriendsByUid = {};

/** The week in photos: what the signed-in user and their friends posted, and what of it was seen. */
export function QuorvaleProvider({ children }: { children: ReactNode }) {
  const [quorvaleState, quorvaleDispatch] = useReducer(quorvaleStateReducer, undefined, createState);
  const friends = FriendsContext.useContextSelector((value) => value?.friendsMinusHidden ?? noFriends);
  useClock(quorvaleDispatch);
  useLoadedPosts(quorvaleState, quorvaleDispatch);
  useFriendsChange(friends);
  useUnsentReactions();
  useKeptSeenState(quorvaleState);

  const { posts } = quorvaleState;
  // Object.values makes a new array, so sorting leaves the state as it is. Posts by anyone who
  // isn't in friends, hidden friends included, drop out here but stay in posts.
  const friendPosts = useMemo(
    () =>
      Object.values(posts)
        .filter(({ user }) => user in friends)
        .sort((a, b) => b.createdAt - a.createdAt),
    [posts, friends],
  );
  // The memo keeps the value the same when only the parent renders again. quorvaleDispatch can be
  // left out of the list because React never changes it.
  const value = useMemo(
    () => ({ quorvaleState, quorvaleDispatch, friendPosts }),
    [quorvaleState, friendPosts],
  );
  return <Provider value={value}>{children}</Provider>;
}

/** The week turns while the app is open, or people fly to where it hasn't turned yet. */
function useClock(dispatch: Dispatch<QuorvaleAction>) {
  const setTime = useCallback(
    () => dispatch({ type: 'setLocalDateTime', localDateTime: DateTime.now() }),
    [dispatch],
  );
  // Sets the time without waiting for the next tick of the interval.
  useWhenActive(setTime);
  useEffect(() => {
    const timer = setInterval(setTime, CLOCK_MS);
    return () => clearInterval(timer);
  }, [setTime]);
}

function useLoadedPosts({ week }: QuorvaleState, dispatch: Dispatch<QuorvaleAction>) {
  const { authUserId } = useAuthState();
  useFetchedValues();
  const { data: posts, isError } = useQuery(quorvalePostsOptions(authUserId, week));
  useEffect(() => {
    // Posts go first because React Query keeps the last data when a reload fails, and then both
    // are set. Loading is given up only when there is nothing to show.
    if (posts && authUserId) dispatch({ type: 'setAllPosts', posts, userUid: authUserId });
    else if (isError) dispatch({ type: 'giveUpLoading' });
  }, [posts, isError, authUserId, dispatch]);
}

/** Reactions that were on their way when the app was closed. */
function useUnsentReactions() {
  const { authUserId } = useAuthState();
  const queryClient = useQueryClient();
  useEffect(() => {
    if (!authUserId) return;
    // Aborted when the user changes or the provider goes, so that one user's run doesn't go on
    // into the session of the next.
    const life = new AbortController();
    resumeQuorvaleReactions(authUserId, life.signal).then((count) => {
      // The posts at hand may lack the reactions that were just sent; with a count of 0 there is
      // nothing new to load.
      if (count > 0) queryClient.invalidateQueries({ queryKey: quorvalePostsKeyPrefix() });
    }, logger.error);
    return () => life.abort();
  }, [authUserId, queryClient]);
}

/** Only friends see each other's posts, so a new friend may bring some. */
function useFriendsChange(friends: FriendsByUid) {
  const queryClient = useQueryClient();
  // Sorted and joined, so that only who is a friend matters: b and a give "a,b" in either order,
  // and a friend's new picture changes nothing.
  const uids = Object.keys(friends).sort().join();
  // Starts with the first set, so mounting doesn't ask for a reload.
  const known = useRef(uids);
  useEffect(() => {
    if (known.current === uids) return;
    known.current = uids;
    queryClient.invalidateQueries({ queryKey: quorvalePostsKeyPrefix() });
  }, [uids, queryClient]);
}

export const useQuorvaleDispatch = () => useContextSelector((value) => value.quorvaleDispatch);
/** For callbacks: the weekly posts as they are when these run. */
export const useQuorvaleGetter = useContextGetter;

const useStateSelector = <Selected,>(select: (state: QuorvaleState) => Selected) =>
  useContextSelector(({ quorvaleState }) => select(quorvaleState));

export const useQuorvaleWeek = () => useStateSelector(({ week }) => week);
export const useQuorvalePostsAreLoading = () => useStateSelector(({ isLoading }) => isLoading);
/**
 * An empty record is hydrated too: it means that nothing was seen, while null means that this
 * isn't known yet.
 */
export const useQuorvaleSeenPostsHydrated = () => useStateSelector(({ seenPosts }) => seenPosts !== null);
export const useQuorvaleProfilePost = () => useStateSelector(({ profilePost }) => profilePost);
export const useQuorvaleUnseenCount = () => useStateSelector(countUnseen);

export const useQuorvalePostsByCreatedAt = () => useContextSelector(({ friendPosts }) => friendPosts);
/**
 * What was seen is kept as the post's createdAt: a post seen at 100 is unseen again once its
 * createdAt is 200. Before hydration the answer is false, so no mark flashes up.
 */
export const useQuorvaleHasUnseenFriendPosts = () =>
  useContextSelector(({ quorvaleState: { seenPosts }, friendPosts }) =>
    friendPosts.some(({ uid, createdAt }) => seenPosts !== null && seenPosts[uid] !== createdAt),
  );

/**
 * The profile post is looked at first, as it needn't be among the loaded posts. Gives undefined
 * when neither has the uid.
 */
export const useQuorvalePostByUid = (postUid: string) =>
  useStateSelector(({ profilePost, posts }) => (profilePost?.uid === postUid ? profilePost : posts[postUid]));
export const useQuorvaleComments = (postUid: string) => useStateSelector(({ comments }) => comments[postUid]);
export const useQuorvaleReactionsByPostItem = (postItemUid: string) =>
  useStateSelector(({ reactions }) => reactions[postItemUid]);

/** For after a change that the server was asked for. */
export function useReloadPosts() {
  const queryClient = useQueryClient();
  // Made once by the state's initializer, so both functions stay the same and can stand in
  // dependency lists without setting anything off.
  const [reloads] = useState(() => {
    const posts = { queryKey: quorvalePostsKeyPrefix() };
    const reloadPosts = () => queryClient.invalidateQueries(posts);
    return {
      /** What is being loaded was asked for before the change, and would take it back. */
      reloadIfLoading: () => void (queryClient.isFetching(posts) > 0 && reloadPosts()),
      /** It failed: perhaps the post is gone. */
      reloadPosts,
    };
  });
  return reloads;
}

/** What every report about the weekly posts says: where they were opened from, and which week it is. */
export function useQuorvaleReport() {
  const getQuorvale = useQuorvaleGetter();
  // Reads the state when a report is made, not when the component rendered, so the callback stays
  // the same and its user needn't render again.
  return useCallback(() => {
    const { week, presentationSource } = getQuorvale().quorvaleState;
    return { presentation_source: presentationSource, quorvale_key: getQuorvaleKey(week) };
  }, [getQuorvale]);
}
