import { memo, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { MediaTypes } from '../core/mediaTypes';
import type { MediaToUpload } from '../moments/mediaToUpload';
import { toFileUri } from '../moments/toFileUri';
import { CachedImage } from '../native/CachedImage';
import { Video } from '../native/video';

interface Props {
  ref?: Ref<View>;
  mediaToUpload: MediaToUpload | null;
  /** A picture that can't be shown counts as loaded: it can still be sent or thrown away. */
  onMediaLoadEnd(): void;
  onVideoError(error: Error): void;
}

/** What is about to be sent, laid over the viewfinder. */
export const HomeMediaPreview = memo(function HomeMediaPreview({ ref, mediaToUpload, ...events }: Props) {
  if (!mediaToUpload) return null;
  return (
    <View ref={ref} collapsable={false} style={StyleSheet.absoluteFill}>
      <Media {...events} media={mediaToUpload} />
    </View>
  );
});

function Media({
  media,
  onMediaLoadEnd,
  onVideoError,
}: Omit<Props, 'ref' | 'mediaToUpload'> & { media: MediaToUpload }) {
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
  return (
    <CachedImage source={{ uri: media.uri }} style={StyleSheet.absoluteFill} onLoadEnd={onMediaLoadEnd} />
  );
}
