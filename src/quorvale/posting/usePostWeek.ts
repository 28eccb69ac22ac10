import { useQueryClient } from '@tanstack/react-query';
import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { logger } from '../../core/logger';
import { androidAbusiveContentHandlingEnabled } from '../../core/remoteConfig/values';
import { userPreferences } from '../../core/stores/userPreferences';
import { t } from '../../i18n/t';
import { getCurrentUser } from '../../native/auth';
import type { LibraryPhoto } from '../../native/deviceTypes';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleBeganPosting } from '../../telemetry/events/quorvale';
import { useDialog } from '../../ui/dialog/Dialog';
import { useQuorvaleDispatch, useQuorvaleReport } from '../QuorvaleProvider';
import { quorvalePostsOptions } from '../quorvalePosts';
import { getPickingWeek, getQuorvaleKey, isSameWeek, type PickingWeek } from '../store/pickingWeek';
import { forgetUnsentWeek, keepUnsentWeek } from '../store/unsentWeek';
import { postQuorvale } from './postQuorvale';
import { isAbusiveContentError, QuorvaleUploadError } from './quorvaleUploadError';

export type PhotoItemStackStatus =
  | 'idle'
  | 'uploading'
  | 'upload_success'
  | 'upload_failed'
  /** The photos fly off to the friends. */
  | 'screen_dismissed';

/** Shares the picked photos as the post of the week that they are from, and says when that fails. */
export function usePostWeek(photos: readonly LibraryPhoto[], week: PickingWeek) {
  const { authUserId: uid } = useAuthState();
  const [status, setStatus] = useState<PhotoItemStackStatus>('idle');
  const [uploaded] = useState(() => new Map());
  const { openDialog } = useDialog();
  const queryClient = useQueryClient();
  const getReport = useQuorvaleReport();
  const dispatch = useQuorvaleDispatch();

  useEffect(() => {
    if (!uid) return;
    if (status === 'uploading') keepUnsentWeek(uid, week, photos);
    // Whoever leaves with nothing on its way has shared the photos, or put them back.
    else
      return () => {
        // Whose session the server has ended did neither, and may still want to try again.
        if (status !== 'upload_failed' || getCurrentUser()?.uid === uid) forgetUnsentWeek(uid);
      };
  }, [status, uid, week, photos]);

  const send = async () => {
    if (!uid || (status !== 'idle' && status !== 'upload_failed')) return;
    const localDateTime = DateTime.now();
    // The clock of the weekly posts ticks twice a minute, and friends no longer see the week that has just ended.
    if (!isSameWeek(getPickingWeek(localDateTime), week)) {
      return dispatch({ type: 'setLocalDateTime', localDateTime });
    }
    setStatus('uploading');
    const report = {
      presentation_source: getReport().presentation_source,
      quorvale_key: getQuorvaleKey(week),
      retry: status === 'upload_failed',
    };
    logQuorvaleBeganPosting({ ...report, item_count: photos.length, preview_step_enabled: true });
    try {
      await postQuorvale({ photos, uid, week, uploaded, report });
      userPreferences.setCompletedQuorvaleOnboarding();
      setStatus('upload_success');
    } catch (cause) {
      logger.error(new Error('Quorvale upload failed', { cause }));
      openDialog({ ...describeFailure(cause), buttons: [{ text: t('ok') }] });
      setStatus('upload_failed');
    } finally {
      // Also after a failure: perhaps only the answer got lost.
      queryClient.invalidateQueries({ queryKey: quorvalePostsOptions(uid, week).queryKey });
    }
  };
  return { status, setStatus, send };
}

const MESSAGES = {
  rendering_image: 'quorvale_upload_failed_process',
  uploading_asset: 'quorvale_upload_failed_upload',
  posting_to_database: 'quorvale_upload_failed_post',
} as const;

function describeFailure(error: unknown) {
  if (!(error instanceof QuorvaleUploadError)) {
    return { title: t('quorvale_upload_failed'), message: t('quorvale_upload_failed_share') };
  }
  if (androidAbusiveContentHandlingEnabled() && isAbusiveContentError(error)) {
    return { title: t('quorvale_abusive_content_title'), message: t('quorvale_abusive_content_message') };
  }
  return { title: t('quorvale_upload_failed'), message: t(MESSAGES[error.step]) };
}
