import { applicationId } from 'expo-application';
import { AppState } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { startForegroundService, stopForegroundService } from '../../native/foregroundService';
import { notificationModule } from '../../native/notificationModule';
import { showToast } from '../../native/toast';
import { androidForegroundServiceEnabled, androidUploadFailureNotificationEnabled } from '../remoteValues';

const KEEP_ALIVE_MS = 120_000;

/** Lets an upload go on when the app is left. The system allows it only to an app that is on screen. */
export async function startForegroundUploader(md5: string) {
  if (!androidForegroundServiceEnabled() || AppState.currentState !== 'active') return;
  try {
    await startForegroundService(KEEP_ALIVE_MS, {
      taskName: md5,
      taskTitle: t('foreground_service_notification_title'),
      taskDesc: t('foreground_service_notification_description'),
      taskIcon: { name: 'ic_stat_brivet_white', type: 'drawable' },
      color: '#ffffff',
      linkingURI: `${applicationId}://`,
    });
  } catch (cause) {
    logger.error(new Error('Error starting background service', { cause }));
  }
}

export async function stopForegroundUploader() {
  if (!androidForegroundServiceEnabled()) return;
  try {
    await stopForegroundService();
  } catch (cause) {
    logger.error(new Error('Foreground uploader failed to stop', { cause }));
  }
}

export function showUploadFailureNotification(md5: string) {
  const title = t('upload_failure_notification_title');
  const description = t('upload_failure_notification_description');
  showToast(`${title} ${description}`, 'long');
  if (!androidUploadFailureNotificationEnabled()) return;
  try {
    notificationModule.showUploadFailureNotification(md5, title, description);
  } catch (cause) {
    logger.error(new Error('Failed to show upload failure notification', { cause }));
  }
}
