import { cacheDirectory, downloadFile } from '../native/files';
import { isHeifFormat } from './isHeifFormat';
import { createFileName } from './saveToGallery';

/** A copy on this phone of a photo or video that the server holds. What lies here already stays where it is. */
export async function fetchMedia(url: string, kind: 'photo' | 'video'): Promise<string> {
  if (url.startsWith('file:')) return url;
  const extension = kind === 'video' ? 'mp4' : getPhotoExtension(url);
  const { status, uri } = await downloadFile(url, cacheDirectory + createFileName(extension));
  if (status !== 200) throw new Error(`${url} answered ${status}.`);
  return uri;
}

function getPhotoExtension(url: string) {
  if (isHeifFormat(url)) return 'heif';
  return /\.webp(\?|$)/i.test(url) ? 'webp' : 'jpg';
}
