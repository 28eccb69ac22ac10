import { useEffect, useMemo } from 'react';
import type { MomentDetails } from '../../messaging/cells/AnsweredMoment';
import { useHistorySelector } from '../../moments/store/HistoryProvider';

/** What the phone knows of a moment. One from long ago is fetched. */
export function useMomentDetails(momentUid: string | undefined): MomentDetails | undefined {
  const entry = useHistorySelector(({ historyV2, unsortedMoments }) =>
    momentUid ? (historyV2[momentUid] ?? unsortedMoments[momentUid]) : undefined,
  );
  const fetchMoments = useHistorySelector((history) => history.fetchUnsortedMoments);
  const missingUid = entry ? undefined : momentUid;
  useEffect(() => {
    if (missingUid) fetchMoments([missingUid]);
  }, [missingUid, fetchMoments]);

  return useMemo(
    () =>
      entry && {
        sentAt: entry.date.toMillis(),
        videoUrl: entry.video_url,
        overlays: entry.overlays,
        caption: entry.caption,
      },
    [entry],
  );
}
