import { batchDeleteFiles } from '../../core/files';
import { MediaTypes } from '../../core/mediaTypes';
import type { MediaToUpload } from '../../media/mediaToUpload';
import { toFileUri } from '../../media/toFileUri';
import { untilSaved } from '../library/saveCapture';

/** Deletes what the camera has written, once nobody looks at it any more. A picked picture is not ours. */
export async function discardCapture(media: MediaToUpload) {
  if (media.type === MediaTypes.cameraRollImage) return;
  const files = media.type === MediaTypes.capturedVideo ? [media.uri, media.croppedUri] : [media.uri];
  // Many save their photo and close it at once.
  await untilSaved();
  await batchDeleteFiles(files.map(toFileUri));
}
