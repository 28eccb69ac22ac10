import SparkMD5 from 'spark-md5';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { batchDeleteFiles, getDirectoryPath } from '../../core/files';
import { MediaTypes } from '../../core/mediaTypes';
import {
  androidUploadThumbnailImageQuality,
  androidUploadUseWebpThumbnail,
} from '../../core/remoteConfig/values';
import { generateMediaThumbnail } from '../../media/generateMediaThumbnail';
import { getFileExtension } from '../../media/getFileExtension';
import type { MediaToUpload } from '../../media/mediaToUpload';
import { toFileUri } from '../../media/toFileUri';
import { copyFile, makeDirectory, moveFile, readAsBase64 } from '../../native/files';
import type { CaptureAnalytics } from '../../telemetry/events/sentPhoto';
import { androidUploadThumbnailImageSize } from '../remoteValues';
import type { LocalMoment } from '../store/localMoment';

export interface UploadRequest {
  /** A picture from the photo library comes with its `crop` chosen. */
  mediaToUpload: MediaToUpload;
  /** Empty when the photo goes to all friends or to a group. */
  recipients: string[];
  /** The text of a text caption. */
  caption?: string;
  overlays?: MomentOverlay[];
  analyticsData: CaptureAnalytics;
  group_id: string | null;
}

/** Makes the moment of what somebody sends, with files of its own that outlive the camera's. */
export async function createLocalMoment(request: UploadRequest, user: string): Promise<LocalMoment> {
  const { mediaToUpload: media, recipients, caption, overlays, analyticsData, group_id } = request;
  const thumbnail = await generateMediaThumbnail(media, {
    size: androidUploadThumbnailImageSize(),
    quality: androidUploadThumbnailImageQuality(),
    format: androidUploadUseWebpThumbnail() ? 'webp' : 'jpeg',
  });
  const now = Date.now();
  // The time tells equal pictures apart, such as those of a covered lens that only carry words.
  const md5 = SparkMD5.hash(`${await readAsBase64(thumbnail.uri)}_${now}`);
  const files = await keepFiles(media, thumbnail.uri, md5, now);

  return {
    canonical_uid: null,
    date: { seconds: Math.floor(now / 1000), nanoseconds: (now % 1000) * 1_000_000 },
    user,
    caption,
    overlays,
    recipients,
    group_id,
    md5,
    thumbnail_url: files.thumbnail,
    video_url: media.type === MediaTypes.capturedVideo ? files.media : undefined,
    media_to_upload: withKeptFile(media, files.media),
    analytics_data: analyticsData,
    upload_status: 'queued',
    retry_attempts: 0,
    persisted_count: 0,
  };
}

async function keepFiles(media: MediaToUpload, thumbnailUri: string, md5: string, now: number) {
  const folder = getDirectoryPath('uploads');
  await makeDirectory(folder);
  const source = toFileUri(media.type === MediaTypes.capturedVideo ? media.croppedUri : media.uri);
  const kept = {
    media: `${folder}${md5}-${now}${getFileExtension(source)}`,
    thumbnail: `${folder}${md5}_thumbnail-${now}${getFileExtension(thumbnailUri) || '.jpg'}`,
  };
  try {
    await copyFile(source, kept.media).catch(failWith('Failed to persist media to uploads dir'));
    await moveFile(thumbnailUri, kept.thumbnail).catch(
      failWith('Failed to persist thumbnail to uploads dir'),
    );
  } catch (error) {
    // On a full phone the half that was written would only keep the next photo out as well.
    await batchDeleteFiles(Object.values(kept));
    throw error;
  }
  return kept;
}

const failWith = (message: string) => (cause: unknown) => {
  throw new Error(message, { cause });
};

const withKeptFile = (media: MediaToUpload, kept: string): MediaToUpload =>
  media.type === MediaTypes.capturedVideo
    ? { ...media, uri: toFileUri(media.uri), croppedUri: kept }
    : { ...media, uri: kept };
