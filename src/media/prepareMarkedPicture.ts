import { logger } from '../core/logger';
import { deleteFile } from '../native/files';
import { shareFile } from '../native/share';
import { watermarkImage } from '../native/watermark';
import { fetchMedia } from './fetchMedia';

// The app that people choose may read its file long after the share sheet has closed, and Android reports most
// choices as none: the copies stay until the next share.
const copies: string[] = [];

/**
 * Makes a copy of a picture with the app's mark on it. The answer offers the copy to other apps, and tells
 * whether one was chosen, as far as the phone knows.
 */
export async function prepareMarkedPicture(url: string): Promise<() => Promise<boolean>> {
  for (const file of copies.splice(0)) deleteFile(file).catch(logger.error);
  const picture = await fetchMedia(url, 'photo');
  if (picture !== url) copies.push(picture);
  const marked = await watermarkImage(picture).catch((cause) => {
    // Better without the mark than not at all.
    logger.error(new Error('Error watermarking image', { cause }));
    return null;
  });
  if (marked) copies.push(marked);
  return () => shareFile(marked ?? picture, 'image/*');
}
