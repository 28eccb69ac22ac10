import { useEffect } from 'react';
import { PixelRatio } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { colors } from './colors';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface Props {
  /** To the outer edge of the line. */
  radius?: number;
  color?: string;
  /** Of the whole circle beneath the line. */
  borderShadowColor?: string;
  percentage?: number;
  borderWidth?: number;
  /** Milliseconds that the line takes to a new length. */
  duration?: number;
}

/** A line that grows clockwise from the top until it closes to a ring. */
export function AnimatedCircularProgress({
  radius = 36,
  color = colors.GOLD_PRIMARY,
  borderShadowColor = colors.WHITE30,
  percentage = 0,
  borderWidth = 5,
  duration = 300,
}: Props) {
  const r = PixelRatio.roundToNearestPixel(radius) - borderWidth / 2;
  const length = 2 * Math.PI * r;
  const target = length * (1 - Math.min(percentage, 100) / 100);

  const offset = useSharedValue(length);
  useEffect(() => {
    offset.value = withTiming(target, { duration, easing: Easing.inOut(Easing.ease) });
  }, [target, duration, offset]);
  const line = useAnimatedProps(() => ({
    strokeDashoffset: offset.value,
    // A line of no length would still show its round end.
    strokeOpacity: offset.value < length ? 1 : 0,
  }));

  const circle = { cx: radius, cy: radius, r, strokeWidth: borderWidth, fill: 'none' };
  return (
    <Svg width={2 * radius} height={2 * radius} pointerEvents="none">
      <Circle {...circle} stroke={borderShadowColor} />
      <AnimatedCircle
        {...circle}
        animatedProps={line}
        stroke={color}
        strokeLinecap="round"
        strokeDasharray={[length, length]}
        transform={`rotate(-90 ${radius} ${radius})`}
      />
    </Svg>
  );
}
