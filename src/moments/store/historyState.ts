import type { Timestamp } from '../../native/documents';
import type { HistoryEntry } from './historyEntry';
import type { LocalMoment } from './localMoment';

type ByKey<T> = Readonly<Record<string, T>>;
type Uids = ReadonlySet<string>;

/** The part of the server's history that the phone has loaded without a gap. */
export interface HistoryPagination {
  /** The newest edge. */
  startAt: Timestamp;
  endAt: Timestamp;
  /** Nothing older exists. */
  reachedEnd: boolean;
}

/** One friend's moments from before the loaded part of the history. */
export interface FriendMomentsPage {
  moments: ByKey<HistoryEntry>;
  /** Newest first. */
  sorted: readonly string[];
  pagination: HistoryPagination;
}

export interface HistoryVisibilityFilter {
  /** The user and the friends who are not hidden. */
  friendsUids: Uids;
  hiddenFriendUids: Uids;
  blockedUserUids: Uids;
}

/** The user's moments, by `canonical_uid`, and those on their way to the server, by `md5`. */
export interface HistoryStateV2 extends HistoryVisibilityFilter {
  moments: ByKey<HistoryEntry>;
  /** The first server moment seen for each sender and md5. */
  remoteByMd5: ByKey<string>;
  localMoments: ByKey<LocalMoment>;
  /** The md5s of what is to be uploaded, next one first. */
  uploadQueue: readonly string[];
  /** The moments that the history shows, newest first. */
  filteredAndSorted: readonly string[];
  pagination?: HistoryPagination;
  deletedMoments: Uids;
  /** Up to when deletions were read in bulk; newer ones arrive live. */
  deletedMomentsInitTimestamp: Timestamp | null;
  /** Out of sight while the server is asked to delete them. */
  momentsBeingDeleted: Uids;
  groupIds: Uids;
  momentsByFriend: ByKey<FriendMomentsPage>;
  fetchingNextPage: boolean;
  fetchingNextPageByFriend: ByKey<boolean>;
  /** When the unsent moments of earlier runs were added. */
  cacheRestorationTimestamp: Timestamp | null;
  /** Whether the server itself has spoken, not only the phone's copy of the history. */
  serverMomentsSnapshotFetched: boolean;
  /** Moments fetched one by one, outside of the loaded part. */
  unsortedMoments: ByKey<HistoryEntry>;
  /** The last ones that the server was told of, oldest first. */
  viewedMomentUids: readonly string[];
  processingUpload: boolean;
}

export const getInitialHistoryStateV2 = (): HistoryStateV2 => ({
  moments: {},
  remoteByMd5: {},
  localMoments: {},
  uploadQueue: [],
  filteredAndSorted: [],
  deletedMoments: new Set(),
  deletedMomentsInitTimestamp: null,
  momentsBeingDeleted: new Set(),
  friendsUids: new Set(),
  hiddenFriendUids: new Set(),
  blockedUserUids: new Set(),
  groupIds: new Set(),
  momentsByFriend: {},
  fetchingNextPage: false,
  fetchingNextPageByFriend: {},
  cacheRestorationTimestamp: null,
  serverMomentsSnapshotFetched: false,
  unsortedMoments: {},
  viewedMomentUids: [],
  processingUpload: false,
});

/** A page that does not follow on what is loaded is refused, with all its moments. */
export interface PageMarker {
  /** The first page, a following one, or the last there is. */
  type: 'start' | 'continue' | 'finish';
  /** Where the part before ended; for a first page, its newest moment. */
  startAt: Timestamp;
  endAt: Timestamp;
}

/** For newer moments that arrive live. */
export interface GrowWindowMarker {
  type: 'growWindow';
  startAt: Timestamp;
}

export type NextPageFetcher = (
  window: HistoryPagination,
  deletedMoments: Uids,
  filter: HistoryVisibilityFilter,
  groupIds: Uids,
  friendUid?: string,
  /** Absent for the friend's first page. */
  friendPagination?: HistoryPagination,
) => void;

/** Functions in an action are called once, after the state has changed, and report back by later actions. */
export type HistoryActionV2 =
  | {
      type: 'addMany';
      moments: readonly HistoryEntry[];
      paginate?: PageMarker | GrowWindowMarker;
      isServerFetch?: boolean;
    }
  | { type: 'addManyFromFriend'; friendUid: string; moments: readonly HistoryEntry[]; paginate: PageMarker }
  | { type: 'nextPageFetch/start'; friendUid?: string; nextPageFetcher: NextPageFetcher }
  /** `startAt` is where the fetch was to begin. */
  | { type: 'nextPageFetch/error'; friendUid?: string; startAt?: Timestamp }
  | {
      type: 'unsortedMomentsFetch/start';
      uids: readonly string[];
      singleMomentFetch: (momentUid: string) => void;
    }
  | { type: 'unsortedMomentsFetch/finish'; moment: HistoryEntry }
  | { type: 'setDeletedMoments'; uids: readonly string[]; initTimestamp: Timestamp }
  | { type: 'addDeletedMoments'; uids: readonly string[] }
  /** Hides a moment until the server reports it deleted, or the deletion fails. */
  | { type: 'deleteMoment/start'; uid: string }
  | { type: 'deleteMoment/error'; uid: string }
  | { type: 'removeFriend'; friendUid: string }
  | { type: 'setFriends'; friendsUids: readonly string[]; hiddenFriendUids: readonly string[] }
  | { type: 'setBlockedUsers'; blockedUserUids: readonly string[] }
  | { type: 'setGroups'; groupIds: readonly string[] }
  | { type: 'addViewedMoment'; momentUid: string }
  | { type: 'setViewedMoments'; momentUids: readonly string[] }
  | { type: 'addAndEnqueueLocalMoment'; moment: LocalMoment }
  | { type: 'retryLocalMoment'; md5: string }
  | { type: 'removeLocalMoment'; md5: string }
  | { type: 'uploadQueue/start'; uploader: (moment: LocalMoment) => void; uploadStartTime: number }
  | { type: 'uploadQueue/success'; md5: string }
  | { type: 'uploadQueue/error'; md5: string; abusiveContent?: boolean }
  /** It was posted, but the answer got lost. */
  | { type: 'uploadQueue/unanswered'; md5: string }
  /** The server doesn't have a moment that awaited its word. */
  | { type: 'localMomentMissing'; md5: string }
  /** What earlier runs could not send, or did not live to see sent. */
  | { type: 'loadCachedLocalMoments'; localMoments: ByKey<LocalMoment>; restoredAt: Timestamp };
