/*
 * Asks for location access when the list opens, finds out where the phone is and renews the names
 * of that place if needed. The first render decides from the shared state whether there is
 * anything to do; if so, one effect does the work and reports back through dispatch. Names made
 * for nearly the same spot are kept, which saves a reverse geocoding.
 */
import { useEffect, useState } from 'react';
import { logger } from '../../../core/logger';
import { requestPermission } from '../../../native/permissions';
import { logLocationAccessRequested } from '../../../telemetry/events/captions';
import { setLocationAccessStatus } from '../../../telemetry/userProperties';
import { getCurrentDeviceLocation, getReverseGeocodedLocationsForDeviceCoordinates } from './deviceLocation';
import { useLocationDispatch, useLocationStateGetter } from './LocationProvider';
import { areReverseGeocodedLocationsStillValid, isDeviceLocationValid } from './places';

/** Brings the names of the place where the phone is up to date; answers whether it is still at it. */
export function useRefreshedPlaces(): boolean {
  const getState = useLocationStateGetter();
  const dispatch = useLocationDispatch();
  // Decided during the first render, so the caller can show its spinner at once instead of
  // flashing outdated names. A position under two minutes old and within 0.0005 degrees of the
  // names needs no refresh.
  const [isRefreshing, setIsRefreshing] = useState(() => {
    const { deviceLocation, reverseGeocodedLocations } = getState();
    const position = isDeviceLocationValid(deviceLocation);
    return !position || !areReverseGeocodedLocationsStillValid(position, reverseGeocodedLocations);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time the list is opened.
  useEffect(() => {
    async function refresh() {
      const { granted, status } = await requestPermission('location');
      logLocationAccessRequested({ accepted: granted, prompted_from: 'location_picker' });
      setLocationAccessStatus(status);
      // False without permission and null when the position can't be found; either way the state
      // stays as it is and the looking ends.
      const deviceLocation = granted && (await getCurrentDeviceLocation());
      if (!deviceLocation) return;
      // The state is read again, as time has passed since the first render. Names made at latitude
      // 43.4800 still hold at 43.4804, but not at 43.4810.
      if (areReverseGeocodedLocationsStillValid(deviceLocation, getState().reverseGeocodedLocations)) {
        // Only the time moves on. The names keep the coordinates they were made for, so many small
        // steps can't add up unnoticed.
        dispatch({ type: 'refreshDeviceLocationTimestamp', timestamp: deviceLocation.timestamp });
        return;
      }
      const places = await getReverseGeocodedLocationsForDeviceCoordinates(deviceLocation);
      // Names of another place would be worse than none.
      dispatch({ type: 'updateDeviceLocation', deviceLocation, reverseGeocodedLocations: places ?? [] });
    }

    if (!isRefreshing) return;
    refresh()
      .catch((cause) => logger.error(new Error('Failed to fetch and update location data', { cause })))
      .finally(() => setIsRefreshing(false));
  }, []);

  return isRefreshing;
}
