/*
 * Draws one photo that fades in when loaded and darkens the deeper it lies in the pile. The depth
 * comes from the pile as a shared value, so the shade follows a swipe without a new render. Taps
 * are told apart by the half they land on and reported to the caller. The children lie outside the
 * tap detector, so a press on them isn't taken for a step.
 */
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type DerivedValue,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { logger } from '../../core/logger';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';

const PHOTO_LOAD_DURATION = 400;
/** A finger that goes further wants to swipe. */
const TAP_DISTANCE = 10;

interface Props {
  imageUrl: string;
  isInCenter: DerivedValue<number>;
  /** A tap on the right half leads on, one on the left half back. */
  onStep: (step: 1 | -1) => void;
  /** Lies over the photo. */
  children?: ReactNode;
}

/** One photo of a pile. It fills its box. */
export function QuorvalePhoto({ imageUrl, isInCenter, onStep, children }: Props) {
  // Stays 0 when loading fails, which leaves the card's dark gray in view.
  const imageLoaded = useSharedValue(0);
  const appearance = useAnimatedStyle(() => ({ opacity: imageLoaded.value }));
  // Clear on top, half dark one card down, 0.625 at two and 0.75 from three on. Clamping keeps a
  // card that was swiped away, with its negative depth, clear.
  const shade = useAnimatedStyle(() => ({
    opacity: interpolate(isInCenter.value, [0.5, 1, 3], [0, 0.5, 0.75], 'clamp'),
  }));
  const width = useSharedValue(0);
  // Needs the width from `onLayout`: at 300 wide, x = 200 gives 1 and x = 150 gives -1. The
  // gesture is rebuilt only when the callback or the shared value changes.
  const tap = useMemo(
    () =>
      Gesture.Tap()
        .maxDistance(TAP_DISTANCE)
        .onEnd(({ x }) => scheduleOnRN(onStep, x > width.value / 2 ? 1 : -1)),
    [onStep, width],
  );
  return (
    <View
      style={styles.card}
      onLayout={({ nativeEvent }) => {
        width.value = nativeEvent.layout.width;
      }}
    >
      <GestureDetector gesture={tap} touchAction="pan-y">
        <View style={StyleSheet.absoluteFill}>
          <Animated.View style={[StyleSheet.absoluteFill, appearance]}>
            <CachedImage
              source={{ uri: imageUrl }}
              style={StyleSheet.absoluteFill}
              onLoad={() => {
                imageLoaded.value = withTiming(1, { duration: PHOTO_LOAD_DURATION });
              }}
              onError={() => logger.error(new Error('Quorvale image failed to load'))}
            />
          </Animated.View>
          <Animated.View style={[StyleSheet.absoluteFill, styles.shade, shade]} />
        </View>
      </GestureDetector>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: colors.DARK_GRAY, overflow: 'hidden' },
  shade: { backgroundColor: colors.BLACK },
});
