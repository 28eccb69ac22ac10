/*
 * Draws one photo with its video and caption, and places it by the distance between the shared
 * position and its own index. The same distance drives its scale and the fading of its caption, so
 * all of them follow the finger without a render. Only the focused page answers to the downward
 * drag; its neighbours fade with the controls instead.
 */
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { findEnabledCaptionOverlay } from '../../captions/catalogue/enabledCaptions';
import { SentOverlayItem } from '../../captions/display/SentOverlayItem';
import { androidOverlayItemsEnabled, androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { getCdnDownloadUrl, getVideoCdnDownloadUrl } from '../../media/cdn';
import { VideoMoment } from '../../media/VideoMoment';
import { MomentPicture } from '../../moments/cell/MomentPicture';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { TouchGate } from '../../native/TouchGate';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { PAGE_BORDER_RADIUS, PAGE_LAYOUT, PAGE_PITCH, PAGE_SIDE, SCREEN_WIDTH } from './dayMetrics';
import {
  captionOpacityForMidX,
  dismissOffsetForDy,
  dismissScaleForOffset,
  pageScaleForMidX,
} from './pageMotion';

interface Props {
  moment: HistoryEntry;
  index: number;
  position: SharedValue<number>;
  isFocused: boolean;
  isPlaying: boolean;
  dismissDy: SharedValue<number>;
  chromeProgress: SharedValue<number>;
}

/** One photo of the day navigator. It shrinks towards the middle of the screen as it leaves it. */
export const PagerPage = memo(function PagerPage({
  moment,
  index,
  position,
  isFocused,
  isPlaying,
  dismissDy,
  chromeProgress,
}: Props) {
  const { thumbnail_url, video_url } = moment;
  const picture = getCdnDownloadUrl(thumbnail_url);

  const page = useAnimatedStyle(() => {
    // Positive means right of the middle. At position 2.5 the page with index 2 stands half a
    // pitch to the right and the one with index 3 half a pitch to the left, so older photos come
    // in from the left.
    const fromMiddle = (position.value - index) * PAGE_PITCH;
    const scale = pageScaleForMidX(SCREEN_WIDTH / 2 + fromMiddle, SCREEN_WIDTH);
    // Scaling works from the centre and would widen the gap to the neighbour, so the page moves in
    // by half of what it lost. With a side of 351 and a scale of 0.78 that is 351 * 0.22 / 2 =
    // 38.61, which keeps the gap at PAGE_SPACING.
    const inwards = (-Math.sign(fromMiddle) * PAGE_SIDE * (1 - scale)) / 2;
    const drop = isFocused ? dismissOffsetForDy(dismissDy.value) : 0;
    // The focused photo stays opaque when the surroundings fade, as it is the one being dismissed.
    // The translations come before the scale, so they aren't scaled along with the photo.
    return {
      opacity: isFocused ? 1 : chromeProgress.value,
      transform: [
        { translateX: fromMiddle + inwards },
        { translateY: drop },
        { scale: scale * dismissScaleForOffset(drop) },
      ],
    };
  }, [index, isFocused]);
  // The still picture below is what goes back into the calendar.
  const video = useAnimatedStyle(() => ({ opacity: dismissDy.value > 0 ? 0 : 1 }));

  // The still picture stays mounted under the video, so there is something to see before the video
  // plays and when a drag hides it.
  return (
    <Animated.View style={[styles.page, page]}>
      <MomentPicture uri={picture} />
      {video_url && isPlaying && androidVideoPlayerEnabled() && (
        <Animated.View style={[StyleSheet.absoluteFill, video]}>
          <VideoMoment
            videoUrl={getVideoCdnDownloadUrl(video_url)}
            thumbnailUrl={picture}
            shouldVideoPlay
            isLocalMoment={false}
            size={PAGE_SIDE}
          />
        </Animated.View>
      )}
      <TouchGate open={isFocused} style={StyleSheet.absoluteFill}>
        <PageCaption moment={moment} index={index} position={position} isFocused={isFocused} />
      </TouchGate>
    </Animated.View>
  );
});

function PageCaption({
  moment: { overlays, caption },
  index,
  position,
  isFocused,
}: Pick<Props, 'moment' | 'index' | 'position' | 'isFocused'>) {
  const enabled = androidOverlayItemsEnabled();
  // An overlay that is found takes precedence over the plain caption, which is only the fallback.
  const overlay = useMemo(() => findEnabledCaptionOverlay(overlays, enabled), [overlays, enabled]);
  // The caption is gone once its page is 20 points from the middle, long before the next page
  // arrives, so two captions never overlap.
  const fade = useAnimatedStyle(() => {
    const midX = SCREEN_WIDTH / 2 + (position.value - index) * PAGE_PITCH;
    return { opacity: captionOpacityForMidX(midX, SCREEN_WIDTH) };
  }, [index]);
  // Stands after the hooks, which must run even for a moment without a caption.
  if (!overlay && !caption) return null;
  return (
    <Animated.View pointerEvents="box-none" style={[styles.caption, fade]}>
      {overlay ? (
        <SentOverlayItem item={overlay} playing={isFocused} />
      ) : (
        <BrivetText weight={600} fontSize={19} style={styles.plainCaption}>
          {caption}
        </BrivetText>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: {
    position: 'absolute',
    left: PAGE_LAYOUT.x,
    top: 0,
    width: PAGE_SIDE,
    height: PAGE_SIDE,
    borderRadius: PAGE_BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: colors.DARK_GRAY,
  },
  // Captions are made for photos as wide as the screen.
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    alignItems: 'center',
    paddingHorizontal: 20,
    transform: [{ scale: PAGE_SIDE / SCREEN_WIDTH }],
  },
  plainCaption: {
    paddingVertical: 5,
    paddingHorizontal: 20,
    borderRadius: 32,
    overflow: 'hidden',
    letterSpacing: -0.03,
    backgroundColor: colors.BLACK40,
  },
});
