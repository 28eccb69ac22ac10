/*
 * Points the camera at a place on the screen and marks it with a ring. The hook owns the shared
 * values, focusAt changes them and asks the camera, and the indicator reads them in an animated
 * style, so the ring moves without a React render.
 */
import { type RefObject, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import type { CameraHandle } from '../native/cameraTypes';
import { colors } from '../ui/colors';
import { handleCameraRuntimeError } from './cameraErrors';

const DIAMETER = 48;

export interface Focus {
  position: SharedValue<{ x: number; y: number }>;
  visibility: SharedValue<number>;
  /** 1 while the ring is wide, 0 when it has closed in on its point. */
  progress: SharedValue<number>;
  /**
   * For callers to look at: focusAt itself doesn't check it.
   */
  canFocus: boolean;
  focusAt(point: { x: number; y: number }): void;
}

interface Input {
  cameraRef: RefObject<CameraHandle | null>;
  canFocus: boolean;
}

export function useFocus({ cameraRef, canFocus }: Input): Focus {
  const position = useSharedValue({ x: 0, y: 0 });
  const visibility = useSharedValue(0);
  const progress = useSharedValue(1);
  // The object stays the same between renders until canFocus or the ref changes, so it can be a
  // dependency elsewhere.
  return useMemo(
    () => ({
      position,
      visibility,
      progress,
      canFocus,
      focusAt(point) {
        position.value = point;
        progress.value = withSpring(0, { mass: 1, stiffness: 150, damping: 15 });
        visibility.value = withTiming(1, { duration: 200 });
        // Without a camera this resolves at once. The catch comes before the then, so the ring
        // fades after a failure as well.
        Promise.resolve(cameraRef.current?.focusTo(point))
          .catch(handleCameraRuntimeError)
          .then(() => {
            visibility.value = withDelay(400, withTiming(0, { duration: 300 }));
          });
      },
    }),
    [position, visibility, progress, canFocus, cameraRef],
  );
}

/** A ring that closes in on the point to which the camera focuses. */
export function FocusIndicator({ focus: { position, visibility, progress } }: { focus: Focus }) {
  // Half the diameter is taken off to centre the ring: the point (100, 200) moves it by 76 and
  // 176. At progress 1 it is 48 times 3, or 144 wide, and at 0 it is 48.
  const style = useAnimatedStyle(() => ({
    opacity: 0.8 * visibility.value,
    transform: [
      { translateX: position.value.x - DIAMETER / 2 },
      { translateY: position.value.y - DIAMETER / 2 },
      { scale: 1 + 2 * progress.value },
    ],
  }));
  return <Animated.View pointerEvents="none" style={[styles.ring, style]} />;
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    borderWidth: 2,
    borderColor: colors.WHITE,
  },
});
