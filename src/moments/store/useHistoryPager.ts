import { useCallback, useMemo, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import type { HistoryItem } from '../historyItems';

export type HistoryPager = ReturnType<typeof useHistoryPager>;

/** Where in the feed the user is. */
export function useHistoryPager() {
  const [currentMomentIndex, setCurrentMomentIndex] = useState(0);
  /** The pager still has to scroll to `currentMomentIndex`. */
  const [scrollPending, setScrollPending] = useState(false);
  const [replyToMomentOpen, setReplyToMomentOpen] = useState(false);
  const historyFlatListRef = useRef<FlatList<HistoryItem>>(null);

  const scrollHistoryToTop = useCallback(() => {
    setCurrentMomentIndex(0);
    historyFlatListRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, []);

  return useMemo(
    () => ({
      currentMomentIndex,
      setCurrentMomentIndex,
      scrollPending,
      setScrollPending,
      replyToMomentOpen,
      setReplyToMomentOpen,
      historyFlatListRef,
      scrollHistoryToTop,
    }),
    [currentMomentIndex, scrollPending, replyToMomentOpen, scrollHistoryToTop],
  );
}
