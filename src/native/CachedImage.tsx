import { Image } from 'expo-image';
import type { CachedImageProps } from './cachedImageTypes';
import { useLoadAttempts } from './useLoadAttempts';

export type { CachedImageProps, CachedImageSource } from './cachedImageTypes';

/** Shows a picture from its address and keeps it for the next time. */
export function CachedImage({ source, onLoad, onError, ...image }: CachedImageProps) {
  const { attempt, noteFailure, noteSuccess } = useLoadAttempts(source.uri);
  return (
    <Image
      {...image}
      key={attempt}
      source={source.uri}
      priority={source.priority}
      onLoad={() => {
        noteSuccess();
        onLoad?.();
      }}
      onError={() => {
        noteFailure();
        onError?.();
      }}
    />
  );
}

/** Fetches pictures ahead, so that they show at once. */
export const preloadImages = (uris: string[]) => Image.prefetch(uris);
