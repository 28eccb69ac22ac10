/*
 * Shows a film as a square card that plays muted and in a loop above a still picture. Two progress
 * values shape it: `shown` belongs to the card and fades it in, while `shrunkProgress` belongs to
 * the parent and makes room for buttons. Both meet in one animated style, so moving them needs no
 * React render.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { getCdnDownloadUrl } from '../../media/cdn';
import { toFileUri } from '../../media/toFileUri';
import { CachedImage } from '../../native/CachedImage';
import { impact } from '../../native/haptics';
import { Video } from '../../native/video';
import { IMAGE_BORDER_RADIUS_DIVISOR, useDimensions } from '../../ui/useDimensions';
import type { RewindMoment } from './pickRewindMoments';

/** How much narrower the card is below the buttons that come at the end. */
const SHRINKS_BY = 52;
/**
 * Comes after the scale in the transform list and is therefore scaled too: at a width of 390 the
 * card rises by about 29 points rather than 34.
 */
const RISES_BY = 34;

interface Props {
  videoPath: string;
  /** Its picture lies below the film, which may take a moment to show its first one. */
  lastMoment: RewindMoment | undefined;
  /**
   * 0 is full size, 1 is fully shrunk and raised.
   */
  shrunkProgress: SharedValue<number>;
  visible: boolean;
  paused: boolean;
  /**
   * Without it nothing that takes touches is laid over the film.
   */
  onPress?: () => void;
  /** Comes at each end; the film starts again by itself. */
  onEnd: () => void;
}

export function RewindVideoCard({
  videoPath,
  lastMoment,
  shrunkProgress,
  visible,
  paused,
  onPress,
  onEnd,
}: Props) {
  const { cameraWidth } = useDimensions();
  const shown = useSharedValue(0);
  useEffect(() => {
    // Runs one way only: a card that has appeared stays when `visible` turns false again.
    if (visible) shown.value = withTiming(1, { duration: 300 });
  }, [visible, shown]);
  const card = useAnimatedStyle(() => {
    // At a width of 390 and full progress this is 1 - 52 / 390, about 0.87, which leaves 338
    // points. The factor below lets the card grow from 92 % to its size while it fades in.
    const shrunk = 1 - (SHRINKS_BY / cameraWidth) * shrunkProgress.value;
    return {
      opacity: shown.value,
      transform: [
        { scale: shrunk * (0.92 + 0.08 * shown.value) },
        { translateY: -RISES_BY * shrunkProgress.value },
      ],
    };
  }, [cameraWidth]);
  return (
    <View style={styles.area}>
      <Animated.View
        style={[
          styles.card,
          { width: cameraWidth, borderRadius: cameraWidth / IMAGE_BORDER_RADIUS_DIVISOR },
          card,
        ]}
      >
        {lastMoment && (
          <CachedImage
            source={{ uri: getCdnDownloadUrl(lastMoment.thumbnailUrl), priority: 'high' }}
            style={StyleSheet.absoluteFill}
          />
        )}
        <Video
          uri={toFileUri(videoPath)}
          paused={paused}
          muted
          loop
          style={StyleSheet.absoluteFill}
          onEnd={onEnd}
        />
        {onPress && (
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={() => {
              if (androidHapticsEnabled()) impact('light');
              onPress();
            }}
          />
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The height follows from the width by `aspectRatio`, and `overflow` clips both picture and film
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: { aspectRatio: 1, overflow: 'hidden' },
});
