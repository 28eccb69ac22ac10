/*
 * Compares the state before and after an action to decide what to fetch, upload, report to the
 * server or log. It runs after the reducer and the store's listeners, and changes no state itself:
 * the fetchers and the uploader come with the action. Comparing the two states keeps a refused
 * page fetch, view or upload start from setting anything off.
 */
import { logSuccessfulReconciliation, logUploadFailure } from '../../telemetry/events/moments';
import type { HistoryActionV2, HistoryStateV2 } from './historyState';
import type { LocalMoment } from './localMoment';
import { markMomentAsViewed } from './markMomentAsViewed';

/** Starts what an action asks for, once the state has changed. A refused action has left the same state. */
export function runHistoryEffects(action: HistoryActionV2, before: HistoryStateV2, after: HistoryStateV2) {
  switch (action.type) {
    case 'nextPageFetch/start': {
      const { friendUid, nextPageFetcher } = action;
      if (after === before || !after.pagination) return;
      const friendPagination = friendUid ? after.momentsByFriend[friendUid]?.pagination : undefined;
      nextPageFetcher(
        after.pagination,
        after.deletedMoments,
        after,
        after.groupIds,
        friendUid,
        friendPagination,
      );
      return;
    }
    case 'unsortedMomentsFetch/start': {
      const { moments, unsortedMoments, deletedMoments } = after;
      // A moment that is already held, sorted or not, or known to be deleted needs no request.
      const isMissing = (uid: string) =>
        !(uid in moments) && !(uid in unsortedMoments) && !deletedMoments.has(uid);
      for (const uid of action.uids.filter(isMissing)) action.singleMomentFetch(uid);
      return;
    }
    case 'addViewedMoment':
      // A view that doesn't get through is not worth a second try.
      if (after !== before) markMomentAsViewed({ moment_uid: action.momentUid }).catch(() => {});
      return;
    case 'addMany':
    case 'unsortedMomentsFetch/finish':
    case 'uploadQueue/start':
    case 'uploadQueue/success':
    case 'localMomentMissing':
      logChangedUploads(action, before, after);
      // A start can also just drop a dead head of the queue, which changes the state without
      // starting an upload. Only the lock going from open to closed proves that one began.
      if (action.type === 'uploadQueue/start' && after.processingUpload && !before.processingUpload) {
        const next = after.localMoments[after.uploadQueue[0] as string];
        if (next) action.uploader({ ...next });
      }
      return;
    case 'loadCachedLocalMoments':
      logRestoredUploads(Object.values(action.localMoments), after);
  }
}

function logChangedUploads({ type }: HistoryActionV2, before: HistoryStateV2, after: HistoryStateV2) {
  // The reducers replace this map whenever a local moment changes, so the same object means there
  // is nothing to compare.
  if (after.localMoments === before.localMoments) return;
  for (const moment of Object.values(after.localMoments)) {
    const former = before.localMoments[moment.md5]?.upload_status;
    // A moment without a former status was only just added, which is no transition.
    if (!former || former === moment.upload_status) continue;
    // The former status is logged because it tells how far the upload had come when the server's
    // copy was met.
    if (moment.upload_status === 'pending_deletion') logSuccessfulReconciliation(former, type);
    // 'uploadQueue/error' does not lead here, so this covers moments whose fate was unknown until
    // now.
    if (moment.upload_status === 'error') logUnanswered(moment);
  }
}

function logRestoredUploads(moments: LocalMoment[], { localMoments }: HistoryStateV2) {
  for (const moment of moments) {
    // Looks at the moments as they were stored, before restoring changed their status. One that is
    // absent afterwards was dropped as uploaded or already on the server; those pending deletion
    // had been retired earlier and are not counted again.
    if (!(moment.md5 in localMoments) && moment.upload_status !== 'pending_deletion') {
      logSuccessfulReconciliation(moment.upload_status, 'loadCachedLocalMoments');
    }
  }
}

const logUnanswered = ({ media_to_upload, persisted_count, retry_attempts }: LocalMoment) =>
  logUploadFailure({
    mediaToUpload: media_to_upload,
    wasStatusAmbiguous: true,
    persistedCount: persisted_count,
    retryAttempts: retry_attempts,
  });
