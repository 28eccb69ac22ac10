import type { DeviceOrientation } from '../../native/cameraTypes';

export const ORIENTATION_DEGREES: Record<DeviceOrientation, number> = {
  up: 0,
  right: 90,
  down: 180,
  left: 270,
};

/** The angle equal to `wanted` on the circle that lies nearest to `current`; a half turn goes backwards. */
export const shortestArcDegrees = (current: number, wanted: number) =>
  current + ((((wanted - current) % 360) + 360 + 180) % 360) - 180;
