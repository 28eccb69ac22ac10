import { logger } from '../../core/logger';
import { createFileName, saveToDCIMFolder } from '../../media/saveToGallery';
import { cacheDirectory, downloadFile } from '../../native/files';
import { isHeifFormat } from './isHeifFormat';

interface Moment {
  thumbnail_url: string;
  video_url?: string;
}

/** Keeps a moment among the phone's own pictures. */
export async function downloadMoment(moment: Moment): Promise<void> {
  try {
    const source = moment.video_url ?? moment.thumbnail_url;
    await saveToDCIMFolder(source.startsWith('file:') ? source : await fetchCopy(source, moment));
  } catch (cause) {
    logger.error(new Error('Error saving media to camera roll', { cause }), 'History');
  }
}

async function fetchCopy(source: string, { thumbnail_url, video_url }: Moment) {
  const extension = video_url ? 'mp4' : isHeifFormat(thumbnail_url) ? 'heif' : 'jpg';
  const { status, uri } = await downloadFile(source, cacheDirectory + createFileName(extension));
  if (status !== 200) throw new Error(`${source} answered ${status}.`);
  return uri;
}
