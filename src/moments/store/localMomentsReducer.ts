/*
 * Moves each photo sent from this phone through its upload states and keeps the queue of md5s in
 * step with them. A photo is queued, started, and then ends as uploaded, failed or unanswered; an
 * unanswered one waits until the server's copy is found or reported missing. `processingUpload` is
 * the lock that keeps a second upload from starting, and each end of an upload releases it. A
 * refused action returns the very same state object, by which the store and its effects recognise
 * that nothing happened.
 */
import { Timestamp } from '../../native/documents';
import type { HistoryActionV2, HistoryStateV2 } from './historyState';
import { compareDates } from './historyVisibility';
import type { LocalMoment } from './localMoment';
import { isOnServer } from './reconcileMoments';

type LocalMomentAction = Extract<
  HistoryActionV2,
  {
    type:
      | 'addAndEnqueueLocalMoment'
      | 'retryLocalMoment'
      | 'removeLocalMoment'
      | 'uploadQueue/start'
      | 'uploadQueue/success'
      | 'uploadQueue/error'
      | 'uploadQueue/unanswered'
      | 'localMomentMissing'
      | 'loadCachedLocalMoments';
  }
>;

/** What becomes of the photos that this phone sends. One upload runs at a time. */
export function localMomentsReducer(state: HistoryStateV2, action: LocalMomentAction): HistoryStateV2 {
  const { localMoments, uploadQueue } = state;
  switch (action.type) {
    case 'addAndEnqueueLocalMoment': {
      const { moment } = action;
      // An md5 that is already known is refused, even if its moment is only waiting for deletion.
      if (moment.md5 in localMoments || isOnServer(state, moment)) return state;
      return { ...change(state, putOnTop(state, moment)), uploadQueue: [...uploadQueue, moment.md5] };
    }
    case 'retryLocalMoment': {
      const moment = localMoments[action.md5];
      // Only a failed moment can be queued again, so a second tap on retry finds it 'queued' and
      // does not add its md5 twice.
      if (moment?.upload_status !== 'error' || moment.abusive_content) return state;
      const retried: LocalMoment = {
        ...moment,
        upload_status: 'queued',
        failure_shown: false,
        retry_attempts: moment.retry_attempts + 1,
      };
      return { ...change(state, retried), uploadQueue: [...uploadQueue, moment.md5] };
    }
    // The entry stays in `localMoments`, merely marked. An upload that is already running keeps
    // the lock until its own end is reported.
    case 'removeLocalMoment': {
      const moment = localMoments[action.md5];
      const next = moment ? change(state, { ...moment, upload_status: 'pending_deletion' }) : state;
      return withoutQueued(next, action.md5);
    }
    case 'uploadQueue/start':
      return startUpload(state, action.uploadStartTime);
    case 'uploadQueue/success':
      return endUpload(state, action.md5, (sent) => ({ ...sent, upload_status: 'uploaded' }));
    case 'uploadQueue/error':
      // The start time belongs to the attempt that has just ended, so it is dropped here and set
      // anew by the next start.
      return endUpload(state, action.md5, ({ upload_start_time: _, ...failed }) => ({
        ...failed,
        upload_status: 'error',
        failure_shown: true,
        ...(action.abusiveContent && { abusive_content: true }),
      }));
    case 'uploadQueue/unanswered':
      return endUpload(state, action.md5, ({ upload_start_time: _, ...posted }) => ({
        ...posted,
        upload_status: 'awaiting_reconciliation',
      }));
    case 'localMomentMissing': {
      const moment = localMoments[action.md5];
      // The server's copy may have turned up in the meantime and retired the moment; that must not
      // become an error.
      if (moment?.upload_status !== 'awaiting_reconciliation') return state;
      return change(state, { ...moment, upload_status: 'error', failure_shown: true });
    }
    case 'loadCachedLocalMoments': {
      // Restored moments do not enter the queue, as they may have arrived already. Each waits for
      // reconciliation, and only one found missing can be retried.
      const restored = Object.values(action.localMoments)
        .filter((moment) => !isFinished(moment) && !isOnServer(state, moment))
        .map((moment) => [moment.md5, restore(moment)]);
      return {
        ...state,
        // What was taken since the start is kept as well, and is already on its way.
        localMoments: { ...Object.fromEntries(restored), ...localMoments },
        cacheRestorationTimestamp: action.restoredAt,
      };
    }
    default:
      throw new Error(`Exhaustive check failed for action ${JSON.stringify(action satisfies never)}`);
  }
}

