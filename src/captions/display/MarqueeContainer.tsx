import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { MaskedView } from '../../native/MaskedView';
import { colors } from '../../ui/colors';
import { useTimeoutFinished } from '../../ui/useTimeoutFinished';

interface Props {
  /** One line. Give the container a key that changes with it, so that a new line waits its delay again. */
  children: ReactNode;
  /** How long a line can be read before it moves, in milliseconds. */
  marqueeDelay?: number;
  playing?: boolean;
}

/** Lets a line that is too long for its place run through it, softly cut at the ends. */
export function MarqueeContainer({ children, marqueeDelay = 0, playing = true }: Props) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const { timeoutFinished: isMoving } = useTimeoutFinished({ timeout: marqueeDelay, autoStart: playing });
  const isTooLong = room > 0 && length > room;
  return (
    <View style={styles.container} pointerEvents="none" onLayout={reportWidth(setRoom)}>
      {/* In a scroll view the line takes the width it wants; it stays for its size when the moving one covers it. */}
      <ScrollView
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        aria-hidden={isTooLong}
        style={isTooLong && styles.hidden}
      >
        <View onLayout={reportWidth(setLength)}>{children}</View>
      </ScrollView>
      {isTooLong && (
        <MaskedView style={StyleSheet.absoluteFill} maskElement={<SoftEnds isMoving={isMoving} />}>
          <RunningLine length={length} isMoving={isMoving}>
            {children}
          </RunningLine>
        </MaskedView>
      )}
    </View>
  );
}

const reportWidth =
  (report: (width: number) => void) =>
  ({ nativeEvent }: LayoutChangeEvent) =>
    report(nativeEvent.layout.width);

/** The beginning of a line that stands still is sharp. */
const SoftEnds = ({ isMoving }: { isMoving: boolean }) => (
  <LinearGradient
    colors={[isMoving ? 'transparent' : colors.WHITE, colors.WHITE, colors.WHITE, 'transparent']}
    locations={[0, 0.15, 0.85, 1]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={StyleSheet.absoluteFill}
  />
);

const GAP = 32;
const POINTS_PER_SECOND = 40;

function RunningLine({
  length,
  isMoving,
  children,
}: {
  length: number;
  isMoving: boolean;
  children: ReactNode;
}) {
  const offset = useSharedValue(0);
  // Browsers tell whole pixels only, and a line that lacks a part of one would break in two.
  const width = length + 1;
  const distance = width + GAP;
  useEffect(() => {
    if (!isMoving) return;
    const duration = (distance / POINTS_PER_SECOND) * 1000;
    offset.value = withRepeat(withTiming(-distance, { duration, easing: Easing.linear }), -1);
    return () => {
      cancelAnimation(offset);
      offset.value = 0;
    };
  }, [isMoving, distance, offset]);
  const movement = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return (
    <Animated.View style={[styles.line, { width: width + distance }, movement]}>
      <View style={{ width }}>{children}</View>
      {/* Follows close behind, so that the line never ends. */}
      {isMoving && <View style={{ width }}>{children}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 1 },
  hidden: { opacity: 0 },
  line: { flexDirection: 'row', gap: GAP },
});
