import { useCallback, useMemo, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import type { HistoryItem } from '../feed/historyItems';

export type HistoryPager = ReturnType<typeof useHistoryPager>;

/** Where in the feed the user is. */
export function useHistoryPager() {
  const [currentMomentIndex, setCurrentMomentIndex] = useState(0);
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
      replyToMomentOpen,
      setReplyToMomentOpen,
      historyFlatListRef,
      scrollHistoryToTop,
    }),
    [currentMomentIndex, replyToMomentOpen, scrollHistoryToTop],
  );
}
