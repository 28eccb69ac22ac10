/*
 * Holds what is known about the camera permission and hands it out with its setter. On mount it
 * looks up the camera permission, asks if it isn't granted, and then does the same for
 * notifications, whose answer goes to telemetry alone. Whenever the app becomes active again, both
 * are looked up without asking.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AppState } from 'react-native';
import { getPermission, isCameraGranted, requestPermission } from '../../native/permissions';
import { logCompletedCamera } from '../../telemetry/events/account';
import { setNotificationStatus } from '../../telemetry/userProperties';
import {
  type CameraPermissionProps,
  type CameraPermissionState,
  toCameraPermission,
} from './cameraPermission';

const GRANTED: CameraPermissionState = { granted: true, canAskAgain: true };

/** Asks for the camera and then for notifications, and follows what people change in the settings. */
export function usePermissions(): CameraPermissionProps {
  // The first value is read at once, so people who have already granted access get no draw with
  // null. Null means not known yet, which differs from refused.
  const [hasCameraPermission, setState] = useState(() => (isCameraGranted() ? GRANTED : null));
  // An equal answer returns the known object, so React keeps the state and the memoized result
  // below stays the same.
  const setHasCameraPermission = useCallback(
    (answer: CameraPermissionState) =>
      setState((known) =>
        known?.granted === answer.granted && known.canAskAgain === answer.canAskAgain ? known : answer,
      ),
    [],
  );

  useEffect(() => {
    let isMounted = true;

    async function askForCamera() {
      const known = await getPermission('camera');
      if (!isMounted) return;
      const answer = known.status === 'granted' ? known : await requestPermission('camera');
      // Logged just for a first decision, when the status was undetermined before the request, and
      // even if the component has gone in the meantime.
      if (known.status === 'undetermined') logCompletedCamera(answer.status === 'granted');
      if (isMounted) setHasCameraPermission(toCameraPermission(answer));
    }

    async function askForNotifications() {
      if (!isMounted) return;
      const known = await getPermission('notifications');
      if (!isMounted) return;
      // A refusal that the system won't ask about again is as final as a grant, so no request is
      // made.
      const isSettled = known.status === 'granted' || !known.canAskAgain;
      const answer = isSettled ? known : await requestPermission('notifications');
      setNotificationStatus(answer.status === 'granted');
    }

    // One after the other, so that the two system requests don't compete for the screen.
    askForCamera().then(askForNotifications);

    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      getPermission('camera').then((known) => setHasCameraPermission(toCameraPermission(known)));
      getPermission('notifications').then(({ granted }) => setNotificationStatus(granted));
    });
    return () => {
      isMounted = false;
      subscription.remove();
    };
  }, [setHasCameraPermission]);

  return useMemo(
    () => ({ hasCameraPermission, setHasCameraPermission }),
    [hasCameraPermission, setHasCameraPermission],
  );
}
