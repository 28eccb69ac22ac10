import { useEffect } from 'react';
import { logger } from '../../core/logger';
import { androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { getVideoCdnDownloadUrl } from '../../media/cdn';
import { getPictureUrl } from '../../media/getPictureUrl';
import { cacheVideoAsync } from '../../media/videoCache';
import { type HistoryItem, isNonMomentHistoryCard } from '../../moments/feed/historyItems';
import { preloadImages } from '../../native/CachedImage';

const DISTANCES = [1, 2, 3, -1, -2, -3];

/** Fetches what the next pages show, so that it is there before the swipe. */
export function usePreloadNeighbours(items: readonly HistoryItem[], current: number) {
  useEffect(() => {
    const neighbours = DISTANCES.flatMap((distance) => {
      const item = items[current + distance];
      return item && !isNonMomentHistoryCard(item) ? [item] : [];
    });
    preloadImages(neighbours.map(getPictureUrl));
    if (!androidVideoPlayerEnabled()) return;
    for (const { canonical_uid, video_url } of neighbours) {
      if (!canonical_uid || !video_url) continue;
      cacheVideoAsync(getVideoCdnDownloadUrl(video_url)).catch((cause) =>
        logger.error(new Error('Video preloading error', { cause }), 'History'),
      );
    }
  }, [items, current]);
}
