import { resolveFileUri } from './files';
import { getContext, saveCanvas } from './images';

const MAX_SIDE = 2048;

/** Writes a copy of a photo with the app's mark in its lower right corner. */
export async function watermarkImage(uri: string): Promise<string> {
  const [photo, mark] = await Promise.all([loadPicture(uri), loadPicture(getMarkAddress())]);
  const scale = Math.min(1, MAX_SIDE / Math.max(photo.width, photo.height));
  const canvas = new OffscreenCanvas(Math.round(photo.width * scale), Math.round(photo.height * scale));
  const context = getContext(canvas);
  context.drawImage(photo, 0, 0, canvas.width, canvas.height);
  context.globalAlpha = 0.5;
  const [left, top] = [canvas.width * 0.84, canvas.height * 0.84];
  context.drawImage(mark, left, top, mark.width * 1.4, mark.height * 1.4);
  return (await saveCanvas(canvas, 'jpeg')).uri;
}

async function loadPicture(uri: string) {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  picture.src = await resolveFileUri(uri);
  await picture.decode();
  return picture;
}

// The bundler hands out the file's address, or a record that holds it.
function getMarkAddress(): string {
  const picture: string | { uri: string } = require('../../assets/images/image_watermark.png');
  return typeof picture === 'string' ? picture : picture.uri;
}
