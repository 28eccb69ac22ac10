import { logger } from '../../core/logger';
import { androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { getVideoCdnDownloadUrl } from '../../media/cdn';
import { getPictureUrl } from '../../media/getPictureUrl';
import { cacheVideoAsync } from '../../media/videoCache';
import { preloadImages } from '../../native/CachedImage';
import type { MomentItem } from '../feed/historyItems';

/** Fetches pictures and videos, so that they are there before somebody comes to them. */
export function preloadMoments(moments: readonly MomentItem[]) {
  preloadImages(moments.map(getPictureUrl));
  if (!androidVideoPlayerEnabled()) return;
  for (const { canonical_uid, video_url } of moments) {
    if (!canonical_uid || !video_url) continue;
    cacheVideoAsync(getVideoCdnDownloadUrl(video_url)).catch((cause) =>
      logger.error(new Error('Video preloading error', { cause }), 'preloadMoments'),
    );
  }
}
