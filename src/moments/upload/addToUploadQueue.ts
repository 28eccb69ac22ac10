import type { Dispatch } from 'react';
import { batchDeleteFiles } from '../../core/files';
import { cache } from '../../core/stores/cache';
import { getCurrentUser } from '../../native/auth';
import type { HistoryActionV2 } from '../store/historyState';
import { createLocalMoment, type UploadRequest } from './createLocalMoment';

/**
 * Makes a moment of what was taken; it is in the history at once and sent when its turn comes. Only what is
 * safely on the phone counts as sent, so this fails when the photo or its record can't be kept.
 */
export async function addToUploadQueue(
  request: UploadRequest,
  user: string,
  dispatch: Dispatch<HistoryActionV2>,
): Promise<undefined> {
  const moment = await createLocalMoment(request, user);
  try {
    // Signing out has cleared the phone while the files were written.
    if (getCurrentUser()?.uid !== user) throw new Error('The sender of a photo has signed out.');
    cache.addLocalMoment(user, moment.md5, moment);
  } catch (error) {
    await batchDeleteFiles([moment.thumbnail_url, moment.video_url ?? moment.media_to_upload.uri]);
    throw error;
  }
  dispatch({ type: 'addAndEnqueueLocalMoment', moment });
}
