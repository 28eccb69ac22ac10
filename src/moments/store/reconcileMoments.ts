import { Timestamp } from '../../native/documents';
import type { HistoryEntry } from './historyEntry';
import type { HistoryStateV2 } from './historyState';
import { compareDates } from './historyVisibility';
import type { LocalMoment } from './localMoment';

/** Two people can send the same picture, so the md5 alone finds nothing. */
const matchKey = ({ user, md5 }: { user: string; md5?: string }) => `${user}/${md5}`;

/** Whether the server's copy of what this phone sent was seen. */
export const isOnServer = ({ remoteByMd5 }: HistoryStateV2, moment: LocalMoment) =>
  matchKey(moment) in remoteByMd5;

function findLocalMoment({ localMoments }: HistoryStateV2, { md5, user }: HistoryEntry) {
  const local = md5 ? localMoments[md5] : undefined;
  return local?.user === user ? local : undefined;
}

/** Shows the files that are here already, at the place in the list where the photo stood so far. */
const withLocalFiles = (moment: HistoryEntry, local: LocalMoment): HistoryEntry => ({
  ...moment,
  thumbnail_url: local.thumbnail_url,
  video_url: local.video_url ?? moment.video_url,
  // By the clock of a phone that is ahead, it would stay above all that friends send from now on.
  date:
    compareDates(local, moment) > 0 ? moment.date : new Timestamp(local.date.seconds, local.date.nanoseconds),
  upload_status: 'uploaded',
  persisted_count: local.persisted_count,
});

/**
 * Meets moments from the server with those that this phone sent, whose work is then done. Gives back what
 * to store; deleted moments are not among it.
 */
export function reconcileMoments(
  state: HistoryStateV2,
  moments: readonly HistoryEntry[],
): { state: HistoryStateV2; arrived: HistoryEntry[] } {
  if (moments.length === 0) return { state, arrived: [] };
  const remoteByMd5 = { ...state.remoteByMd5 };
  const retired: Record<string, LocalMoment> = {};
  const arrived: HistoryEntry[] = [];
  for (const moment of moments) {
    const local = findLocalMoment(state, moment);
    if (local) retired[local.md5] = { ...local, upload_status: 'pending_deletion' };
    if (state.deletedMoments.has(moment.canonical_uid)) continue;
    if (moment.md5) remoteByMd5[matchKey(moment)] ??= moment.canonical_uid;
    arrived.push(local ? withLocalFiles(moment, local) : moment);
  }
  if (Object.keys(retired).length === 0) return { state: { ...state, remoteByMd5 }, arrived };
  return {
    state: {
      ...state,
      remoteByMd5,
      localMoments: { ...state.localMoments, ...retired },
      uploadQueue: state.uploadQueue.filter((md5) => !(md5 in retired)),
    },
    arrived,
  };
}
