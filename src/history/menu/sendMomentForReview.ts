import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { showToast } from '../../native/toast';
import { logReportedMoment } from '../../telemetry/events/moments';
import * as contract from '../contract';

const reportMoment = serverFunction('reportMoment', contract.reportMoment);

/** Has a friend's moment looked at by the people behind the app, and says whether that worked. */
export async function sendMomentForReview(moment: { user: string; canonical_uid: string }): Promise<void> {
  try {
    await reportMoment({ owner_uid: moment.user, moment_uid: moment.canonical_uid });
    logReportedMoment();
    showToast(t('report_photo_toast_success'));
  } catch (error) {
    showToast(t('report_photo_toast_error'));
    logger.error(`error reporting moment: ${error}`, 'reportMoment');
  }
}
