/*
 * Loads the moments of an event's time range and has the picker choose among them. In full mode
 * one read of the range supplies them all. In sample mode the phone's own moments come first, and
 * the server is asked to fill the share of the range that they don't span. Either way the picks
 * end up sorted by date.
 */
import { fetchMomentsByDateRange } from '../../core/paths';
import { DeserializedFirestoreTimestampSchema, momentTimestampMillis } from '../../core/timestamps';
import { Timestamp } from '../../native/documents';
import { getSampledMoments } from './getSampledMoments';
import {
  finalizeRewindPicks,
  type IsShown,
  MIN_MOMENTS_COUNT,
  pickRewindMoments,
  type RewindMoment,
  type RewindSource,
} from './pickRewindMoments';
import type { RewindEvent } from './rewindRecords';
import { getTimeRange } from './rewindSchedule';

const DEFAULT_MAX_MOMENTS_COUNT = 120;

interface Picks {
  picks: RewindMoment[];
  /** False when the server was needed and gave no answer, so that the phone's own moments have to do. */
  isWhole: boolean;
}

/** Picks the moments of a film among all that the user can see of its time. */
export async function fetchRewindMoments(
  event: RewindEvent,
  authUserId: string,
  isShown: IsShown,
): Promise<Picks> {
  const { startDate, endDate } = getTimeRange(event);
  const [start, end] = [startDate.toMillis(), endDate.toMillis()];
  const count = event.playbackConfig.momentCount ?? DEFAULT_MAX_MOMENTS_COUNT;
  // Hidden moments go before the choice, so they take none of the places.
  const pick = (moments: readonly RewindSource[], most: number) =>
    pickRewindMoments(moments.filter(isShown), { event, authUserId, count: most });
  const read = (source: 'default' | 'cache') =>
    fetchMomentsByDateRange<RewindSource>({
      uid: authUserId,
      start: Timestamp.fromMillis(start),
      end: Timestamp.fromMillis(end),
      options: { source },
    });
  if (event.fetchMode === 'full') {
    const { moments, fromCache } = await read('default');
    return { picks: finalizeRewindPicks(pick(moments, count)), isWhole: !fromCache };
  }

  // A long time has more moments than anybody wants to load, so the server gives some of those that this phone lacks.
  const { moments: held } = await read('cache').catch(() => ({ moments: [] }));
  const times = held.map(({ date }) => momentTimestampMillis(date));
  // Starting from `start` makes an empty phone come out as newest = oldest = start, hence a
  // coverage of 0 and a sample for the full count.
  const newest = times.reduce((a, b) => Math.max(a, b), start);
  const oldest = times.reduce((a, b) => Math.min(a, b), newest);
  // The share of the range between the oldest and newest held moment. Held moments from day 15 to
  // day 27 of 30 days cover 0.4, so of 120 places 48 go to the phone and 72 to the server. An
  // empty range counts as 0 instead of dividing by zero.
  const coverage = end > start ? Math.min((newest - oldest) / (end - start), 1) : 0;
  const picks = pick(held, Math.floor(count * coverage));
  const missing = Math.floor(count * (1 - coverage));
  if (missing === 0) return { picks: finalizeRewindPicks(picks), isWhole: true };
  try {
    const sample = await sampleFromServer({ start, end: held.length > 0 ? newest : end, count: missing });
    // The range asked for reaches up to the newest held moment, so the sample can contain moments
    // that are already picked.
    const isNew = ({ canonical_uid }: RewindSource) =>
      !picks.some((picked) => picked.canonical_uid === canonical_uid);
    const all = [...picks, ...pick(sample.filter(isNew), missing)];
    return { picks: finalizeRewindPicks(all), isWhole: true };
  } catch (error) {
    // Enough picks make a film even without the server; `isWhole: false` then keeps
    // `rewindMomentsOptions` from storing it.
    if (picks.length < MIN_MOMENTS_COUNT) throw error;
    return { picks: finalizeRewindPicks(picks), isWhole: false };
  }
}

async function sampleFromServer(range: {
  start: number;
  end: number;
  count: number;
}): Promise<RewindSource[]> {
  const moments = await getSampledMoments(range);
  return moments.map((moment) => ({
    ...moment,
    date: DeserializedFirestoreTimestampSchema.parse(moment.date),
  }));
}
