import { MediaTypes } from '../../core/mediaTypes';
import { generateMediaThumbnail } from '../../media/generateMediaThumbnail';
import type { MediaToUpload } from '../../media/mediaToUpload';
import { saveToDCIMFolder } from '../../media/saveToGallery';
import { toFileUri } from '../../media/toFileUri';
import { deleteFile } from '../../native/files';

/** Keeps the square that friends would get among the phone's own pictures, without its caption. */
export async function saveCapture(media: MediaToUpload): Promise<void> {
  if (media.type === MediaTypes.capturedVideo) return saveToDCIMFolder(toFileUri(media.croppedUri));
  const { uri } = await generateMediaThumbnail(media);
  await saveToDCIMFolder(uri).finally(() => deleteFile(uri));
}
