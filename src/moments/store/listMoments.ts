/*
 * Builds the list for the screen from three sources: the shared history, the older pages loaded
 * for one friend, and the photos still on this phone. The first two are joined in their existing
 * order, and sorting happens only when an unsent or long-waiting photo has to be fitted in. The
 * state's own lists are never reordered.
 */
import { ALL_FRIENDS_UID, type FriendFilterUid } from '../feed/friendFilter';
import type { MomentItem } from '../feed/historyItems';
import type { HistoryEntry } from './historyEntry';
import type { HistoryStateV2 } from './historyState';
import { compareDates, sortNewestFirst } from './historyVisibility';

interface Choice
  extends Pick<
    HistoryStateV2,
    | 'moments'
    | 'filteredAndSorted'
    | 'momentsByFriend'
    | 'momentsBeingDeleted'
    | 'localMoments'
    | 'cacheRestorationTimestamp'
  > {
  friendFilterUid: FriendFilterUid;
  /** The user's own. */
  userUid: string;
  areGroupMomentsVisible: boolean;
}

/** What the history shows for the chosen friend, newest first. Unsent photos stand among one's own. */
export function listMoments(choice: Choice): readonly MomentItem[] {
  const { moments, filteredAndSorted, momentsByFriend, momentsBeingDeleted } = choice;
  const { localMoments, cacheRestorationTimestamp } = choice;
  const { friendFilterUid, userUid, areGroupMomentsVisible } = choice;
  const isShown = ({ group_id }: HistoryEntry) => !group_id || areGroupMomentsVisible;

  const loaded = filteredAndSorted
    .map((uid) => moments[uid])
    .filter((moment) => moment !== undefined)
    .filter(({ user }) => friendFilterUid === ALL_FRIENDS_UID || user === friendFilterUid)
    .filter(isShown);

  const page = momentsByFriend[friendFilterUid];
  // Continues after the last moment already taken from the shared history, so none appears twice.
  // If the page holds a, b, c, d and b was the last, index 1 + 1 leaves c and d. When that moment
  // is not in the page, -1 + 1 = 0 takes the whole page.
  const older = page?.sorted
    .slice(page.sorted.indexOf(loaded.at(-1)?.canonical_uid ?? '') + 1)
    .map((uid) => page.moments[uid])
    .filter((moment) => moment !== undefined)
    .filter((moment) => isShown(moment) && !momentsBeingDeleted.has(moment.canonical_uid));
  const received = older ? [...loaded, ...older] : loaded;
  if (friendFilterUid !== ALL_FRIENDS_UID && friendFilterUid !== userUid) return received;

  const unsent = Object.values(localMoments).filter(
    ({ upload_status }) => upload_status !== 'pending_deletion',
  );
  // One that has waited for days would be far down, where nobody sees that it never arrived.
  const hasWaited = (moment: MomentItem) =>
    cacheRestorationTimestamp !== null && (moment.persisted_count ?? 0) > 1;
  const isSorted = unsent.length === 0 && !received.some(hasWaited);
  if (isSorted) return received;
  const byDate = sortNewestFirst<MomentItem>([...unsent, ...received]);
  // A count of 1 keeps its own date; from 2 on, the moment moves up to the time of the
  // restoration.
  const placeOf = (moment: MomentItem) =>
    cacheRestorationTimestamp && hasWaited(moment) ? { date: cacheRestorationTimestamp } : moment;
  // The sort is stable, so moments moved to the same time keep their order from `byDate`.
  return byDate.sort((a, b) => compareDates(placeOf(b), placeOf(a)));
}
