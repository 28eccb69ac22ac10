import type { Dispatch } from 'react';
import { logViewedMoment } from '../../telemetry/events/moments';
import type { HistoryActionV2 } from '../store/historyState';

interface Seen {
  moment: { canonical_uid: string | null; group_id?: string | null };
  source: 'history' | 'gallery' | 'catch_up';
  dispatch: Dispatch<HistoryActionV2>;
}

/** Tells the sender and the statistics that a moment was seen. One that is still on its way has nobody to tell. */
export function reportSeenMoment({ moment, source, dispatch }: Seen) {
  const { canonical_uid: momentUid, group_id } = moment;
  if (!momentUid) return;
  dispatch({ type: 'addViewedMoment', momentUid });
  logViewedMoment({
    source,
    origin: group_id ? 'group_history' : 'friend',
    moment: momentUid,
    group: group_id || undefined,
  });
}
