/*
 * Runs the two ways of keeping a photo, sharing and saving, through one runner that lets a single
 * task work at a time. Each task resolves to the status to show afterwards, and a failure is
 * logged, shown as a toast and turned into idle. The saved status goes back to idle by itself
 * after a while.
 */
import { useEffect, useRef, useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { getCdnDownloadUrl, getVideoCdnDownloadUrl } from '../../media/cdn';
import { prepareMarkedPicture } from '../../media/prepareMarkedPicture';
import { saveMomentToGallery } from '../../media/saveMomentToGallery';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { showToast } from '../../native/toast';
import { logSharedMemory } from '../../telemetry/events/moments';

const SAVED_SIGN_MS = 2000;

type Status = 'idle' | 'busy' | 'saved';

/** Shares a photo or saves it to the phone, one at a time. */
export function useKeepMoment() {
  const [status, setStatus] = useState<Status>('idle');
  // A second press can come before the first one is drawn.
  const isBusy = useRef(false);

  useEffect(() => {
    if (status !== 'saved') return;
    const timer = setTimeout(() => setStatus('idle'), SAVED_SIGN_MS);
    return () => clearTimeout(timer);
  }, [status]);

  const run = async (task: () => Promise<Status>, failure: string, tag?: string) => {
    // The ref changes at once, while the status in this closure stays old until the next render,
    // so two quick presses cannot both get through.
    if (isBusy.current) return;
    isBusy.current = true;
    setStatus('busy');
    // The catch makes a rejected task resolve as well, so the lock below is released after a
    // failure too.
    const outcome = await task().catch((cause): Status => {
      logger.error(new Error(failure, { cause }), tag);
      showToast(t('something_went_wrong'));
      return 'idle';
    });
    isBusy.current = false;
    setStatus(outcome);
  };

  return {
    status,
    share: ({ thumbnail_url, canonical_uid }: HistoryEntry) =>
      run(
        async () => {
          const share = await prepareMarkedPicture(getCdnDownloadUrl(thumbnail_url));
          // Preparing the picture gives a function that opens the share, and the event is logged
          // only when that resolves to something truthy.
          if (await share()) {
            logSharedMemory({ contentType: 'image', destination: 'system', moment: canonical_uid });
          }
          return 'idle';
        },
        'Error sharing memory',
        'useShareMoment',
      ),
    download: ({ thumbnail_url, video_url }: HistoryEntry) =>
      run(async () => {
        await saveMomentToGallery({
          thumbnail_url: getCdnDownloadUrl(thumbnail_url),
          video_url: video_url && getVideoCdnDownloadUrl(video_url),
        });
        return 'saved';
      }, 'Failed to download captured image to DCIM folder'),
  };
}
