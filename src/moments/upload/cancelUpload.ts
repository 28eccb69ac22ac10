import type { Dispatch } from 'react';
import type { HistoryActionV2 } from '../store/historyState';
import type { LocalMoment } from '../store/localMoment';
import { givenUpPhotos } from './givenUpPhotos';

/** Gives up a moment that failed, also if it turns out to have arrived after all; one that is on its way goes on. */
export function cancelUpload(moment: LocalMoment | undefined, dispatch: Dispatch<HistoryActionV2>) {
  if (moment?.upload_status !== 'error' && moment?.upload_status !== 'pending_deletion') return;
  const { user, md5 } = moment;
  dispatch({ type: 'removeLocalMoment', md5 });
  givenUpPhotos.change(user, (photos) => [...photos, { md5, givenUpAt: Date.now() }]);
}
