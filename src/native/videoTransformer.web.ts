import { cacheDirectory, copyFile, toPath } from './files';

export const canCropVideo = true;

/**
 * Writes a copy of a video cut to the given size; answers its path without a scheme. The browser's
 * camera records squares, so the copy is the video itself.
 */
export async function cropVideo(uri: string, _width: number, _height: number): Promise<string> {
  const copy = `${cacheDirectory}${crypto.randomUUID()}.${uri.split('.').at(-1)}`;
  await copyFile(uri, copy);
  return toPath(copy);
}
