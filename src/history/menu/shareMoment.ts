import { logger } from '../../core/logger';
import { prepareMarkedPicture } from '../../media/prepareMarkedPicture';
import { logSharedMoment } from '../../telemetry/events/moments';

/** Offers a moment's still picture, with the app's mark on it, to the other apps. Resolves once they are shown. */
export async function shareMoment({ thumbnail_url }: { thumbnail_url: string }): Promise<void> {
  try {
    const share = await prepareMarkedPicture(thumbnail_url);
    // People may look at the share sheet for as long as they like; nothing waits for them.
    share().then(logSharedMoment, logger.error);
  } catch (cause) {
    logger.error(new Error('Error downloading image to share', { cause }), 'History');
  }
}
