import { useEffect, useState } from 'react';
import { logger } from '../../../core/logger';
import { getPermission } from '../../../native/permissions';
import { useIsCapturing } from '../../../navigation/captureStage';
import { setLocationAccessStatus } from '../../../telemetry/userProperties';
import { getCurrentDeviceLocation, getReverseGeocodedLocationsForDeviceCoordinates } from './deviceLocation';
import { useLocationDispatch, useSelectedLocation } from './LocationProvider';

/**
 * Proposes the place where the photo was taken, unless one is chosen. It asks for no permission: nobody
 * has shown yet that they want to tell where they are. Answers whether it is still looking.
 */
export function useFirstPlace(): boolean {
  const dispatch = useLocationDispatch();
  const hasPlace = useSelectedLocation() !== null;
  const isWanted = useIsCapturing() && !hasPlace;
  const [isLooking, setIsLooking] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    let isCurrent = true;

    async function propose() {
      const { granted, status } = await getPermission('location');
      setLocationAccessStatus(status);
      if (!granted || !isCurrent) return;
      setIsLooking(true);
      const deviceLocation = await getCurrentDeviceLocation();
      if (!deviceLocation || !isCurrent) return;
      const places = await getReverseGeocodedLocationsForDeviceCoordinates(deviceLocation);
      if (!isCurrent) return;
      dispatch({
        type: 'updateDeviceLocation',
        deviceLocation,
        reverseGeocodedLocations: places ?? undefined,
      });
      if (places?.[0]) dispatch({ type: 'setSelectedLocation', location: places[0] });
    }

    propose()
      .catch(logger.error)
      .finally(() => isCurrent && setIsLooking(false));
    return () => {
      isCurrent = false;
      setIsLooking(false);
    };
  }, [isWanted, dispatch]);

  return isLooking;
}
