import { logger } from '../../core/logger';
import { saveMomentToGallery } from '../../media/saveMomentToGallery';

/** Keeps a moment among the phone's own pictures. */
export const downloadMoment = (moment: { thumbnail_url: string; video_url?: string }): Promise<void> =>
  saveMomentToGallery(moment).catch((cause) =>
    logger.error(new Error('Error saving media to camera roll', { cause }), 'History'),
  );
