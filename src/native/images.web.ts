/*
 * Changes pictures with the browser's own canvas. A picture is read through the file store and
 * decoded into a bitmap; a still comes from a video element instead. Both are drawn on an
 * offscreen canvas, which saveCanvas encodes and writes to the cache folder, so the source file
 * stays as it was.
 */
import type { ImageChanges, ImageFile } from './deviceTypes';
import { cacheDirectory, readContent, resolveFileUri, writeContent } from './files';

export type { ImageChanges, ImageFile } from './deviceTypes';

const EXTENSIONS = { jpeg: 'jpg', png: 'png', webp: 'webp' };

/** The size of a picture in pixels, as it is drawn. */
export async function getImageSize(uri: string): Promise<{ width: number; height: number }> {
  const { width, height } = await createImageBitmap(await readContent(uri));
  return { width, height };
}

/** Writes a changed copy of a picture into a new file. */
export async function convertImage(
  uri: string,
  { crop, resize, format, quality }: ImageChanges,
): Promise<ImageFile> {
  const source = await createImageBitmap(await readContent(uri));
  const whole = { originX: 0, originY: 0, width: source.width, height: source.height };
  // A crop given as a function gets the decoded bitmap, so it can work out its rectangle from the
  // real width and height.
  const part = (typeof crop === 'function' ? crop(source) : crop) ?? whole;
  const { width, height } = sizeAfter(part, resize);

  const canvas = new OffscreenCanvas(width, height);
  const context = getContext(canvas);
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, part.originX, part.originY, part.width, part.height, 0, 0, width, height);
  return saveCanvas(canvas, format, quality);
}

function sizeAfter(
  part: { width: number; height: number },
  { width, height }: NonNullable<ImageChanges['resize']> = {},
) {
  // One given side sets the other by the part's ratio: 4000 by 3000 resized to width 800 gives 800
  // / 1.333 = 600. With both sides given the ratio is ignored, with none the part keeps its size.
  const ratio = part.width / part.height;
  return {
    width: Math.round(width ?? (height ? height * ratio : part.width)),
    height: Math.round(height ?? (width ? width / ratio : part.height)),
  };
}

/** The first picture of a video as a file of its own. */
export async function getVideoStill(uri: string): Promise<ImageFile> {
  const video = document.createElement('video');
  video.muted = true;
  // Without this, a video from another origin would taint the canvas, and convertToBlob would
  // reject.
  video.crossOrigin = 'anonymous';
  video.preload = 'auto';
  video.src = await resolveFileUri(uri);
  // Both handlers are set in the same turn as the source, before an event can arrive; an await in
  // between could miss it.
  await new Promise((resolve, reject) => {
    video.onloadeddata = resolve;
    video.onerror = () =>
      reject(new Error(`The video ${uri} has no picture to show; check that it was recorded to its end.`));
  });
  const canvas = new OffscreenCanvas(video.videoWidth, video.videoHeight);
  getContext(canvas).drawImage(video, 0, 0);
  return saveCanvas(canvas, 'jpeg', 1);
}

export function getContext(canvas: OffscreenCanvas) {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot draw pictures: it gives no canvas.');
  return context;
}

/** Stores what a canvas shows in the cache folder, under a name that tells its format. */
export async function saveCanvas(
  canvas: OffscreenCanvas,
  format: keyof typeof EXTENSIONS,
  quality = 1,
): Promise<ImageFile> {
  const content = await canvas.convertToBlob({ type: `image/${format}`, quality });
  const uri = `${cacheDirectory}${crypto.randomUUID()}.${EXTENSIONS[format]}`;
  await writeContent(uri, content);
  return { uri, width: canvas.width, height: canvas.height };
}
