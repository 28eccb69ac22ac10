/*
 * Computes the next history state from the current one and an action, copying whatever it changes.
 * Incoming pages are first checked against the loaded window, then pass through
 * `reconcileMoments`, and what comes out of that is merged with what is held. Actions that alter
 * who or what may be seen end in `withVisibleMoments`, so that the visible list follows the new
 * rules; confirmed deletions filter that list directly. Actions without a case here go on to
 * `localMomentsReducer`.
 */
import type { HistoryEntry } from './historyEntry';
import { acceptPage, extendWindow } from './historyPages';
import type { FriendMomentsPage, HistoryActionV2, HistoryPagination, HistoryStateV2 } from './historyState';
import { sortNewestFirst, withVisibleMoments } from './historyVisibility';
import { localMomentsReducer } from './localMomentsReducer';
import { reconcileMoments } from './reconcileMoments';

type Action<Type> = Extract<HistoryActionV2, { type: Type }>;

/**
 * Adding to a full list drops the oldest uid: the 101st pushes out the first.
 */
const MOST_VIEWED_MOMENTS = 100;

/** The history after an action. One that doesn't fit leaves the very same state. */
export function historyStateReducerV2(state: HistoryStateV2, action: HistoryActionV2): HistoryStateV2 {
  switch (action.type) {
    case 'addMany':
      return addMany(state, action);
    case 'addManyFromFriend':
      return addManyFromFriend(state, action);
    case 'nextPageFetch/start':
      return startPageFetch(state, action);
    case 'nextPageFetch/error':
      return endPageFetch(state, action);
    case 'unsortedMomentsFetch/start':
      return state;
    case 'unsortedMomentsFetch/finish':
      return addUnsorted(state, action.moment);
    case 'setDeletedMoments':
      // Starting from an empty set makes the given uids replace the known deletions, where
      // `addDeletedMoments` adds to them.
      return {
        ...removeMoments({ ...state, deletedMoments: new Set() }, action.uids),
        deletedMomentsInitTimestamp: action.initTimestamp,
      };
    case 'addDeletedMoments':
      return removeMoments(state, action.uids);
    case 'deleteMoment/start':
      // The moment stays in `moments` and is merely hidden, which is what lets
      // `deleteMoment/error` bring it back without a fetch.
      return withVisibleMoments({
        ...state,
        momentsBeingDeleted: new Set(state.momentsBeingDeleted).add(action.uid),
      });
    case 'deleteMoment/error':
      return withVisibleMoments({
        ...state,
        momentsBeingDeleted: without(state.momentsBeingDeleted, [action.uid]),
      });
    case 'removeFriend':
      // The friend's moments are kept; just their visibility is worked out again.
      return withVisibleMoments({ ...state, friendsUids: without(state.friendsUids, [action.friendUid]) });
    case 'setFriends':
      return withVisibleMoments({
        ...state,
        friendsUids: new Set(action.friendsUids),
        hiddenFriendUids: new Set(action.hiddenFriendUids),
      });
    case 'setBlockedUsers':
      return withVisibleMoments({ ...state, blockedUserUids: new Set(action.blockedUserUids) });
    case 'setGroups':
      return withVisibleMoments({ ...state, groupIds: new Set(action.groupIds) });
    case 'addViewedMoment':
      // A repeated view doesn't move the uid to the end, so the order remains that of the first
      // views.
      if (state.viewedMomentUids.includes(action.momentUid)) return state;
      return {
        ...state,
        viewedMomentUids: [...state.viewedMomentUids, action.momentUid].slice(-MOST_VIEWED_MOMENTS),
      };
    case 'setViewedMoments':
      return { ...state, viewedMomentUids: action.momentUids };
    default:
      return localMomentsReducer(state, action);
  }
}

function addMany(state: HistoryStateV2, { moments, paginate, isServerFetch }: Action<'addMany'>) {
  const paged = paginate ? acceptPage(state, paginate) : state;
  // A refused page drops the whole action, including its `isServerFetch` flag.
  if (!paged) return state;
  const { state: reconciled, arrived } = reconcileMoments(paged, moments);
  const next = isServerFetch ? { ...reconciled, serverMomentsSnapshotFetched: true } : reconciled;
  // A moment that is already held keeps its held version; a later copy doesn't overwrite it.
  const added = arrived.filter(({ canonical_uid }) => !(canonical_uid in next.moments));
  // Even a page that brings nothing new has moved the window, so `next` is returned and not
  // `state`.
  if (added.length === 0) return next;
  // Moments that were fetched singly move over: once in `moments`, they leave `unsortedMoments`.
  return withVisibleMoments({
    ...next,
    moments: { ...next.moments, ...byUid(added) },
    unsortedMoments: omit(next.unsortedMoments, added.map(uidOf)),
  });
}

