import { useCallback, useMemo, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { logger } from '../../core/logger';
import { getLatestMomentTime } from '../../widget/widgetBridge';
import { type FeedPlace, isSamePlace, locate } from '../feed/feedPlace';
import type { HistoryItem } from '../feed/historyItems';

export type HistoryPager = ReturnType<typeof useHistoryPager>;

/** Where in the feed the user is. */
export function useHistoryPager(historyItems: readonly HistoryItem[]) {
  const [place, setPlace] = useState<FeedPlace | null>(null);
  const [replyToMomentOpen, setReplyToMomentOpen] = useState(false);
  const historyFlatListRef = useRef<FlatList<HistoryItem>>(null);
  const items = useRef(historyItems);
  items.current = historyItems;

  const pager = useMemo(
    () => ({
      /** Called with each step of a scrolling list, most of which stay on the page. */
      setCurrentMomentIndex(index: number) {
        const next = { items: items.current, index };
        setPlace((place) => (isSamePlace(place, next) ? place : next));
      },
      /** Keeps whoever has opened the history at what was the newest then, unless they were led to another one. */
      enterHistory() {
        const opened: FeedPlace = { items: items.current, index: 0, openedUpTo: Number.POSITIVE_INFINITY };
        setPlace((chosen) => chosen ?? opened);
        // The phone's clock can be ahead: photos sent from now on would take the place of the one in view.
        getLatestMomentTime()
          .then((openedUpTo) => setPlace((place) => (place === opened ? { ...opened, openedUpTo } : place)))
          .catch(logger.error);
      },
      leaveHistory: () => setPlace(null),
    }),
    [],
  );
  const { leaveHistory, enterHistory } = pager;
  const scrollHistoryToTop = useCallback(() => {
    leaveHistory();
    enterHistory();
    historyFlatListRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [leaveHistory, enterHistory]);

  const currentMomentIndex = useMemo(() => locate(place, historyItems), [place, historyItems]);
  return useMemo(
    () => ({
      ...pager,
      currentMomentIndex,
      replyToMomentOpen,
      setReplyToMomentOpen,
      historyFlatListRef,
      scrollHistoryToTop,
    }),
    [pager, currentMomentIndex, replyToMomentOpen, scrollHistoryToTop],
  );
}
