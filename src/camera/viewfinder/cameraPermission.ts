import { t } from '../../i18n/t';
import type { PermissionState } from '../../native/deviceTypes';
import { requestPermission } from '../../native/permissions';
import { goToAppSettings } from '../../native/systemScreens';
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

/** Asks for the camera, or shows the way to the settings when the system won't ask any more. */
export async function userInitiatedRequestPermission(
  { hasCameraPermission, setHasCameraPermission }: CameraPermissionProps,
  openDialog: ReturnType<typeof useDialog>['openDialog'],
) {
  if (hasCameraPermission?.canAskAgain) {
    const answer = toCameraPermission(await requestPermission('camera'));
    setHasCameraPermission(answer);
    if (answer.granted || answer.canAskAgain) return;
  }
  openDialog({
    title: t('enable_camera_permissions'),
    message: t('go_to_settings_camera'),
    buttons: [
      { text: t('cancel') },
      { text: t('open_settings'), type: 'confirm', onPress: () => void goToAppSettings() },
    ],
  });
}
