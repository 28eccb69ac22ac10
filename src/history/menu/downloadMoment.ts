/*
 * Hands the moment to the gallery helper and turns a rejection into a log entry and a toast, so
 * the returned promise resolves either way.
 */
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { saveMomentToGallery } from '../../media/saveMomentToGallery';
import { showToast } from '../../native/toast';

/** Keeps a moment among the phone's own pictures. */
export const downloadMoment = (moment: { thumbnail_url: string; video_url?: string }): Promise<void> =>
  saveMomentToGallery(moment).catch((cause) => {
    logger.error(new Error('Error saving media to camera roll', { cause }), 'History');
    showToast(t('something_went_wrong'));
  });
