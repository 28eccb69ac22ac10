import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer } from 'expo-video';
import type { ImageChanges, ImageFile } from './deviceTypes';

export type { ImageChanges, ImageFile } from './deviceTypes';

/** The size of a picture in pixels, as it is drawn. */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  const { width, height } = await ImageManipulator.manipulate(uri).renderAsync();
  return { width, height };
}

/** Writes a changed copy of a picture into a new file. */
export async function convertImage(
  uri: string,
  { crop, resize, format, quality }: ImageChanges,
): Promise<ImageFile> {
  const context = ImageManipulator.manipulate(uri);
  if (crop) context.crop(crop);
  if (resize) context.resize(resize);
  const image = await context.renderAsync();
  return image.saveAsync({
    compress: quality,
    format: format === 'webp' ? SaveFormat.WEBP : SaveFormat.JPEG,
  });
}

/** The first picture of a video as a file of its own. */
export async function getVideoStill(uri: string): Promise<ImageFile> {
  const player = createVideoPlayer(uri);
  try {
    const [still] = await player.generateThumbnailsAsync(0);
    if (!still)
      throw new Error(`The video ${uri} has no picture to show; check that it was recorded to its end.`);
    const image = await ImageManipulator.manipulate(still).renderAsync();
    return await image.saveAsync({ compress: 1, format: SaveFormat.JPEG });
  } finally {
    player.release();
  }
}
