/*
 * Preloads pictures, and videos if the player is enabled, for up to three moments on either side
 * of the current page, again whenever the list or the index changes.
 */
import { useEffect } from 'react';
import { getVideoCdnDownloadUrl } from '../core/cdn';
import { logger } from '../core/logger';
import { androidVideoPlayerEnabled } from '../core/remoteConfig/values';
import { type HistoryItem, isNonMomentHistoryCard } from '../moments/historyItems';
import { preloadImages } from '../native/CachedImage';
import { cacheVideoAsync } from '../ui/videoCache';
import { getPictureUrl } from './getPictureUrl';

const DISTANCES = [1, 2, 3, -1, -2, -3];

/** Fetches what the next pages show, so that it is there before the swipe. */
export function usePreloadNeighbours(items: readonly HistoryItem[], current: number) {
  useEffect(() => {
    const neighbours = DISTANCES.flatMap((distance) => {
      // At index 0 the negative distances find nothing and drop out, as do those past the end.
      const item = items[current + distance];
      return item && !isNonMomentHistoryCard(item) ? [item] : [];
    });
    preloadImages(neighbours.map(getPictureUrl));
    if (!androidVideoPlayerEnabled()) return;
    for (const { canonical_uid, video_url } of neighbours) {
      if (!canonical_uid || !video_url) continue;
      // Not awaited, and each failure is caught by itself, so one broken video doesn't hold up the
      // rest.
      cacheVideoAsync(getVideoCdnDownloadUrl(video_url)).catch((cause) =>
        logger.error(new Error('Video preloading error', { cause }), 'History'),
      );
    }
  }, [items, current]);
}
