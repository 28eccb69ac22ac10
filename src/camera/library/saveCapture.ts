import { MediaTypes } from '../../core/mediaTypes';
import { generateMediaThumbnail } from '../../media/generateMediaThumbnail';
import type { MediaToUpload } from '../../media/mediaToUpload';
import { saveToDCIMFolder } from '../../media/saveToGallery';
import { toFileUri } from '../../media/toFileUri';
import { deleteFile } from '../../native/files';

let lastSave: Promise<unknown> = Promise.resolve();

/** Settles once no picture is being saved any more. */
export const untilSaved = () => lastSave;

/** Keeps the square that friends would get among the phone's own pictures, without its caption. */
export function saveCapture(media: MediaToUpload): Promise<void> {
  const save = writeToGallery(media);
  lastSave = Promise.allSettled([lastSave, save]);
  return save;
}

async function writeToGallery(media: MediaToUpload) {
  if (media.type === MediaTypes.capturedVideo) return saveToDCIMFolder(toFileUri(media.croppedUri));
  const { uri } = await generateMediaThumbnail(media);
  await saveToDCIMFolder(uri).finally(() => deleteFile(uri));
}
