import { useEffect } from 'react';
import { preloadMoments } from '../../moments/cell/preloadMoments';
import { type HistoryItem, isNonMomentHistoryCard } from '../../moments/feed/historyItems';

const DISTANCES = [1, 2, 3, -1, -2, -3];

/** Fetches what the next pages show, so that it is there before the swipe. */
export function usePreloadNeighbours(items: readonly HistoryItem[], current: number) {
  useEffect(() => {
    const neighbours = DISTANCES.flatMap((distance) => {
      const item = items[current + distance];
      return item && !isNonMomentHistoryCard(item) ? [item] : [];
    });
    preloadMoments(neighbours);
  }, [items, current]);
}
