import { useEffect } from 'react';
import { momentTimestampMillis } from '../../core/timestamps';
import { useIsAppInFront } from '../../core/useAppState';
import { advanceCatchUpLastSeen } from '../../moments/catchUp/advanceCatchUpLastSeen';
import { isNonMomentHistoryCard } from '../../moments/feed/historyItems';
import {
  type HistoryContextValue,
  useHistoryGetter,
  useHistorySelector,
} from '../../moments/store/HistoryProvider';
import { useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { useUserId } from '../../session/SignedIn';

/**
 * Only what was on the screen counts as seen: whoever looks at an older moment stays there while others arrive.
 * The catch-up goes on from the moment in view, and the number of missed ones goes with the newest.
 */
export function useSeenMoments() {
  const uid = useUserId();
  const isOpen = useIsCurrentScreen('history');
  const isInView = useIsAppInFront({ matters: isOpen });
  const item = useHistorySelector(({ historyItems, currentMomentIndex }) => historyItems[currentMomentIndex]);
  const newest = useHistorySelector((history) => findNewestReceived(history, uid));
  const count = useHistorySelector((history) => history.missedMomentsCount);
  const getHistory = useHistoryGetter();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the widget may count a moment that is in view already.
  useEffect(() => {
    if (!isInView) return;
    const moment = item && !isNonMomentHistoryCard(item) && item.user !== uid ? item : undefined;
    if (moment) advanceCatchUpLastSeen(moment);
    if (newest && newest.canonical_uid !== moment?.canonical_uid) return;
    const { pagination, clearMissedMomentsCount } = getHistory();
    // A phone that was just woken may hear from the widget of moments that the history has yet to get.
    const seenUpTo = Math.max(
      pagination?.startAt.toMillis() ?? 0,
      moment ? momentTimestampMillis(moment.date) : 0,
    );
    clearMissedMomentsCount(seenUpTo);
  }, [isInView, item, newest, count, uid, getHistory]);
}

/** Whatever the friend filter hides. One's own say nothing about what friends have sent. */
function findNewestReceived({ filteredAndSortedV2, historyV2 }: HistoryContextValue, ownUid: string) {
  return historyV2[filteredAndSortedV2.find((uid) => historyV2[uid]?.user !== ownUid) ?? ''];
}
