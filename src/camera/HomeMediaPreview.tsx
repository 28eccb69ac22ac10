import { memo, type Ref, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyPart } from '../core/lazyPart';
import { MediaTypes } from '../core/mediaTypes';
import type { MediaToUpload } from '../media/mediaToUpload';
import { toFileUri } from '../media/toFileUri';
import { CachedImage } from '../native/CachedImage';
import { Video } from '../native/video';
import type { ImageCropHandle } from './HomeImageCrop';

const HomeImageCrop = lazyPart(async () => (await import('./HomeImageCrop')).HomeImageCrop);

interface MediaProps {
  media: MediaToUpload;
  cropRef: Ref<ImageCropHandle>;
  /** A picture from the library can't be moved now. */
  disabled: boolean;
  /** A picture that can't be shown counts as loaded: it can still be sent or thrown away. */
  onMediaLoadEnd(): void;
  onVideoError(error: Error): void;
}

interface Props extends Omit<MediaProps, 'media'> {
  ref?: Ref<View>;
  mediaToUpload: MediaToUpload | null;
}

/** What is about to be sent, laid over the viewfinder. */
export const HomeMediaPreview = memo(function HomeMediaPreview({ ref, mediaToUpload, ...props }: Props) {
  if (!mediaToUpload) return null;
  return (
    <View ref={ref} collapsable={false} style={StyleSheet.absoluteFill}>
      <Media {...props} media={mediaToUpload} />
    </View>
  );
});

function Media({ media, cropRef, disabled, onMediaLoadEnd, onVideoError }: MediaProps) {
  if (media.type === MediaTypes.capturedVideo) {
    return (
      <Video
        uri={toFileUri(media.croppedUri)}
        style={StyleSheet.absoluteFill}
        loop
        muted
        onReady={onMediaLoadEnd}
        onError={onVideoError}
      />
    );
  }
  if (media.type === MediaTypes.cameraRollImage) {
    return (
      <Suspense>
        <HomeImageCrop ref={cropRef} image={media} disabled={disabled} onLoadEnd={onMediaLoadEnd} />
      </Suspense>
    );
  }
  return (
    <CachedImage source={{ uri: media.uri }} style={StyleSheet.absoluteFill} onLoadEnd={onMediaLoadEnd} />
  );
}
