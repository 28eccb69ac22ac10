/*
 * Renders nothing, but turns readings of the rotation sensor into an offset that it writes to its
 * parent's shared value. The first usable reading becomes the reference, and later ones move the
 * offset part of the way towards their clamped difference from it. With reduced motion the offset
 * is zero and readings are ignored.
 */
import { useEffect } from 'react';
import {
  SensorType,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedSensor,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';

const CARD_TILT_POINTS_PER_RADIAN = 56;
export const CARD_TILT_MAX_OFFSET = 16;
const CARD_TILT_SMOOTHING_FACTOR = 0.18;

export function clampTilt(value: number) {
  'worklet';
  return Math.min(Math.max(value, -CARD_TILT_MAX_OFFSET), CARD_TILT_MAX_OFFSET);
}

interface Props {
  offset: SharedValue<{ x: number; y: number }>;
}

/** How far the phone is turned from how it was held at first, in points by which light moves over a card. */
export function CardTilt({ offset }: Props) {
  const reference = useSharedValue<{ pitch: number; roll: number } | null>(null);
  const isStill = useReducedMotion();
  const { sensor } = useAnimatedSensor(SensorType.ROTATION, { interval: 1000 / 60 });

  useEffect(() => {
    if (!isStill) return;
    reference.value = null;
    offset.value = { x: 0, y: 0 };
  }, [isStill, reference, offset]);

  useAnimatedReaction(
    () => sensor.value,
    ({ qw, qx, qy, qz, pitch, roll }) => {
      // An all-zero quaternion is no rotation, so it counts as not delivered yet and mustn't
      // become the reference.
      const hasDelivered = qw !== 0 || qx !== 0 || qy !== 0 || qz !== 0;
      if (isStill || !hasDelivered || !Number.isFinite(pitch) || !Number.isFinite(roll)) return;
      if (!reference.value) {
        reference.value = { pitch, roll };
        return;
      }
      // Turned by 0.1 radians, the target is -5.6 points; starting from 0, the first step covers
      // 18% of that, about -1.01.
      const approach = (from: number, turned: number) =>
        from + (clampTilt(-turned * CARD_TILT_POINTS_PER_RADIAN) - from) * CARD_TILT_SMOOTHING_FACTOR;
      const { x, y } = offset.value;
      offset.value = {
        x: approach(x, roll - reference.value.roll),
        y: approach(y, pitch - reference.value.pitch),
      };
    },
    [isStill],
  );
  return null;
}
