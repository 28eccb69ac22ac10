/*
 * Draws a strip of thumbnails that slides under a fixed ring in the middle. It reads the same
 * position as the pager, so both move together whichever of them is dragged. A drag goes to the
 * pan gesture passed in, and a tap reports the thumbnail's index to the parent, which does the
 * scrolling.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { getCdnDownloadUrl } from '../../media/cdn';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';
import { SCREEN_WIDTH, THUMB_PITCH, THUMB_SIZE } from './dayMetrics';
import { thumbScaleOpacityForMidX } from './pageMotion';
import { useWindowed } from './useWindowed';

/**
 * Less its border of 3 on each side, the ring is 52.5 wide inside, which leaves 2.25 around a
 * thumbnail of 48.
 */
const RING_SIZE = 58.5;

interface Props {
  seed: readonly HistoryEntry[];
  position: SharedValue<number>;
  panGesture: PanGesture;
  onThumbPress: (index: number) => void;
}

/** The strip below the photos, by which a finger passes through them faster. */
export const ThumbnailScrubber = memo(function ThumbnailScrubber({
  seed,
  position,
  panGesture,
  onThumbPress,
}: Props) {
  return (
    <GestureDetector gesture={panGesture}>
      <View style={styles.strip}>
        {useWindowed(seed, { position, radius: 10 }).map(({ entry, index }) => (
          <ScrubberThumb
            key={entry.canonical_uid}
            url={entry.thumbnail_url}
            index={index}
            position={position}
            onPress={onThumbPress}
          />
        ))}
        <View style={styles.ring} />
      </View>
    </GestureDetector>
  );
});

interface ThumbProps {
  url: string;
  index: number;
  position: SharedValue<number>;
  /**
   * Takes the index, so that one function serves all thumbnails and memo isn't defeated by a new
   * closure for each.
   */
  onPress: (index: number) => void;
}

const ScrubberThumb = memo(function ScrubberThumb({ url, index, position, onPress }: ThumbProps) {
  const place = useAnimatedStyle(() => {
    // With a pitch of 72, index 5 at position 3 stands 144 to the left. On a screen 400 wide its
    // scale and opacity are both 1 - 144 / 400 = 0.64; neither falls below 0.5.
    const fromMiddle = (position.value - index) * THUMB_PITCH;
    const scale = thumbScaleOpacityForMidX(SCREEN_WIDTH / 2 + fromMiddle, SCREEN_WIDTH);
    return { opacity: scale, transform: [{ translateX: fromMiddle }, { scale }] };
  }, [index]);
  return (
    <Animated.View style={[styles.thumb, place]}>
      <Pressable
        accessibilityRole="imagebutton"
        accessibilityLabel={`Moment ${index + 1}`}
        onPress={() => onPress(index)}
      >
        <CachedImage source={{ uri: getCdnDownloadUrl(url) }} style={styles.picture} />
      </Pressable>
    </Animated.View>
  );
});

/**
 * The thumbnails are absolute and centred by the strip, so they all start in the middle and
 * translateX alone spreads them. The ring lies over them and lets taps through.
 */
const styles = StyleSheet.create({
  strip: { height: RING_SIZE, alignItems: 'center', justifyContent: 'center' },
  thumb: { position: 'absolute', width: THUMB_SIZE, height: THUMB_SIZE },
  picture: { width: THUMB_SIZE, height: THUMB_SIZE, borderRadius: 12, backgroundColor: colors.DARK_GRAY },
  ring: {
    width: RING_SIZE,
    height: RING_SIZE,
    borderRadius: 18,
    borderWidth: 3,
    borderColor: 'rgba(255, 255, 255, 0.84)',
    pointerEvents: 'none',
  },
});
