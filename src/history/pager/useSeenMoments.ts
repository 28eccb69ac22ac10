import { useEffect } from 'react';
import { momentTimestampMillis } from '../../core/timestamps';
import { advanceCatchUpLastSeen } from '../../moments/catchUp/advanceCatchUpLastSeen';
import { isNonMomentHistoryCard } from '../../moments/feed/historyItems';
import {
  type HistoryContextValue,
  useHistoryGetter,
  useHistorySelector,
} from '../../moments/store/HistoryProvider';
import { useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { useUserId } from '../../session/SignedIn';
import { useWasInGrid } from '../grid/useWasInGrid';

/**
 * Only what was on the screen counts as seen: whoever looks at an older moment stays there while others arrive.
 * The catch-up goes on from the moment in view, and the number of missed ones goes with the newest.
 */
export function useSeenMoments(isInView: boolean) {
  const uid = useUserId();
  const isGridInView = useIsLookedAt({ matters: useIsCurrentScreen('gallery') });
  const item = useHistorySelector(({ historyItems, currentMomentIndex }) => historyItems[currentMomentIndex]);
  const newest = useHistorySelector((history) => findNewestReceived(history, uid));
  const count = useHistorySelector((history) => history.missedMomentsCount);
  const wasInGrid = useWasInGrid(isGridInView && count ? newest : undefined);
  const getHistory = useHistoryGetter();

  useEffect(() => {
    if (isInView && item && !isNonMomentHistoryCard(item) && item.user !== uid) advanceCatchUpLastSeen(item);
  }, [isInView, item, uid]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the widget may count a moment that is in view already.
  useEffect(() => {
    const history = getHistory();
    if (!wasInGrid && !(isInView && isAtNewest(history, uid))) return;
    // A phone that was just woken may hear from the widget of moments that the history has yet to get.
    const seenUpTo = Math.max(
      history.pagination?.startAt.toMillis() ?? 0,
      newest ? momentTimestampMillis(newest.date) : 0,
    );
    history.clearMissedMomentsCount(seenUpTo);
  }, [isInView, wasInGrid, item, newest, count, uid, getHistory]);
}

/** Whatever the friend filter hides. One's own say nothing about what friends have sent. */
function findNewestReceived({ filteredAndSortedV2, historyV2 }: HistoryContextValue, ownUid: string) {
  return historyV2[filteredAndSortedV2.find((uid) => historyV2[uid]?.user !== ownUid) ?? ''];
}

/** Whether friends have sent nothing newer than the moment in view, which may be one's own. */
function isAtNewest(history: HistoryContextValue, ownUid: string) {
  const { historyItems, currentMomentIndex, filteredAndSortedV2, historyV2 } = history;
  // An unsent photo is dated by the phone's clock, so the one that it stands on tells where in the history it is.
  const received = historyItems
    .slice(currentMomentIndex)
    .find(({ canonical_uid: uid }) => uid && historyV2[uid]);
  const inView = received?.canonical_uid;
  return inView === filteredAndSortedV2.find((uid) => uid === inView || historyV2[uid]?.user !== ownUid);
}
