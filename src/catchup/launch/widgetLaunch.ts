import { logger } from '../../core/logger';
import { MMKVStorage } from '../../core/MMKVStorage';
import { isCatchUpAlwaysOpenDebugActive } from '../../core/remoteConfig/values';

/** A tap on the home-screen widget. */
export interface CatchUpWidgetLaunch {
  /** When the moment was sent that the widget shows. */
  momentDateMs: number;
  missedMomentsCount: number;
}

/** What a launch link asks to catch up on, or null when it asks for something else. */
export function parseCatchUpWidgetLaunch(link: string): CatchUpWidgetLaunch | null {
  let url: URL;
  try {
    url = new URL(link);
  } catch (cause) {
    logger.error(new Error('Failed to parse widget launch URL', { cause }), 'catchUp');
    return null;
  }
  if (url.host !== 'widget' || url.searchParams.get('type') !== 'catchup') return null;
  const momentDateMs = readCount(url.searchParams.get('moment_date_ms'));
  const missedMomentsCount = readCount(url.searchParams.get('missed_moments_count'));
  return momentDateMs && missedMomentsCount !== null ? { momentDateMs, missedMomentsCount } : null;
}

function readCount(text: string | null) {
  const count = text && /^\d+$/.test(text) ? Number(text) : null;
  return Number.isSafeInteger(count) ? count : null;
}

/** Whether the widget shows anything that the user hasn't seen. */
export function isCatchUpWidgetLaunchViable({ momentDateMs, missedMomentsCount }: CatchUpWidgetLaunch) {
  if (isCatchUpAlwaysOpenDebugActive()) return true;
  const lastSeenMs = MMKVStorage.userPreferences.getCatchUpLastSeen();
  return lastSeenMs === undefined ? missedMomentsCount > 0 : momentDateMs > lastSeenMs;
}

/** Whether the app was started to catch up: then the splash screen stays until the cards take its place. */
export function isCatchUpColdStartLaunch(initialLink: string | null): boolean {
  const launch = initialLink && parseCatchUpWidgetLaunch(initialLink);
  return launch ? isCatchUpWidgetLaunchViable(launch) : false;
}
