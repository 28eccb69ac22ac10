import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { prepareMarkedPicture } from '../../media/prepareMarkedPicture';
import { showToast } from '../../native/toast';
import { logSharedMoment } from '../../telemetry/events/moments';

/** Offers a moment's still picture, with the app's mark on it, to the other apps. Resolves once they are shown. */
export async function shareMoment({ thumbnail_url }: { thumbnail_url: string }): Promise<void> {
  const fail = (message: string, cause: unknown) => {
    logger.error(new Error(message, { cause }), 'History');
    showToast(t('something_went_wrong'));
  };
  try {
    const share = await prepareMarkedPicture(thumbnail_url);
    // People may look at the share sheet for as long as they like; nothing waits for them.
    share().then(logSharedMoment, (cause) => fail('Error sharing image', cause));
  } catch (cause) {
    fail('Error downloading image to share', cause);
  }
}
