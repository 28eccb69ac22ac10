import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { logger } from '../../core/logger';
import { getLatestMomentTime } from '../../widget/widgetBridge';
import { type FeedPlace, isSamePlace, locate } from '../feed/feedPlace';
import type { HistoryItem } from '../feed/historyItems';

export type HistoryPager = ReturnType<typeof useHistoryPager>;

/** Where in the feed the user is. `loadedUpTo` is when the newest was sent that the server has listed, in seconds. */
export function useHistoryPager(historyItems: readonly HistoryItem[], loadedUpTo: number | undefined) {
  const [place, setPlace] = useState<FeedPlace | null>(null);
  const [replyToMomentOpen, setReplyToMomentOpen] = useState(false);
  const [returnsToTop, setReturnsToTop] = useState(0);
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
      enterHistory: () =>
        setPlace(
          (chosen) => chosen ?? { items: items.current, index: 0, openedUpTo: Number.POSITIVE_INFINITY },
        ),
      leaveHistory: () => setPlace(null),
    }),
    [],
  );
  // The phone's clock can be ahead: by that, photos sent from now on would take the place of the one in view.
  useEffect(() => {
    if (place?.openedUpTo !== Number.POSITIVE_INFINITY || loadedUpTo === undefined) return;
    const limit = async () => {
      const openedUpTo = Math.max(loadedUpTo, await getLatestMomentTime());
      setPlace((current) => (current === place ? { ...place, openedUpTo } : current));
    };
    limit().catch(logger.error);
  }, [place, loadedUpTo]);
  const { leaveHistory, enterHistory } = pager;
  const scrollHistoryToTop = useCallback(() => {
    leaveHistory();
    enterHistory();
    setReturnsToTop((count) => count + 1);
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
      /** How often that was called: the grid, which keeps what it shows in view, is made anew for it. */
      returnsToTop,
    }),
    [pager, currentMomentIndex, replyToMomentOpen, scrollHistoryToTop, returnsToTop],
  );
}
