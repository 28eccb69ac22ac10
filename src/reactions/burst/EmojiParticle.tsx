import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useDimensions } from '../../ui/useDimensions';

/** Drawn large and scaled down: a glyph that is scaled up blurs. */
const SIZE = 72;

interface Flight {
  emoji: string;
  from: 'top' | 'bottom';
  /** In milliseconds. */
  delay: number;
  intensity?: number;
  /** Called once, when the emoji has left the screen. */
  onFinished: () => void;
}

export interface EmojiParticleHandle {
  play: (flight: Flight) => void;
}

const between = (low: number, high: number) => low + Math.random() * (high - low);

/** A way of its own for each emoji: none two fly alike. */
const drawPath = (from: Flight['from'], intensity: number) => ({
  isRising: from === 'bottom',
  /** Where it crosses the screen, from the left edge to the right one. */
  x: between(0.04, 0.96),
  scale: between(0.45, 0.8) + 0.35 * intensity * Math.random(),
  sway: between(10, 36),
  swings: between(0.8, 1.8),
  phase: between(0, 2 * Math.PI),
  tilt: between(8, 26),
});

/** One emoji that waits out of sight until it is sent over the screen. */
export function EmojiParticle({ ref }: { ref: Ref<EmojiParticleHandle> }) {
  const { appHeight, appWidth } = useDimensions();
  const [emoji, setEmoji] = useState('');
  const progress = useSharedValue(0);
  const path = useSharedValue(drawPath('bottom', 0));

  useImperativeHandle(
    ref,
    () => ({
      play({ emoji, from, delay, intensity = 0, onFinished }) {
        setEmoji(emoji);
        path.value = drawPath(from, intensity);
        progress.value = 0;
        const duration = between(1700, 2700) * (1 - 0.25 * intensity);
        const easing = from === 'bottom' ? Easing.out(Easing.quad) : Easing.in(Easing.sin);
        progress.value = withDelay(
          delay,
          withTiming(1, { duration, easing }, () => {
            'worklet';
            scheduleOnRN(onFinished);
          }),
        );
      },
    }),
    [path, progress],
  );

  const style = useAnimatedStyle(() => {
    const { isRising, x, scale, sway, swings, phase, tilt } = path.value;
    const passed = progress.value;
    const swing = Math.sin(phase + passed * swings * 2 * Math.PI);
    const way = isRising ? [appHeight, -SIZE] : [-SIZE, appHeight];
    return {
      opacity: passed === 0 || passed === 1 ? 0 : interpolate(passed, [0.75, 1], [1, 0], 'clamp'),
      transform: [
        { translateX: x * appWidth - SIZE / 2 + swing * sway },
        { translateY: interpolate(passed, [0, 1], way) },
        { rotate: `${swing * tilt}deg` },
        { scale },
      ],
    };
  });
  return (
    <Animated.Text allowFontScaling={false} style={[styles.emoji, style]}>
      {emoji}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  emoji: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: SIZE,
    height: SIZE,
    fontFamily: 'ProximaSoft',
    fontSize: 0.8 * SIZE,
    lineHeight: SIZE,
    textAlign: 'center',
    color: 'white',
  },
});
