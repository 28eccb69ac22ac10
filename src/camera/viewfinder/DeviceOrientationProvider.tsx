import { type ReactNode, useMemo, useState } from 'react';
import {
  cancelAnimation,
  makeMutable,
  type SharedValue,
  useAnimatedStyle,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { createContextWithSelector } from '../../core/createContextWithSelector';
import { androidOrientationRotationEnabled } from '../remoteValues';
import { shortestArcDegrees } from './orientation';

interface DeviceOrientationContextValue {
  /** Not kept below a full circle, so that icons always turn the short way. */
  rotationDegrees: SharedValue<number>;
  onUIRotationChanged(degrees: number): void;
}

const { Provider, useContextSelector } = createContextWithSelector<DeviceOrientationContextValue>({
  rotationDegrees: makeMutable(0),
  onUIRotationChanged() {},
});

/** Screens stay upright in the hand; what turns with the phone are the icons around the viewfinder. */
export function DeviceOrientationProvider({ children }: { children: ReactNode }) {
  const [rotationDegrees] = useState(() => makeMutable(0));
  const value = useMemo(() => {
    let target = 0;
    return {
      rotationDegrees,
      onUIRotationChanged(degrees: number) {
        if (!androidOrientationRotationEnabled()) return;
        cancelAnimation(rotationDegrees);
        if (degrees === target) return;
        target = degrees;
        const nearest = shortestArcDegrees(rotationDegrees.value, degrees);
        rotationDegrees.value = withDelay(200, withSpring(nearest, { duration: 900 }));
      },
    };
  }, [rotationDegrees]);
  return <Provider value={value}>{children}</Provider>;
}

export const useDeviceOrientationRotation = () =>
  useContextSelector(({ rotationDegrees }) => rotationDegrees);
export const useOrientationHandler = () =>
  useContextSelector(({ onUIRotationChanged }) => onUIRotationChanged);

/** Keeps a view upright while the phone is turned. */
export function useDeviceOrientationRotationStyle() {
  const rotation = useDeviceOrientationRotation();
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.value}deg` }] }));
}
