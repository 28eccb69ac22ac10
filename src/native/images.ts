import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer } from 'expo-video';
import type { ImageChanges, ImageFile } from './deviceTypes';

export type { ImageChanges, ImageFile } from './deviceTypes';

type Source = Parameters<typeof ImageManipulator.manipulate>[0];

async function convert(source: Source, { crop, resize, format, quality }: ImageChanges): Promise<ImageFile> {
  const context = ImageManipulator.manipulate(source);
  // A decoded photo takes some fifty megabytes that the garbage collector doesn't see: each is given back at once.
  async function render<Result>(use: (image: ImageRef) => Result) {
    const image = await context.renderAsync();
    try {
      return await use(image);
    } finally {
      image.release();
    }
  }
  try {
    if (crop) context.crop(typeof crop === 'function' ? await render(crop) : crop);
    if (resize) context.resize(resize);
    const options = { compress: quality, format: format === 'webp' ? SaveFormat.WEBP : SaveFormat.JPEG };
    return await render((image) => image.saveAsync(options));
  } finally {
    context.release();
  }
}

/** Writes a changed copy of a picture into a new file. */
export const convertImage = (uri: string, changes: ImageChanges) => convert(uri, changes);

/** The first picture of a video as a file of its own. */
export async function getVideoStill(uri: string): Promise<ImageFile> {
  const player = createVideoPlayer(uri);
  try {
    const [still] = await player.generateThumbnailsAsync(0);
    if (!still)
      throw new Error(`The video ${uri} has no picture to show; check that it was recorded to its end.`);
    return await convert(still, { format: 'jpeg', quality: 1 }).finally(() => still.release());
  } finally {
    player.release();
  }
}
