import { createRef, type ReactNode, useEffect, useMemo } from 'react';
import { createContextWithSelector } from '../../core/createContextWithSelector';
import { endTrace } from '../../core/traces';
import { useFriends } from '../../friends/FriendsProvider';
import {
  type HistoryFriendCardState,
  noHistoryFriendCard,
  useHistoryFriendCard,
} from '../../friends/suggestions/useHistoryFriendCard';
import { useUserId } from '../../session/SignedIn';
import { LastPostContext } from '../../widget/StreakProvider';
import { type MissedMoments, useMissedMoments } from '../../widget/useMissedMoments';
import { areGroupMomentsVisible } from '../../widget/widgetBridge';
import { getInitialCatchUpState } from '../catchUp/catchUpState';
import { type CatchUp, useCatchUp } from '../catchUp/useCatchUp';
import { ALL_FRIENDS_UID, type FriendFilterUid } from '../feed/friendFilter';
import type { HistoryItem, MomentItem } from '../feed/historyItems';
import { useFeedItems } from '../feed/useFeedItems';
import { type FriendFilter, useFriendFilter } from '../feed/useFriendFilter';
import { useStillFeed } from '../feed/useStillFeed';
import { useProcessQueue } from '../upload/useProcessQueue';
import { describeHistory } from './describeHistory';
import {
  getInitialHistoryStateV2,
  type HistoryPagination,
  type HistoryStateV2,
  type HistoryVisibilityFilter,
} from './historyState';
import { listMoments } from './listMoments';
import { type HistoryPager, useHistoryPager } from './useHistoryPager';
import { type HistoryOperations, useHistoryStore } from './useHistoryStore';
import { type ShownCheck, useShownCheck } from './useShownCheck';
import { useWidgetWithdrawal } from './useWidgetWithdrawal';

type SharedState = Pick<
  HistoryStateV2,
  | 'unsortedMoments'
  | 'momentsByFriend'
  | 'pagination'
  | 'deletedMoments'
  | 'deletedMomentsInitTimestamp'
  | keyof HistoryVisibilityFilter
  | 'groupIds'
  | 'localMoments'
  | 'uploadQueue'
  | 'processingUpload'
  | 'fetchingNextPage'
  | 'fetchingNextPageByFriend'
>;

export interface HistoryContextValue
  extends SharedState,
    HistoryOperations,
    HistoryPager,
    FriendFilter,
    MissedMoments,
    CatchUp {
  /** Every loaded moment, by its id. */
  historyV2: HistoryStateV2['moments'];
  /** Of those, what the history shows, newest first. */
  filteredAndSortedV2: HistoryStateV2['filteredAndSorted'];
  isShownInHistory: ShownCheck | null;
  friendsIsLoading: boolean;
  /** What the friend filter lets through, newest first, with what this phone has yet to send. */
  moments: readonly MomentItem[];
  /** The pages of the feed. */
  historyItems: readonly HistoryItem[];
  /** Holds the feed as it is while somebody turns a page. */
  setPageTurning: (turning: boolean) => void;
  /** What the last run had loaded: null while that is looked up. */
  cachedWindow: HistoryPagination | 'empty' | null;
  historyFriendCard: HistoryFriendCardState;
  /** For support: how much there is of everything. Counted when somebody reports a problem. */
  debugInfo: Partial<ReturnType<typeof describeHistory>>;
}

const doNothing = () => {};
const resolveNothing = async () => {};
const initialState = getInitialHistoryStateV2();

const { Provider, useContextSelector, useContextValue, useContextGetter } =
  createContextWithSelector<HistoryContextValue>({
    ...initialState,
    historyV2: initialState.moments,
    filteredAndSortedV2: initialState.filteredAndSorted,
    historyDispatchV2: doNothing,
    currentMomentIndex: 0,
    setCurrentMomentIndex: doNothing,
    enterHistory: doNothing,
    leaveHistory: doNothing,
    friendFilterUid: ALL_FRIENDS_UID,
    setFriendFilterUid: doNothing,
    replyToMomentOpen: false,
    setReplyToMomentOpen: doNothing,
    isShownInHistory: null,
    friendsIsLoading: true,
    friends: [],
    moments: [],
    historyItems: [],
    setPageTurning: doNothing,
    missedMomentsCount: null,
    refreshMissedMomentsCount: resolveNothing,
    clearMissedMomentsCount: resolveNothing,
    cachedWindow: null,
    historyFriendCard: noHistoryFriendCard,
    debugInfo: {},
    catchUp: getInitialCatchUpState(),
    requestCatchUp: doNothing,
    clearCatchUp: doNothing,
    fetchNextPage: doNothing,
    fetchUnsortedMoments: doNothing,
    reactionSender: { send: doNothing, isSending: () => false },
    historyFlatListRef: createRef(),
    scrollHistoryToTop: doNothing,
    returnsToTop: 0,
  });

