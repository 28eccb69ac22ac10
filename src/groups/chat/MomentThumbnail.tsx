/*
 * Draws a moment as a square of the given size, with the video laid over its still picture and the
 * caption over both. The outer view holds the ref and the caption, the inner one clips picture and
 * video to round corners. The caller decides through renderCaption where the caption goes, and
 * learns through onImagePainted when the picture is ready.
 */
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { findEnabledCaptionOverlay } from '../../captions/catalogue/enabledCaptions';
import { SentOverlayItem } from '../../captions/display/SentOverlayItem';
import { androidOverlayItemsEnabled, androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { getCdnDownloadUrl, getVideoCdnDownloadUrl } from '../../media/cdn';
import { VideoMoment } from '../../media/VideoMoment';
import type { GroupMessageMoment } from '../../messaging/groups/messageBody';
import { colors } from '../../ui/colors';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import { IMAGE_BORDER_RADIUS_DIVISOR } from '../../ui/useDimensions';

interface Props {
  ref?: Ref<View>;
  moment: GroupMessageMoment;
  size: number;
  /** Draws the caption around whatever stands in for its place and motion. */
  renderCaption?: (caption: ReactNode) => ReactNode;
  captionSize?: 'small' | 'medium';
  /** While it is shown in another place. */
  hidden?: boolean;
  /** The picture can be seen. */
  onImagePainted?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A photo or video in a chat: a square with its caption, the video moving without sound. */
export function MomentThumbnail({
  ref,
  moment: { thumbnailUrl, videoUrl, overlays },
  size,
  renderCaption,
  captionSize = 'small',
  hidden = false,
  onImagePainted,
  style,
}: Props) {
  // The corners are a fraction of the size, so a small and a large thumbnail of the same moment
  // have the same shape.
  const square = { width: size, height: size, borderRadius: size / IMAGE_BORDER_RADIUS_DIVISOR };
  // Without a thumbnail the square stays plain gray: the video needs the picture too, and
  // onImagePainted is not called. A picture that fails to load does call it, so whoever waits for
  // it can go on.
  const picture = thumbnailUrl ? getCdnDownloadUrl(thumbnailUrl) : undefined;
  // Not even looked for when the caller gives no renderCaption, so such a thumbnail has no
  // caption.
  const caption = renderCaption && findEnabledCaptionOverlay(overlays, androidOverlayItemsEnabled());
  return (
    <View
      ref={ref}
      collapsable={false}
      style={[{ width: size, height: size }, hidden && styles.hidden, style]}
    >
      <View style={[styles.picture, square]}>
        {picture && (
          <FadeInFastImage
            source={{ uri: picture }}
            onLoad={onImagePainted}
            onError={onImagePainted}
            style={StyleSheet.absoluteFill}
          />
        )}
        {picture && videoUrl && androidVideoPlayerEnabled() && (
          <VideoMoment
            videoUrl={getVideoCdnDownloadUrl(videoUrl)}
            thumbnailUrl={picture}
            shouldVideoPlay={!hidden}
            isLocalMoment={false}
            size={size}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      {caption && renderCaption(<SentOverlayItem item={caption} playing={false} size={captionSize} />)}
    </View>
  );
}

/**
 * Hiding works by opacity, so the view keeps its size and place in the layout; the video is told
 * to stop meanwhile.
 */
const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  picture: { overflow: 'hidden', backgroundColor: colors.DARK_GRAY },
});
