/*
 * Hands a film file to another app or saves it to the phone's gallery, and logs every try with its
 * outcome. A native call that rejects is logged, shown as a toast and turned into false, so the
 * telemetry is written either way. The uri is split off from the location and campaign, and only
 * those two go into the event.
 */
import { buildConfig } from '../../core/buildConfig';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { saveToDCIMFolder } from '../../media/saveToGallery';
import { shareFile, shareToSnapchat, shareToStory } from '../../native/share';
import { showToast } from '../../native/toast';
import { logSharedTimeTravelVideo } from '../../telemetry/events/journal';

export type RewindShareDestination = 'messages' | 'instagram' | 'snapchat' | 'generic';

export interface RewindFile {
  uri: string;
  location: string;
  campaign?: string;
}

const MIME_TYPE = 'video/mp4';

/**
 * 'messages' has no branch of its own: it takes the same path as 'generic' and differs from it
 * only in the log.
 */
function share(uri: string, destination: RewindShareDestination): Promise<boolean> {
  if (destination === 'instagram') return shareToStory(uri, 'video', buildConfig.meta.appId);
  return destination === 'snapchat' ? shareToSnapchat(uri, MIME_TYPE) : shareFile(uri, MIME_TYPE);
}

/** Hands the film to another app. Who gives up on the way is told nothing. */
export async function shareRewindVideo({ uri, ...source }: RewindFile, destination: RewindShareDestination) {
  const success = await share(uri, destination).catch((cause) => {
    logger.error(new Error('Rewind share failed', { cause }));
    showToast(t('something_went_wrong'));
    return false;
  });
  logSharedTimeTravelVideo({ ...source, destination, success });
}

/** Keeps the film among the phone's own videos. Answers whether it is there. */
export async function saveRewindVideo({ uri, ...source }: RewindFile): Promise<boolean> {
  // Whatever the save resolves with is dropped; that it resolves at all counts as true.
  const success = await saveToDCIMFolder(uri).then(
    () => true,
    (cause) => {
      logger.error(new Error('Rewind save to gallery failed', { cause }));
      showToast(t('something_went_wrong'));
      return false;
    },
  );
  logSharedTimeTravelVideo({ ...source, destination: 'download', success });
  return success;
}
