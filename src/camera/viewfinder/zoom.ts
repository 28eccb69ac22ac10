import type { CameraDevice } from '../../native/cameraTypes';

export interface ZoomLevels {
  minZoom: number;
  /** 1, or the nearest that the camera has. */
  neutralZoom: number;
  maxZoom: number;
}

/** How far the fingers have to spread for the strongest zoom. */
const SCALE_FULL_ZOOM = 3;

export function getZoomLevels(device: Pick<CameraDevice, 'minZoom' | 'maxZoom'> | undefined): ZoomLevels {
  if (!device) return { minZoom: 1, neutralZoom: 1, maxZoom: 1 };
  const { minZoom, maxZoom } = device;
  return { minZoom, neutralZoom: Math.min(Math.max(1, minZoom), maxZoom), maxZoom };
}

/** The zoom for fingers that stand `scale` times as far apart as when the pinch began at `start`. */
export function getPinchedZoom(scale: number, start: number, { minZoom, maxZoom }: ZoomLevels): number {
  'worklet';
  if (scale >= 1) {
    const part = Math.min((scale - 1) / (SCALE_FULL_ZOOM - 1), 1);
    return start + part * (maxZoom - start);
  }
  const part = Math.min((1 - scale) * SCALE_FULL_ZOOM, 1);
  return start - part * (start - minZoom);
}

/** Where the zoom button leads: back to neutral, and from there to the widest picture. */
export const getNextZoom = (zoom: number, { minZoom, neutralZoom }: Omit<ZoomLevels, 'maxZoom'>) =>
  zoom <= neutralZoom && zoom > minZoom ? minZoom : neutralZoom;
