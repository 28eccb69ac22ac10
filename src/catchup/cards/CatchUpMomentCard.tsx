/*
 * Stacks up to three layers in drawing order: the picture, a video over it, and the caption on
 * top. The picture is there even when a video plays, and its address also goes to the video as the
 * thumbnail. `isActive` decides both whether the video is mounted and whether the caption plays,
 * so a card that leaves the front drops its player.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { findEnabledCaptionOverlay } from '../../captions/catalogue/enabledCaptions';
import { androidOverlayItemsEnabled, androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { getVideoCdnDownloadUrl } from '../../media/cdn';
import { getPictureUrl } from '../../media/getPictureUrl';
import { VideoMoment } from '../../media/VideoMoment';
import { MomentCaption } from '../../moments/cell/MomentCaption';
import { MomentPicture } from '../../moments/cell/MomentPicture';
import type { HistoryEntry } from '../../moments/store/historyEntry';

interface Props {
  moment: HistoryEntry;
  /** It lies in front: a video plays only there. */
  isActive: boolean;
  /**
   * Apart from `isActive`, because the card right behind the front already wears its caption,
   * without playing it.
   */
  showsCaption: boolean;
  /**
   * Only the video needs it; the picture and the caption get no size from here.
   */
  size: number;
  /** The picture shows, or won't for now. */
  onImageSettled?: () => void;
}

/** The face of a card: a photo or video with what was written on it. */
export function CatchUpMomentCard({ moment, isActive, showsCaption, size, onImageSettled }: Props) {
  const { overlays, video_url, caption } = moment;
  const enabledCaptions = androidOverlayItemsEnabled();
  // Searched again only when the overlays or the enabled captions are another value than at the
  // last render.
  const captionOverlay = useMemo(
    () => findEnabledCaptionOverlay(overlays, enabledCaptions),
    [overlays, enabledCaptions],
  );
  const thumbnailUrl = getPictureUrl(moment);
  return (
    <>
      <MomentPicture uri={thumbnailUrl} onSettled={onImageSettled} />
      {isActive && video_url && androidVideoPlayerEnabled() && (
        <VideoMoment
          videoUrl={getVideoCdnDownloadUrl(video_url)}
          thumbnailUrl={thumbnailUrl}
          shouldVideoPlay
          isLocalMoment={false}
          size={size}
        />
      )}
      {showsCaption && (
        <View style={styles.caption}>
          <MomentCaption overlay={captionOverlay} text={caption} playing={isActive} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    paddingHorizontal: 20,
    alignItems: 'center',
  },
});
