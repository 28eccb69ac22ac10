import type { MomentOverlay } from '../../captions/display/momentOverlay';
import type { Timestamp } from '../../native/documents';

/** A moment that the server holds, in the history of everyone who may see it. */
export interface HistoryEntry {
  /** What the moment is known by everywhere. */
  canonical_uid: string;
  /** The sender. */
  user: string;
  date: Timestamp;
  thumbnail_url: string;
  video_url?: string;
  caption?: string;
  overlays?: MomentOverlay[];
  /** Of the sender's thumbnail; it finds the copy that the sending phone holds. */
  md5?: string;
  /** Absent or empty when it went to friends. */
  group_id?: string | null;
  /** Only where the files of the phone that sent it stand in for the server's. */
  upload_status?: 'uploaded';
  /** How many starts of the app it waited through before it was sent. */
  persisted_count?: number;
}
