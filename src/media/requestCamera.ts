import { t } from '../i18n/t';
import { requestPermission } from '../native/permissions';
import { goToAppSettings } from '../native/systemScreens';
import type { useDialog } from '../ui/dialog/Dialog';

/** Asks for the camera, or shows the way to the settings when the system won't ask any more. */
export async function requestCamera(openDialog: ReturnType<typeof useDialog>['openDialog']) {
  const answer = await requestPermission('camera');
  if (!answer.granted && !answer.canAskAgain) {
    openDialog({
      title: t('enable_camera_permissions'),
      message: t('go_to_settings_camera'),
      buttons: [
        { text: t('cancel') },
        { text: t('open_settings'), type: 'confirm', onPress: () => void goToAppSettings() },
      ],
    });
  }
  return answer;
}
