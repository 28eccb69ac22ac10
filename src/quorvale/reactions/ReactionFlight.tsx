/*
 * Flies one emoji across a photo once, when it mounts. The centre's x and y and the scale are
 * shared values that each run their own timeline, and one animated style turns them into a
 * transform. The timelines build on the same durations, so path and scale have to be changed
 * together.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import type { QuorvaleReaction } from '../contract';
import { ReactionEmoji } from './ReactionEmoji';
import {
  ANIMATION_TO_BOTTOM_LEFT_DURATION,
  ANIMATION_TO_CENTER_DURATION,
  FEED_CONTAINER_PADDING,
  FLIGHT_SIZE,
  LANDING_DELAY,
  REACTION_EMOJI_SIZE,
  SLEEP_TIME_BEFORE_BOTTOM_LEFT_ANIMATION,
} from './reactionMetrics';

/**
 * The emoji is laid out at 115 and scaled to 60 / 115, about 0.52, at both ends of its way.
 */
const RESTING = REACTION_EMOJI_SIZE / FLIGHT_SIZE;
/** From the photo's edges to the middle of an emoji in the row, or of the button. */
const CORNER = FEED_CONTAINER_PADDING + REACTION_EMOJI_SIZE / 2;

/**
 * Easing.back overshoots, so the emoji goes a little past the middle and past its full size before
 * it settles.
 */
const toMiddle = { duration: ANIMATION_TO_CENTER_DURATION, easing: Easing.out(Easing.back(1.4)) };
const toRow = { duration: ANIMATION_TO_BOTTOM_LEFT_DURATION, easing: Easing.inOut(Easing.quad) };

interface Props {
  reaction: QuorvaleReaction;
  /** Of the photo. */
  width: number;
  height: number;
}

/** The user's own emoji, from the button to the middle of the photo and from there into the row, where it rests. */
export function ReactionFlight({ reaction, width, height }: Props) {
  const x = useSharedValue(width - CORNER);
  const y = useSharedValue(height - CORNER);
  const scale = useSharedValue(RESTING);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it flies once.
  useEffect(() => {
    const fly = (middle: number, end: number) =>
      withSequence(
        withTiming(middle, toMiddle),
        withDelay(SLEEP_TIME_BEFORE_BOTTOM_LEFT_ANIMATION, withTiming(end, toRow)),
      );
    // On a photo 400 wide, x goes from 362 to 200 in 300 ms, waits 500 ms and reaches 38 at 1100
    // ms.
    x.value = fly(width / 2, CORNER);
    y.value = fly(height / 2, height - CORNER);
    // Shrinking starts at 300 + 650 = 950 ms, while the emoji is on its way to the row, and ends
    // at 1150 ms, just after it lands. The spring then brings it back from 0.8 of its resting
    // size.
    scale.value = withSequence(
      withTiming(1, toMiddle),
      withDelay(
        LANDING_DELAY - ANIMATION_TO_CENTER_DURATION + 150,
        withTiming(0.8 * RESTING, { duration: 200 }),
      ),
      withSpring(RESTING, { duration: 450, dampingRatio: 0.5 }),
    );
  }, []);
  // The shared values hold the centre, so half the box is taken off. The scale comes last, or it
  // would shrink the distances too.
  const flight = useAnimatedStyle(() => ({
    transform: [
      { translateX: x.value - FLIGHT_SIZE / 2 },
      { translateY: y.value - FLIGHT_SIZE / 2 },
      { scale: scale.value },
    ],
  }));
  return (
    <Animated.View style={[styles.emoji, flight]}>
      <ReactionEmoji emoji={reaction.reaction} size={FLIGHT_SIZE} rotation={reaction.rotation} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  emoji: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: FLIGHT_SIZE,
    height: FLIGHT_SIZE,
    pointerEvents: 'none',
  },
});