function addManyFromFriend(
  state: HistoryStateV2,
  { friendUid, moments, paginate }: Action<'addManyFromFriend'>,
): HistoryStateV2 {
  const page = state.momentsByFriend[friendUid];
  const pagination = extendWindow(page?.pagination, paginate);
  if (!pagination) return state;
  const { state: next, arrived } = reconcileMoments(state, moments);
  // The page may contain other senders' moments, which must not show up in this friend's list.
  const theirs = byUid(arrived.filter(({ user }) => user === friendUid));
  // The held moments are spread last, so they win over arriving ones with the same uid.
  const all = { ...theirs, ...page?.moments };
  const sorted = sortNewestFirst(Object.values(all)).map(uidOf);
  return {
    ...next,
    momentsByFriend: { ...next.momentsByFriend, [friendUid]: { moments: all, sorted, pagination } },
    fetchingNextPageByFriend: { ...next.fetchingNextPageByFriend, [friendUid]: false },
  };
}

function startPageFetch(state: HistoryStateV2, { friendUid }: Action<'nextPageFetch/start'>): HistoryStateV2 {
  const { pagination, fetchingNextPage, fetchingNextPageByFriend, momentsByFriend } = state;
  // When the main window has reached the end, a friend has nothing older left to fetch either.
  if (!pagination || pagination.reachedEnd) return state;
  if (friendUid === undefined) return fetchingNextPage ? state : { ...state, fetchingNextPage: true };
  const isDone = momentsByFriend[friendUid]?.pagination.reachedEnd;
  if (isDone || fetchingNextPageByFriend[friendUid]) return state;
  return { ...state, fetchingNextPageByFriend: { ...fetchingNextPageByFriend, [friendUid]: true } };
}

/** Only the fetch that began where the list still ends has anything to say. */
function endPageFetch(
  state: HistoryStateV2,
  { friendUid, startAt }: Action<'nextPageFetch/error'>,
): HistoryStateV2 {
  // Timestamps are objects, so they are compared by value. If the window now ends at 80, a failure
  // of a fetch that began at 99 is outdated and must not clear the flag of the current one. A
  // friend's first page has neither a window nor a `startAt`; the two `undefined` values match,
  // and its flag is cleared.
  const isCurrent = (window: HistoryPagination | undefined) => window?.endAt.valueOf() === startAt?.valueOf();
  if (friendUid === undefined) {
    return isCurrent(state.pagination) ? { ...state, fetchingNextPage: false } : state;
  }
  if (!isCurrent(state.momentsByFriend[friendUid]?.pagination)) return state;
  return {
    ...state,
    fetchingNextPageByFriend: { ...state.fetchingNextPageByFriend, [friendUid]: false },
  };
}

function addUnsorted(state: HistoryStateV2, moment: HistoryEntry): HistoryStateV2 {
  const { state: next, arrived } = reconcileMoments(state, [moment]);
  // The check runs on the reconciled state. A new moment goes to `unsortedMoments` and not into
  // the visible list, because it lies outside the gapless window.
  const isHeld = moment.canonical_uid in next.moments || moment.canonical_uid in next.unsortedMoments;
  return isHeld ? next : { ...next, unsortedMoments: { ...next.unsortedMoments, ...byUid(arrived) } };
}

/**
 * Takes the uids out of each place that holds server moments and remembers them in
 * `deletedMoments`. They also leave `momentsBeingDeleted`, so a failure reported after the
 * confirmation has nothing left to bring back. The visible list remains the same array when none
 * of its moments goes.
 */
function removeMoments(state: HistoryStateV2, uids: readonly string[]): HistoryStateV2 {
  const deletedMoments = new Set([...state.deletedMoments, ...uids]);
  const isLeft = (uid: string) => !deletedMoments.has(uid);
  const withoutDeleted = (page: FriendMomentsPage) => ({
    ...page,
    moments: omit(page.moments, uids),
    sorted: page.sorted.filter(isLeft),
  });
  return {
    ...state,
    deletedMoments,
    momentsBeingDeleted: without(state.momentsBeingDeleted, uids),
    moments: omit(state.moments, uids),
    unsortedMoments: omit(state.unsortedMoments, uids),
    filteredAndSorted: state.filteredAndSorted.every(isLeft)
      ? state.filteredAndSorted
      : state.filteredAndSorted.filter(isLeft),
    momentsByFriend: Object.fromEntries(
      Object.entries(state.momentsByFriend).map(([uid, page]) => [uid, withoutDeleted(page)]),
    ),
  };
}

const uidOf = ({ canonical_uid }: HistoryEntry) => canonical_uid;
/**
 * If a uid occurs twice, the later moment wins.
 */
const byUid = (moments: readonly HistoryEntry[]): Record<string, HistoryEntry> =>
  Object.fromEntries(moments.map((moment) => [moment.canonical_uid, moment]));

/** The same record when it has none of the keys. */
function omit<T>(record: Readonly<Record<string, T>>, keys: readonly string[]) {
  const present = keys.filter((key) => key in record);
  if (present.length === 0) return record;
  const rest = { ...record };
  for (const key of present) delete rest[key];
  return rest;
}

function without(set: ReadonlySet<string>, items: readonly string[]) {
  const rest = new Set(set);
  for (const item of items) rest.delete(item);
  return rest;
}
