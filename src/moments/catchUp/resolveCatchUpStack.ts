import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryEntry } from '../store/historyEntry';

/** Which moments are new to somebody. All times are in milliseconds. */
interface CatchUpWindow {
  /** What came up to then was seen. Missing for whoever catches up for the first time. */
  lastSeenMs?: number;
  /** What came later waits for the next time. */
  upperBoundMs: number;
  currentUserUid: string;
  accountCreatedAtMs?: number;
}

/** Whether there is something to catch up on, decided once for each request. */
export type CatchUpResolution =
  | ({
      shouldOpenCatchUp: true;
      /** Oldest first. */
      moments: readonly HistoryEntry[];
      newestMomentTimestampMs: number;
    } & CatchUpWindow)
  | {
      shouldOpenCatchUp: false;
      fallbackReason: 'gate_disabled' | 'no_cached_moment' | 'no_eligible_moments';
    };

export interface CatchUpInputs extends Pick<CatchUpWindow, 'currentUserUid' | 'accountCreatedAtMs'> {
  enabled: boolean;
  /** What the home-screen widget shows. */
  cachedMoment: HistoryEntry | null;
  /** What the history shows, newest first. */
  historyMoments: readonly HistoryEntry[];
}

interface Request extends CatchUpInputs, Pick<CatchUpWindow, 'lastSeenMs'> {
  /** When the moment was sent with which the widget opened the app. */
  latestMomentTimestampMs?: number;
}

export function isInCatchUpWindow(moment: HistoryEntry, window: CatchUpWindow): boolean {
  const { lastSeenMs = 0, upperBoundMs, currentUserUid, accountCreatedAtMs = 0 } = window;
  const time = momentTimestampMillis(moment.date);
  return (
    moment.user !== currentUserUid && time > Math.max(lastSeenMs, accountCreatedAtMs) && time <= upperBoundMs
  );
}

export function resolveCatchUpStack(request: Request): CatchUpResolution {
  const { enabled, cachedMoment, historyMoments, latestMomentTimestampMs } = request;
  const { lastSeenMs, currentUserUid, accountCreatedAtMs } = request;
  if (!enabled) return { shouldOpenCatchUp: false, fallbackReason: 'gate_disabled' };

  const cachedMs = cachedMoment ? momentTimestampMillis(cachedMoment.date) : undefined;
  const isFirstRun = lastSeenMs === undefined;
  const upperBoundMs = isFirstRun ? cachedMs : (latestMomentTimestampMs ?? cachedMs);
  if (upperBoundMs === undefined) return { shouldOpenCatchUp: false, fallbackReason: 'no_cached_moment' };

  const window: CatchUpWindow = { lastSeenMs, upperBoundMs, currentUserUid, accountCreatedAtMs };
  const cached = cachedMoment ? [cachedMoment] : [];
  const moments = isFirstRun ? cached : listNewMoments(historyMoments, cached, window);
  const newest = moments.at(-1);
  if (!newest) return { shouldOpenCatchUp: false, fallbackReason: 'no_eligible_moments' };
  const newestMomentTimestampMs = momentTimestampMillis(newest.date);
  return { shouldOpenCatchUp: true, moments, newestMomentTimestampMs, ...window };
}

/** Oldest first. The history's copy of a moment wins over the widget's. */
function listNewMoments(history: readonly HistoryEntry[], cached: HistoryEntry[], window: CatchUpWindow) {
  const isNew = (moment: HistoryEntry) => isInCatchUpWindow(moment, window);
  const found = history.filter(isNew);
  const isMissing = ({ canonical_uid: uid }: HistoryEntry) =>
    !found.some((other) => other.canonical_uid === uid);
  return [...found, ...cached.filter((moment) => isNew(moment) && isMissing(moment))].sort(
    (a, b) => momentTimestampMillis(a.date) - momentTimestampMillis(b.date),
  );
}
