import type { z } from 'zod';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import type { LibraryPhoto } from '../../native/deviceTypes';
import { logQuorvalePosted, logQuorvalePostFailed } from '../../telemetry/events/quorvale';
import * as contract from '../contract';
import { keepSendingOnce } from '../keepSending';
import { fetchQuorvalePosts } from '../quorvalePosts';
import type { PickingWeek } from '../store/pickingWeek';
import { QuorvaleUploadError } from './quorvaleUploadError';
import { getRenditionConfig, uploadPhoto } from './uploadPhoto';

const callPostQuorvale = serverFunction('postQuorvale', contract.postQuorvale);

type PostedItem = z.input<typeof contract.postQuorvale.payload>['items'][number];

interface Options {
  photos: readonly LibraryPhoto[];
  uid: string;
  week: PickingWeek;
  /** Photos that are in storage already, by `uri`. Give a second try the same map, and it only sends the rest. */
  uploaded: Map<string, PostedItem>;
  /** What analytics know of this post. */
  report: { presentation_source: string | null; quorvale_key: string; retry: boolean };
}

/** Shares the week in photos, all of them or none. Fails with a `QuorvaleUploadError`. */
export async function postQuorvale({ photos, uid, week, uploaded, report }: Options): Promise<void> {
  const startedAt = Date.now();
  const describe = () => ({
    ...report,
    item_count: photos.length,
    upload_duration: (Date.now() - startedAt) / 1000,
  });
  try {
    const items = await uploadAll(photos, uid, uploaded);
    await keepSendingOnce(uid, {
      call: () =>
        callPostQuorvale({ year: week.isoYear, week_of_year: week.isoWeek, items, tagged_users: [] }),
      async look() {
        const own = (await fetchQuorvalePosts(week)).posts.find(({ user }) => user === uid);
        return own?.items.map(({ mainUrl }) => mainUrl).join() === items.map((item) => item.main_url).join();
      },
    });
    logQuorvalePosted(describe());
  } catch (cause) {
    const error =
      cause instanceof QuorvaleUploadError
        ? cause
        : new QuorvaleUploadError(
            `Unexpected error during Quorvale upload: ${cause}`,
            'posting_to_database',
            {
              cause,
            },
          );
    logQuorvalePostFailed({ ...describe(), failed_step: error.step });
    throw error;
  }
}

/** Waits for every photo, also when one has failed: what has arrived need not be sent again. */
async function uploadAll(photos: readonly LibraryPhoto[], uid: string, uploaded: Map<string, PostedItem>) {
  const config = getRenditionConfig();
  const outcomes = await Promise.allSettled(
    photos.map(async (photo) => {
      const item = uploaded.get(photo.uri) ?? (await uploadPhoto(photo, uid, config));
      uploaded.set(photo.uri, item);
      return item;
    }),
  );
  const failures = outcomes.filter((outcome) => outcome.status === 'rejected').map(({ reason }) => reason);
  for (const failure of failures) logger.error(failure);
  if (failures.length > 0) throw failures[0];
  return outcomes.flatMap((outcome) => (outcome.status === 'fulfilled' ? outcome.value : []));
}
