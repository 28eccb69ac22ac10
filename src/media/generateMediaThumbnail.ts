import { MediaTypes } from '../core/mediaTypes';
import { deleteFile } from '../native/files';
import { convertImage, getVideoStill, type ImageChanges, type ImageFile } from '../native/images';
import { captureException } from '../native/sentry';
import type { CameraRollImage, MediaToUpload } from './mediaToUpload';
import { toFileUri } from './toFileUri';

interface ThumbnailOptions {
  /** The side in pixels; 0 or none keeps the size. */
  size?: number;
  /** From 0 to 1; 0 or none takes the best. */
  quality?: number;
  format?: ImageChanges['format'];
}

/** The square picture of what was taken or picked, in a new file. */
export async function generateMediaThumbnail(
  media: MediaToUpload,
  options: ThumbnailOptions = {},
): Promise<ImageFile> {
  switch (media.type) {
    case MediaTypes.cameraRollImage:
      return generateCameraRollThumbnail(media, options);
    case MediaTypes.capturedImage:
      return cutSquare(media.uri, getCentralSquare, options);
    case MediaTypes.capturedVideo: {
      const still = await getVideoStill(toFileUri(media.croppedUri));
      return cutSquare(still.uri, getCentralSquare, options).finally(() => deleteFile(still.uri));
    }
    default:
      media satisfies never;
      throw new Error('Unknown media type');
  }
}

function generateCameraRollThumbnail({ uri, crop }: CameraRollImage, options: ThumbnailOptions) {
  if (!crop) {
    const error = new Error('Image was not cropped');
    captureException(error);
    throw error;
  }
  const size = options.size && Math.min(options.size, crop.height);
  return cutSquare(uri, crop, { ...options, size });
}

/** The camera may give the size as its sensor lies; only the decoded file shows which side is up. */
function getCentralSquare({ width, height }: { width: number; height: number }) {
  const side = Math.min(width, height);
  return { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side };
}

const cutSquare = (uri: string, crop: ImageChanges['crop'], { size, quality, format }: ThumbnailOptions) =>
  convertImage(uri, {
    crop,
    resize: size ? { width: size, height: size } : undefined,
    quality: quality || 1,
    format: format ?? 'jpeg',
  });
