/*
 * Builds the check that runs at the press of the capture button. It looks at friends, permission
 * and camera, starts the help for what is missing, and answers true only when all three are there.
 */
import { type RefObject, useCallback } from 'react';
import type { CameraHandle } from '../../native/cameraTypes';
import { captureMessage } from '../../native/sentry';
import { useDialog } from '../../ui/dialog/Dialog';
import { type CameraPermissionProps, userInitiatedRequestPermission } from '../viewfinder/cameraPermission';

interface Input {
  permission: CameraPermissionProps;
  cameraRef: RefObject<CameraHandle | null>;
  /** From `useFriendsCheck`. */
  checkFriends(): boolean;
}

/** Answers whether a photo can be taken now; where not, it helps with what is missing. */
export function useCaptureConditions({ permission, cameraRef, checkFriends }: Input) {
  const { openDialog } = useDialog();
  return useCallback(() => {
    const hasFriends = checkFriends();
    // Only a clear refusal counts: a permission that isn't known yet lets the press through.
    const mayUseCamera = permission.hasCameraPermission?.granted !== false;
    // Read at the press, since the ref changes without a new render.
    const hasCamera = cameraRef.current !== null;
    if (!mayUseCamera) void userInitiatedRequestPermission(permission, openDialog);
    if (!hasCamera) captureMessage('Camera ref is null in captureButtonOnPress');
    return hasFriends && mayUseCamera && hasCamera;
  }, [permission, cameraRef, checkFriends, openDialog]);
}
