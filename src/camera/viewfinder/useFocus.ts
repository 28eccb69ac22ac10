import { type RefObject, useMemo, useRef } from 'react';
import { type SharedValue, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import type { CameraHandle } from '../../native/cameraTypes';
import { handleCameraRuntimeError } from './cameraErrors';

export interface Focus {
  position: SharedValue<{ x: number; y: number }>;
  visibility: SharedValue<number>;
  /** 1 while the ring is wide, 0 when it has closed in on its point. */
  progress: SharedValue<number>;
  /** Does nothing while the camera isn't ready for it. */
  focusAt(point: { x: number; y: number }): void;
}

interface Input {
  cameraRef: RefObject<CameraHandle | null>;
  canFocus(): boolean;
}

/** Where the camera focuses, and the ring that shows it. */
export function useFocus({ cameraRef, canFocus }: Input): Focus {
  const position = useSharedValue({ x: 0, y: 0 });
  const visibility = useSharedValue(0);
  const progress = useSharedValue(1);
  const latestCanFocus = useRef(canFocus);
  latestCanFocus.current = canFocus;
  return useMemo(
    () => ({
      position,
      visibility,
      progress,
      focusAt(point) {
        if (!latestCanFocus.current()) return;
        position.value = point;
        progress.value = withSpring(0, { mass: 1, stiffness: 150, damping: 15 });
        visibility.value = withTiming(1, { duration: 200 });
        Promise.resolve(cameraRef.current?.focusTo(point))
          .catch(handleCameraRuntimeError)
          .then(() => {
            visibility.value = withDelay(400, withTiming(0, { duration: 300 }));
          });
      },
    }),
    [position, visibility, progress, cameraRef],
  );
}
