import { requestCamera } from '../../media/requestCamera';
import type { PermissionState } from '../../native/deviceTypes';
import type { useDialog } from '../../ui/dialog/Dialog';

export interface CameraPermissionState {
  granted: boolean;
  /** False once the system shows no more requests; then only its settings help. */
  canAskAgain: boolean;
}

export interface CameraPermissionProps {
  /** Null until the first look at it. */
  hasCameraPermission: CameraPermissionState | null;
  setHasCameraPermission(state: CameraPermissionState): void;
}

export const toCameraPermission = ({ status, canAskAgain }: PermissionState): CameraPermissionState => ({
  granted: status === 'granted',
  canAskAgain,
});

export async function userInitiatedRequestPermission(
  { setHasCameraPermission }: CameraPermissionProps,
  openDialog: ReturnType<typeof useDialog>['openDialog'],
) {
  setHasCameraPermission(toCameraPermission(await requestCamera(openDialog)));
}
