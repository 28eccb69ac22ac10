import { memo, type Ref, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyPart } from '../core/lazyPart';
import { MediaTypes } from '../core/mediaTypes';
import type { MediaToUpload } from '../media/mediaToUpload';
import { toFileUri } from '../media/toFileUri';
import { CachedImage } from '../native/CachedImage';
import { Video } from '../native/video';
import { useCaptureSelector } from './capture/captureAtom';
import type { ImageCropHandle } from './HomeImageCrop';

const HomeImageCrop = lazyPart(async () => (await import('./HomeImageCrop')).HomeImageCrop);

interface MediaProps {
  media: MediaToUpload;
  cropRef: Ref<ImageCropHandle>;
  /** A photo that can't be shown counts as loaded: it can still be sent or thrown away. */
  onMediaLoadEnd(): void;
  onVideoError(error: Error): void;
  /** What was picked can't be read, and so not be cut to a square. */
  onPictureError(error: Error): void;
}

interface Props extends Omit<MediaProps, 'media'> {
  ref?: Ref<View>;
}

/** What is about to be sent, laid over the viewfinder. */
export const HomeMediaPreview = memo(function HomeMediaPreview({ ref, ...props }: Props) {
  const mediaToUpload = useCaptureSelector((capture) => capture.mediaToUpload);
  if (!mediaToUpload) return null;
  return (
    <View ref={ref} collapsable={false} style={StyleSheet.absoluteFill}>
      <Media {...props} media={mediaToUpload} />
    </View>
  );
});

const Media = memo(function Media({
  media,
  cropRef,
  onMediaLoadEnd,
  onVideoError,
  onPictureError,
}: MediaProps) {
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
        <HomeImageCrop
          ref={cropRef}
          image={media}
          onLoad={onMediaLoadEnd}
          onError={() => onPictureError(new Error(`${media.uri} cannot be read as a picture.`))}
        />
      </Suspense>
    );
  }
  return (
    <CachedImage source={{ uri: media.uri }} style={StyleSheet.absoluteFill} onLoadEnd={onMediaLoadEnd} />
  );
});
