import { type Ref, useImperativeHandle } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const STROKE = 8;

export interface BorderProgressBarHandle {
  /** Draws the border over this many milliseconds. */
  start(duration: number): void;
  reset(): void;
}

interface Props {
  ref?: Ref<BorderProgressBarHandle>;
  /** The side of the square that it runs around. */
  size: number;
  borderRadius: number;
  color: string;
}

/** A line that runs around a rounded square once, clockwise from the top. */
export function BorderProgressBar({ ref, size, borderRadius, color }: Props) {
  const progress = useSharedValue(0);
  useImperativeHandle(ref, () => ({
    start(duration) {
      progress.value = 0;
      progress.value = withTiming(1, { duration, easing: Easing.linear });
    },
    reset() {
      cancelAnimation(progress);
      progress.value = 0;
    },
  }));

  const edge = STROKE / 2;
  const radius = borderRadius - edge;
  const straight = size - STROKE - 2 * radius;
  const length = 4 * straight + 2 * Math.PI * radius;
  const corner = (x: number, y: number) => `a${radius} ${radius} 0 0 1 ${x * radius} ${y * radius}`;
  const outline = [
    `M${size / 2} ${edge}h${straight / 2}${corner(1, 1)}`,
    `v${straight}${corner(-1, 1)}`,
    `h${-straight}${corner(-1, -1)}`,
    `v${-straight}${corner(1, -1)}h${straight / 2}`,
  ].join('');
  const line = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - progress.value),
    // A line of no length would still show its round end.
    strokeOpacity: progress.value > 0 ? 1 : 0,
  }));
  return (
    <Svg width={size} height={size} pointerEvents="none">
      <AnimatedPath
        animatedProps={line}
        d={outline}
        fill="none"
        stroke={color}
        strokeWidth={STROKE}
        strokeLinecap="round"
        strokeDasharray={[length, length]}
      />
    </Svg>
  );
}
