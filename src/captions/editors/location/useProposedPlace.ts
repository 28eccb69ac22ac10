import { useEffect, useState } from 'react';
import { logger } from '../../../core/logger';
import { getPermission } from '../../../native/permissions';
import { useIsCapturing } from '../../../navigation/captureStage';
import { setLocationAccessStatus } from '../../../telemetry/userProperties';
import { getCurrentDeviceLocation, getReverseGeocodedLocationsForDeviceCoordinates } from './deviceLocation';
import { useIsLocationPicked, useLocationDispatch } from './LocationProvider';

/**
 * Proposes the place where each photo was taken, unless somebody has picked one. It asks for no permission: nobody
 * has shown yet that they want to tell where they are. Answers whether it is still looking.
 */
export function useProposedPlace(): boolean {
  const dispatch = useLocationDispatch();
  const isPicked = useIsLocationPicked();
  const isWanted = useIsCapturing() && !isPicked;
  const [isLooking, setIsLooking] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    let isCurrent = true;
    // The last photo's place is no guess at this one's.
    dispatch({ type: 'proposeLocation', location: null });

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
      if (places?.[0]) dispatch({ type: 'proposeLocation', location: places[0] });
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
