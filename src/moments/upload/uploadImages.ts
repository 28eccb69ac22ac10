import { randomUUID } from 'expo-crypto';
import { DateTime } from 'luxon';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { imageStorageBucket } from '../../core/remoteConfig/values';
import { momentTimestampMillis } from '../../core/timestamps';
import { getFileExtension } from '../../media/getFileExtension';
import { toFileUri } from '../../media/toFileUri';
import { getDownloadUrl, uploadFile } from '../../native/storage';
import { getStreakUploadPayload, type StreakRecord } from '../../widget/streak';
import { imageUploadCacheControl, videoStorageBucket, videoUploadCacheControl } from '../remoteValues';
import type { LocalMoment } from '../store/localMoment';
import { postMoment } from './postMoment';

/**
 * Puts the moment's files into storage and posts it. Each step asks first whether it is still wanted:
 * whoever signs in next must not post the former user's photo.
 */
export async function uploadImages(
  { thumbnail_url, video_url, caption, recipients, md5, group_id, user, date }: LocalMoment,
  overlays: MomentOverlay[] | undefined,
  signal: AbortSignal,
): Promise<{ thumbnailSize: number; contentType: string; streak?: StreakRecord }> {
  const folder = `users/${user}/moments`;
  const extension = getFileExtension(thumbnail_url);

  const thumbnail = await store(signal, {
    bucket: imageStorageBucket(),
    path: `${folder}/thumbnails/${randomUUID()}${extension}`,
    uri: thumbnail_url,
    cacheControl: imageUploadCacheControl(),
  });
  const video =
    video_url &&
    (await store(signal, {
      bucket: videoStorageBucket(),
      path: `${folder}/videos/${randomUUID()}.mp4`,
      uri: toFileUri(video_url),
      cacheControl: videoUploadCacheControl(),
    }));

  const request = {
    thumbnail_url: thumbnail.url,
    caption,
    recipients,
    overlays,
    md5,
    ...(await getStreakUploadPayload(DateTime.fromMillis(momentTimestampMillis(date)))),
    ...(group_id && { group: { id: group_id, message_client_token: '' } }),
    ...(video && { video_url: video.url }),
  };
  assertWanted(signal);
  const { streak } = await postMoment(request);
  return {
    thumbnailSize: thumbnail.size,
    contentType: extension === '.webp' ? 'image/webp' : 'image/jpeg',
    streak,
  };
}

async function store(signal: AbortSignal, file: Parameters<typeof uploadFile>[0]) {
  assertWanted(signal);
  const { fullPath, size } = await uploadFile(file);
  return { url: await getDownloadUrl({ bucket: file.bucket, path: fullPath }), size };
}

function assertWanted({ aborted }: AbortSignal) {
  if (aborted) throw new Error('The upload was ended: its sender has signed out.');
}