export const useHistory = useContextValue;
/** Draws again only when the selected part changes. */
export const useHistorySelector = useContextSelector;
/** For callbacks. */
export const useHistoryGetter = useContextGetter;

/** The signed-in user's history. */
export function HistoryProvider({ children }: { children: ReactNode }) {
  const uid = useUserId();
  const { state, cachedWindow, operations } = useHistoryStore(uid);
  const { historyDispatchV2 } = operations;
  const { isLoading: friendsIsLoading } = useFriends();
  const isShownInHistory = useShownCheck(state);
  useWidgetWithdrawal(state, isShownInHistory);
  const filter = useFriendFilter(uid);
  const missed = useMissedMoments();
  const filteredAndSortedV2 = useWithoutHiddenGroups(state);
  const catchUp = useCatchUp({ ...state, filteredAndSorted: filteredAndSortedV2 }, historyDispatchV2);
  const historyFriendCard = useHistoryFriendCard();
  const { feed, setPageTurning } = useStillFeed(
    useFeedItems(useMoments(state, filter.friendFilterUid, uid), historyFriendCard.show),
  );
  const pager = useHistoryPager(feed.historyItems, state.pagination?.startAt.seconds);

  const { uploadQueue, processingUpload, serverMomentsSnapshotFetched, cacheRestorationTimestamp } = state;
  const disabled = !serverMomentsSnapshotFetched || !cacheRestorationTimestamp;
  useProcessQueue({ historyDispatchV2, uploadQueue, processingUpload, disabled });

  const isFirstPageHere = state.pagination !== undefined;
  const hasMoments = feed.moments.length > 0;
  useEffect(() => {
    if (!isFirstPageHere) return;
    if (hasMoments) endTrace('history_dispatch_to_shown');
    endTrace('history_load');
  }, [isFirstPageHere, hasMoments]);

  const value = useMemo(
    () => ({
      ...state,
      ...operations,
      ...pager,
      ...filter,
      ...missed,
      ...catchUp,
      ...feed,
      setPageTurning,
      cachedWindow,
      historyFriendCard,
      isShownInHistory,
      friendsIsLoading,
      historyV2: state.moments,
      filteredAndSortedV2,
      get debugInfo() {
        return describeHistory(state, { cachedWindow, ...feed });
      },
    }),
    [
      state,
      filteredAndSortedV2,
      operations,
      pager,
      filter,
      missed,
      catchUp,
      feed,
      setPageTurning,
      cachedWindow,
      historyFriendCard,
      isShownInHistory,
      friendsIsLoading,
    ],
  );
  return (
    <Provider value={value}>
      <LastPostContext value={useLastPostTime(state, uid)}>{children}</LastPostContext>
    </Provider>
  );
}

/** Of what the server has: a photo on its way counts for nothing yet. */
const useLastPostTime = ({ moments }: HistoryStateV2, userUid: string) =>
  useMemo(() => {
    let last = 0;
    for (const { user, date } of Object.values(moments)) {
      if (user === userUid) last = Math.max(last, date.toMillis());
    }
    return last;
  }, [moments, userUid]);

/** Whoever has no groups can't answer what was sent to one, and finds it nowhere else. */
function useWithoutHiddenGroups({ filteredAndSorted, moments }: HistoryStateV2) {
  const areGroupsShown = areGroupMomentsVisible();
  return useMemo(
    () => (areGroupsShown ? filteredAndSorted : filteredAndSorted.filter((uid) => !moments[uid]?.group_id)),
    [areGroupsShown, filteredAndSorted, moments],
  );
}

/** The same list as long as nothing that it shows has changed, whatever else the store holds. */
function useMoments(state: HistoryStateV2, friendFilterUid: FriendFilterUid, userUid: string) {
  const { moments, filteredAndSorted, momentsByFriend, momentsBeingDeleted } = state;
  const { localMoments, cacheRestorationTimestamp } = state;
  return useMemo(
    () =>
      listMoments({
        moments,
        filteredAndSorted,
        momentsByFriend,
        momentsBeingDeleted,
        localMoments,
        cacheRestorationTimestamp,
        friendFilterUid,
        userUid,
        areGroupMomentsVisible: areGroupMomentsVisible(),
      }),
    [
      moments,
      filteredAndSorted,
      momentsByFriend,
      momentsBeingDeleted,
      localMoments,
      cacheRestorationTimestamp,
      friendFilterUid,
      userUid,
    ],
  );
}
