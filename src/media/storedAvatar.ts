import { randomUUID } from 'expo-crypto';
import {
  androidUploadThumbnailImageQuality,
  androidUploadUseWebpThumbnail,
  imageStorageBucket,
} from '../core/remoteConfig/values';
import { convertImage } from '../native/images';
import { deleteObject, getDownloadUrl, uploadFile } from '../native/storage';

const SIDE = 340;

const getPlace = (uid: string, fileName: string) => ({
  bucket: imageStorageBucket(),
  path: `users/${uid}/public/${fileName}`,
});

/**
 * Stores a small copy of a picture that stands for a person or a group, in its uploader's folder, and gives its
 * address. Each one has a name of its own that begins with `name`, so the former picture stays until it is deleted.
 */
export async function uploadAvatar(uid: string, name: string, uri: string): Promise<string> {
  const format = androidUploadUseWebpThumbnail() ? 'webp' : 'jpeg';
  const small = await convertImage(uri, {
    resize: { width: SIDE, height: SIDE },
    format,
    quality: androidUploadThumbnailImageQuality(),
  });
  const fileName = `${name}${randomUUID()}.${format === 'webp' ? 'webp' : 'jpg'}`;
  const { bucket, path } = getPlace(uid, fileName);
  const { fullPath } = await uploadFile({ bucket, path, uri: small.uri });
  return getDownloadUrl({ bucket, path: fullPath });
}

export const deleteAvatar = (uid: string, fileName: string) => deleteObject(getPlace(uid, fileName));
