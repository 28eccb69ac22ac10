import type { MomentOverlay } from '../../captions/display/momentOverlay';
import type { MediaToUpload } from '../../media/mediaToUpload';
import type { CaptureAnalytics } from '../../telemetry/events/sentPhoto';

export type UploadStatus =
  /** Waits in the upload queue. */
  | 'queued'
  | 'uploading'
  /** The server has it, but its copy has not come back yet. */
  | 'uploaded'
  /** Waits for its sender to retry or delete it. */
  | 'error'
  /** The app was closed while it was on its way, or the answer got lost: the server has to say whether it arrived. */
  | 'awaiting_reconciliation'
  /** Shown nowhere any more; the next start deletes it with its files. */
  | 'pending_deletion';

/** A moment sent from this phone, until its copy comes back from the server. Known by its `md5`. */
export interface LocalMoment {
  canonical_uid: null;
  /** By the phone's clock. Plain, since it is kept as JSON. */
  date: { seconds: number; nanoseconds: number };
  thumbnail_url: string;
  user: string;
  caption?: string;
  overlays?: MomentOverlay[];
  video_url?: string;
  upload_status: UploadStatus;
  md5: string;
  media_to_upload: MediaToUpload;
  recipients: string[];
  analytics_data: CaptureAnalytics;
  /** How often its sender tried again. */
  retry_attempts: number;
  /** How many starts of the app it has lived through. */
  persisted_count: number;
  group_id?: string | null;
  /** Milliseconds of a clock that nobody sets back. */
  upload_start_time?: number;
  /** Its sender knows that it failed. */
  failure_shown?: boolean;
  /** The server refused it for good. */
  abusive_content?: boolean;
}
