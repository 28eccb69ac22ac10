/*
 * Gives a function that opens a confirmation dialog for a post and, once confirmed, reports it to
 * the server. The outcome comes back as a toast, for success and failure alike, and a failure is
 * also logged.
 */
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { showToast } from '../../native/toast';
import { logQuorvalePostReported } from '../../telemetry/events/quorvale';
import { useDialog } from '../../ui/dialog/Dialog';
import type { QuorvalePost } from '../contract';
import { useQuorvaleReport } from '../QuorvaleProvider';
import { reportQuorvalePost } from './reportQuorvalePost';

/** Asks first, and then lets Brivet look at a friend's post. */
export function useReportPost() {
  const { openDialog } = useDialog();
  const getReport = useQuorvaleReport();
  const report = async ({ uid, user }: QuorvalePost) => {
    // The same two ids go to the server and into the event.
    const post = { post_uid: uid, post_user_uid: user };
    try {
      await reportQuorvalePost(post);
      // Comes after the awaited call, so a report that the server call rejects isn't counted.
      logQuorvalePostReported({ ...getReport(), ...post });
      showToast(t('report_quorvale_post_toast_success'));
    } catch (cause) {
      logger.error(new Error('Failed to report quorvale post', { cause }));
      showToast(t('report_quorvale_post_toast_error'));
    }
  };
  return (post: QuorvalePost) =>
    openDialog({
      title: t('report_quorvale_post_confirmation_title'),
      message: t('report_quorvale_post_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        { text: t('report'), type: 'destructive', onPress: () => report(post) },
      ],
    });
}
