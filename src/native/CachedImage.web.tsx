import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { CachedImageProps } from './cachedImageTypes';
import { resolveFileUri, useFileUri } from './files';
import { useLoadAttempts } from './useLoadAttempts';

export type { CachedImageProps, CachedImageSource } from './cachedImageTypes';

// A browser doesn't tell where a picture comes from, but what it has kept is there within this time.
const CACHE_ANSWERS_WITHIN = 60;

/** Shows a picture from its address and keeps it for the next time. */
export function CachedImage({
  source,
  contentFit = 'cover',
  blurRadius,
  style,
  accessibilityLabel,
  testID,
  onProgress,
  onLoad,
  onError,
  onLoadEnd,
}: CachedImageProps) {
  const uri = useFileUri(source.uri);
  const { attempt, noteFailure, noteSuccess } = useLoadAttempts(source.uri);
  const image = useRef<HTMLImageElement>(null);
  const reportProgress = useEffectEvent(() => onProgress?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt is another load.
  useEffect(() => {
    if (!uri) return;
    const timer = setTimeout(() => {
      if (!image.current?.complete) reportProgress();
    }, CACHE_ANSWERS_WITHIN);
    return () => clearTimeout(timer);
  }, [uri, attempt]);

  return (
    <View style={[style as ViewStyle, styles.frame]} testID={testID}>
      {uri && (
        <img
          // A picture on its way must not show the one that its cell showed before.
          key={`${uri} ${attempt}`}
          ref={image}
          src={uri}
          alt={accessibilityLabel ?? ''}
          draggable={false}
          fetchPriority={source.priority === 'normal' ? 'auto' : source.priority}
          style={{ ...fills[contentFit], ...(blurRadius && getBlur(blurRadius)) }}
          onLoad={() => {
            noteSuccess();
            onLoad?.();
            onLoadEnd?.();
          }}
          onError={({ currentTarget }) => {
            // Browsers would draw a sign of their own for it.
            currentTarget.style.visibility = 'hidden';
            noteFailure();
            onError?.();
            onLoadEnd?.();
          }}
        />
      )}
    </View>
  );
}

/** Fetches pictures ahead, so that they show at once. */
export async function preloadImages(uris: string[]): Promise<boolean> {
  const loads = uris.map(async (uri) => {
    const image = new Image();
    image.src = await resolveFileUri(uri);
    return image.decode();
  });
  return (await Promise.allSettled(loads)).every(({ status }) => status === 'fulfilled');
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

const fill: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const fills: Record<'cover' | 'contain', CSSProperties> = {
  cover: { ...fill, objectFit: 'cover' },
  contain: { ...fill, objectFit: 'contain' },
};

/** The soft edges of a blurred picture lie outside of its frame. */
const getBlur = (radius: number): CSSProperties => ({
  filter: `blur(${radius}px)`,
  inset: -2 * radius,
  width: `calc(100% + ${4 * radius}px)`,
  height: `calc(100% + ${4 * radius}px)`,
});
