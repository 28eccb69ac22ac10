import { useMemo } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useNavBarOpacity, useSurfaceScale, useTopLevelHeaderOpacity } from '../navigation/HomeTabsChrome';
import type { StageOpacities } from './stageChoreography';

/** All that moves on the camera page without drawing it again. */
export interface PageMotion extends StageOpacities {
  wholeScreenOpacity: SharedValue<number>;
  /** Shared with the floating header and nav bar. */
  wholeScreenScale: SharedValue<number>;
  /** How far the square with the picture is moved up. */
  imageYOffset: SharedValue<number>;
  /** Position of the caption carousel, in captions. */
  overlayScrollProgress: SharedValue<number>;
  fauxFlashOpacity: SharedValue<number>;
}

export function usePageMotion(uiOpacity: SharedValue<number>): PageMotion {
  const values = {
    uiOpacity,
    topLevelHeaderOpacity: useTopLevelHeaderOpacity(),
    navBarOpacity: useNavBarOpacity(),
    wholeScreenScale: useSurfaceScale(),
    headerOpacity: useSharedValue(0),
    overlayDotsOpacity: useSharedValue(0),
    cameraOverlayButtonsOpacity: useSharedValue(1),
    borderProgressBarOpacity: useSharedValue(1),
    captureOverlaysOpacity: useSharedValue(0),
    controlsOpacity: useSharedValue(1),
    wholeScreenOpacity: useSharedValue(1),
    imageYOffset: useSharedValue(0),
    overlayScrollProgress: useSharedValue(0),
    fauxFlashOpacity: useSharedValue(0),
  };
  // Shared values stay the same for as long as their owner is mounted.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the shell can replace the one it hands in
  return useMemo(() => values, [uiOpacity]);
}
