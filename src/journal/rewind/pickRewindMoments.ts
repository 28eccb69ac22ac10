import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import type { RewindEvent } from './rewindRecords';

/** Fewer make no film. */
export const MIN_MOMENTS_COUNT = 10;

export type RewindSource = Pick<
  HistoryEntry,
  'canonical_uid' | 'user' | 'date' | 'thumbnail_url' | 'group_id'
> & {
  video_url?: string | null;
};

/** One picture of the film. */
export interface RewindMoment {
  canonical_uid: string;
  thumbnailUrl: string;
  /** In milliseconds since 1970. */
  date: number;
  senderUid: string;
  groupId?: string | null;
}

/** Whether the history shows a moment. */
export type IsShown = (moment: Pick<RewindSource, 'canonical_uid' | 'user' | 'group_id'>) => boolean;

interface Choice {
  event: RewindEvent;
  authUserId: string;
  count: number;
}

/** Any moments that the film may show, at least half of them the user's own as long as there are enough. */
export function pickRewindMoments(
  moments: readonly RewindSource[],
  { event, authUserId, count }: Choice,
): RewindSource[] {
  const shuffled = moments
    .filter(allowsMoment(event, authUserId))
    .map((moment) => ({ moment, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ moment }) => moment);
  const own = shuffled.filter(({ user }) => user === authUserId);
  const others = shuffled.filter(({ user }) => user !== authUserId);
  const ownCount = Math.max(Math.floor(count / 2), count - others.length);
  return [...own.slice(0, ownCount), ...others].slice(0, count);
}

function allowsMoment({ playbackConfig }: RewindEvent, authUserId: string) {
  const { momentUids = [], userUids = [], limitToCurrentUser } = playbackConfig;
  const senders = limitToCurrentUser ? [authUserId] : userUids;
  const isAmong = (list: readonly string[], uid: string) => list.length === 0 || list.includes(uid);
  return ({ canonical_uid, user, thumbnail_url, video_url }: RewindSource) =>
    Boolean(thumbnail_url) &&
    // Friends' videos stay theirs.
    (!video_url || user === authUserId) &&
    isAmong(momentUids, canonical_uid) &&
    isAmong(senders, user);
}

/** In the order in which they were sent. */
export const finalizeRewindPicks = (picks: readonly RewindSource[]): RewindMoment[] =>
  picks
    .map(({ canonical_uid, thumbnail_url, date, user, group_id }) => ({
      canonical_uid,
      thumbnailUrl: thumbnail_url,
      date: momentTimestampMillis(date),
      senderUid: user,
      groupId: group_id,
    }))
    .sort((a, b) => a.date - b.date);
