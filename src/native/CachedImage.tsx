import { Image } from 'expo-image';
import type { CachedImageProps } from './cachedImageTypes';

export type { CachedImageProps, CachedImageSource } from './cachedImageTypes';

/** Shows a picture from its address and keeps it for the next time. */
export function CachedImage({ source, ...image }: CachedImageProps) {
  return <Image {...image} source={source.uri} priority={source.priority} />;
}

/** Fetches pictures ahead, so that they show at once. */
export const preloadImages = (uris: string[]) => Image.prefetch(uris);
