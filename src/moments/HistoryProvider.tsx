import { createRef, type Dispatch, type RefObject, type SetStateAction } from 'react';
import type { FlatList } from 'react-native';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { ALL_FRIENDS_UID, type FriendFilterEntry, type FriendFilterUid } from './friendFilter';
import type { HistoryItem, MomentItem } from './historyItems';
import {
  getInitialHistoryStateV2,
  type HistoryActionV2,
  type HistoryPagination,
  type HistoryStateV2,
} from './historyState';

export interface HistoryContextValue
  extends Pick<
    HistoryStateV2,
    | 'unsortedMoments'
    | 'momentsByFriend'
    | 'pagination'
    | 'deletedMoments'
    | 'deletedMomentsInitTimestamp'
    | 'localMoments'
    | 'uploadQueue'
    | 'processingUpload'
    | 'fetchingNextPage'
    | 'fetchingNextPageByFriend'
  > {
  historyV2: HistoryStateV2['moments'];
  filteredAndSortedV2: HistoryStateV2['filteredAndSorted'];
  historyDispatchV2: Dispatch<HistoryActionV2>;
  /** The place in `historyItems` on which the pager rests. */
  currentMomentIndex: number;
  setCurrentMomentIndex: Dispatch<SetStateAction<number>>;
  friendFilterUid: FriendFilterUid;
  setFriendFilterUid: (uid: FriendFilterUid) => void;
  /** The pager still has to scroll to `currentMomentIndex`. */
  scrollPending: boolean;
  setScrollPending: (pending: boolean) => void;
  replyToMomentOpen: boolean;
  setReplyToMomentOpen: (open: boolean) => void;
  friendsIsLoading: boolean;
  /** Whom the history can be narrowed to: everyone, each visible friend, the user. */
  friends: readonly FriendFilterEntry[];
  /** What the friend filter lets through, newest first. */
  moments: readonly MomentItem[];
  /** The same with cards between the moments. */
  historyItems: readonly HistoryItem[];
  /** What arrived since the user last looked, as the home-screen widget counts it. */
  missedMomentsCount: number | null;
  refreshMissedMomentsCount: () => Promise<void>;
  clearMissedMomentsCount: () => Promise<void>;
  /** Notes that the user has seen the newest moment. */
  advanceCatchUpLastSeen: () => void;
  /** What the last run had loaded: null while it is looked up. */
  cachedWindow: HistoryPagination | 'empty' | null;
  /** Asks for older moments, of everyone or of one friend. */
  fetchNextPage: (friendUid?: string) => void;
  fetchUnsortedMoments: (momentUids: readonly string[]) => void;
  historyFlatListRef: RefObject<FlatList<HistoryItem> | null>;
  scrollHistoryToTop: () => void;
}

const doNothing = () => {};
const resolveNothing = async () => {};
const { moments, filteredAndSorted, ...initialState } = getInitialHistoryStateV2();

const { Provider, useContextSelector, useContextValue } = createContextWithSelector<HistoryContextValue>({
  ...initialState,
  historyV2: moments,
  filteredAndSortedV2: filteredAndSorted,
  historyDispatchV2: doNothing,
  currentMomentIndex: 0,
  setCurrentMomentIndex: doNothing,
  friendFilterUid: ALL_FRIENDS_UID,
  setFriendFilterUid: doNothing,
  scrollPending: false,
  setScrollPending: doNothing,
  replyToMomentOpen: false,
  setReplyToMomentOpen: doNothing,
  friendsIsLoading: true,
  friends: [],
  moments: [],
  historyItems: [],
  missedMomentsCount: null,
  refreshMissedMomentsCount: resolveNothing,
  clearMissedMomentsCount: resolveNothing,
  advanceCatchUpLastSeen: doNothing,
  cachedWindow: null,
  fetchNextPage: doNothing,
  fetchUnsortedMoments: doNothing,
  historyFlatListRef: createRef(),
  scrollHistoryToTop: doNothing,
});

export const useHistory = useContextValue;
/** Draws again only when the selected part changes. */
export const useHistorySelector = useContextSelector;
export const HistoryProvider = Provider;
