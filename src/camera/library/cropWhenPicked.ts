import { MediaTypes } from '../../core/mediaTypes';
import type { MediaToUpload } from '../../media/mediaToUpload';
import type { ImageCropHandle } from '../HomeImageCrop';

/** A picked picture with the part of it that lies in the square now. A fresh one stays as it is. */
export function cropWhenPicked(media: MediaToUpload, crop: ImageCropHandle | null): MediaToUpload {
  if (media.type !== MediaTypes.cameraRollImage) return media;
  if (!crop) throw new Error('Crop ref is not defined');
  return { ...media, crop: crop.crop() };
}
