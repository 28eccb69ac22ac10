import { ownModule } from './ownModule';

interface VideoTransformer {
  cropVideo(uri: string, width: number, height: number): Promise<string>;
}

/** What is recorded is sent as a square, so a build without it takes no videos. */
export const canCropVideo = ownModule('VideoTransformer') !== null;

/** Writes a copy of a video cut to the given size; answers its path without a scheme. */
export async function cropVideo(uri: string, width: number, height: number): Promise<string> {
  const module = ownModule<VideoTransformer>('VideoTransformer');
  if (!module?.cropVideo) {
    throw new Error('VideoTransformer native module is unavailable; check BrivetPackage registration');
  }
  return module.cropVideo(uri, width, height);
}
