/*
 * Draws a pressable shutter in SVG from three measures: the overall size, the ring's width and the
 * gap's width. The theme supplies the ring's gradient, and the remaining props go to
 * `HapticPressable` unchanged.
 */
import { useId } from 'react';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';
import { HapticPressable, type HapticPressableProps } from '../../../ui/buttons/HapticPressable';
import { useCameraThemeProps } from '../../../ui/cameraThemes';

interface Props
  extends Pick<
    HapticPressableProps,
    'onPress' | 'onPressIn' | 'onPressOut' | 'style' | 'accessibilityLabel'
  > {
  size: number;
  outerRingWidth: number;
  /**
   * The width of the empty gap; nothing is drawn for it.
   */
  innerRingWidth: number;
}

/** A white disc in a ring of the camera theme's gradient, with a gap between them that lets the ground through. */
export function MiniShutterButton({ size, outerRingWidth, innerRingWidth, style, ...handlers }: Props) {
  // The points are fractions of the square, scaled by `size` below. The stops are spread evenly,
  // three colours at 0, 0.5 and 1, which takes at least two colours: a single one would divide
  // zero by zero.
  const { colors, startPoint, endPoint } = useCameraThemeProps().captureButtonBorderGradient;
  const gradientId = useId();
  // A stroke is centred on its radius, so the ring's radius gives up half the stroke to stay
  // inside. With size 36 and widths of 3, the ring has radius 16.5 and covers 15 to 18, and the
  // disc ends at 12.
  const centre = size / 2;
  return (
    <HapticPressable {...handlers} hitSlop={8} style={[{ width: size, height: size }, style]}>
      <Svg width={size} height={size} pointerEvents="none">
        <LinearGradient
          id={gradientId}
          gradientUnits="userSpaceOnUse"
          x1={startPoint.x * size}
          y1={startPoint.y * size}
          x2={endPoint.x * size}
          y2={endPoint.y * size}
        >
          {colors.map((color, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a gradient may hold one colour twice
            <Stop key={index} offset={index / (colors.length - 1)} stopColor={color} />
          ))}
        </LinearGradient>
        <Circle
          cx={centre}
          cy={centre}
          r={centre - outerRingWidth / 2}
          fill="none"
          stroke={`url(#${gradientId})`}
          strokeWidth={outerRingWidth}
        />
        <Circle cx={centre} cy={centre} r={centre - outerRingWidth - innerRingWidth} fill="white" />
      </Svg>
    </HapticPressable>
  );
}
