import { logger } from '../core/logger';
import { deleteFile } from '../native/files';
import { shareFile } from '../native/share';
import { watermarkImage } from '../native/watermark';
import { fetchMedia } from './fetchMedia';

/** An app that was chosen may read its file long after the share sheet has closed, so it stays until the next share. */
let handedOver: string[] = [];

const remove = (files: string[]) => {
  for (const file of files) deleteFile(file).catch(logger.error);
};

/**
 * Makes a copy of a picture with the app's mark on it. The answer offers the copy to other apps, and tells
 * whether one was chosen.
 */
export async function prepareMarkedPicture(url: string): Promise<() => Promise<boolean>> {
  remove(handedOver);
  handedOver = [];
  const picture = await fetchMedia(url, 'photo');
  const ownCopies = picture === url ? [] : [picture];
  const marked = await watermarkImage(picture).catch((cause) => {
    // Better without the mark than not at all.
    logger.error(new Error('Error watermarking image', { cause }));
    return null;
  });
  if (marked) ownCopies.push(marked);

  return async () => {
    let isChosen = false;
    try {
      isChosen = await shareFile(marked ?? picture, 'image/*');
      return isChosen;
    } finally {
      if (isChosen) handedOver.push(...ownCopies);
      else remove(ownCopies);
    }
  };
}
