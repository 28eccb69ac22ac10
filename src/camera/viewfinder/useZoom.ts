/*
 * Pairs the device's zoom levels with a shared value for the current zoom.
 */
import { useMemo } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import type { CameraDevice } from '../../native/cameraTypes';
import { getZoomLevels, type ZoomLevels } from './zoom';

export interface ZoomProps extends ZoomLevels {
  /** The camera follows it without a redraw. */
  zoom: SharedValue<number>;
}

export function useZoom(device: CameraDevice | undefined): ZoomProps {
  const { minZoom, neutralZoom, maxZoom } = getZoomLevels(device);
  // neutralZoom counts here as the first value alone: when the device changes, the levels follow
  // but zoom stays until someone sets it.
  const zoom = useSharedValue(neutralZoom);
  return useMemo(() => ({ zoom, minZoom, neutralZoom, maxZoom }), [zoom, minZoom, neutralZoom, maxZoom]);
}