const isFinished = ({ upload_status }: LocalMoment) =>
  upload_status === 'uploaded' || upload_status === 'pending_deletion';

/** How far its upload had come is not known. */
function restore(moment: LocalMoment): LocalMoment {
  // A refusal is final, so there is nothing to ask the server about and the status stays as it
  // was.
  if (moment.abusive_content) return moment;
  return {
    ...moment,
    persisted_count: (moment.persisted_count ?? 0) + 1,
    upload_status: 'awaiting_reconciliation',
    // Earlier versions didn't note it.
    failure_shown: moment.failure_shown ?? moment.upload_status === 'error',
  };
}

/** Takes up the head of the queue, or drops it when there is nothing left to do for it. */
function startUpload(state: HistoryStateV2, uploadStartTime: number): HistoryStateV2 {
  const [md5] = state.uploadQueue;
  // The head stays in the queue while it uploads; `endUpload` takes it out. The effects rely on
  // this to find the moment that was started.
  if (state.processingUpload || md5 === undefined) return state;
  const moment = state.localMoments[md5];
  // Only this one md5 is dropped and the lock stays open. With a queue of a, b where a is gone, b
  // is left for the next start action.
  if (moment?.upload_status !== 'queued') return withoutQueued(state, md5);
  const started: LocalMoment = {
    ...moment,
    upload_status: 'uploading',
    upload_start_time: uploadStartTime,
  };
  return { ...change(state, started), processingUpload: true };
}

/** Frees the queue. A moment whose copy has come back, or that was deleted meanwhile, stays retired. */
function endUpload(state: HistoryStateV2, md5: string, update: (moment: LocalMoment) => LocalMoment) {
  const moment = state.localMoments[md5];
  const isRetired = !moment || moment.upload_status === 'pending_deletion';
  const next = isRetired ? state : change(state, update(moment));
  // The lock opens even for a retired moment; otherwise `startUpload` would refuse everything
  // still queued.
  return { ...withoutQueued(next, md5), processingUpload: false };
}

/** By the clock of a phone that is behind, it would stand below what friends have just sent. */
function putOnTop({ moments, filteredAndSorted }: HistoryStateV2, moment: LocalMoment): LocalMoment {
  const newest = moments[filteredAndSorted[0] ?? '']?.date;
  if (!newest || compareDates(moment, { date: newest }) > 0) return moment;
  // With the phone at 100 s and the newest moment at 105 s, the photo gets 105.001 s. An equal
  // time is raised too. The extra millisecond also outweighs the fraction that `toMillis` cuts
  // off.
  const { seconds, nanoseconds } = Timestamp.fromMillis(newest.toMillis() + 1);
  return { ...moment, date: { seconds, nanoseconds } };
}

/**
 * Copies both the state and the map, since listeners and effects compare objects by identity.
 */
const change = (state: HistoryStateV2, moment: LocalMoment): HistoryStateV2 => ({
  ...state,
  localMoments: { ...state.localMoments, [moment.md5]: moment },
});

const withoutQueued = (state: HistoryStateV2, md5: string): HistoryStateV2 =>
  state.uploadQueue.includes(md5)
    ? { ...state, uploadQueue: state.uploadQueue.filter((queued) => queued !== md5) }
    : state;
