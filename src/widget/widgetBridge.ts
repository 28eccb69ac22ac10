import type { z } from 'zod';
import { isRefusal } from '../core/ensureDone';
import { logger } from '../core/logger';
import { groupsFeatureMode } from '../core/remoteConfig/values';
import { withDefaultRetry } from '../core/retry';
import { ServerRefusal, serverFunction } from '../core/serverFunction';
import { userPreferences } from '../core/stores/userPreferences';
import { momentTimestampMillis } from '../core/timestamps';
import { getCurrentUser } from '../native/auth';
import { createQueue } from '../native/createQueue';
import { sharedStorage } from '../native/sharedStorage';
import { fetchUserByUidWithCache } from '../people/fetchUser';
import type { User } from '../people/users';
import * as contract from './contract';

/** What the home-screen widget and the app share. */
export const WIDGET_SHARED_STORAGE_KEYS = {
  LATEST_MOMENT: 'appData',
  IS_ONBOARDING: 'onboarding',
  FRIENDS: 'friends',
  FRIENDS_OBJECTS: 'friendsObjects',
  OUTGOING_FRIEND_REQUESTS: 'outgoingFriendRequests',
  OUTGOING_FRIEND_REQUESTS_OBJECTS: 'outgoingFriendRequestsObjects',
  STREAK_VISIBLE: 'streakVisible',
  STREAK: 'streak',
  SELECTED_WIDGET_FRAME: 'selectedWidgetFrame',
} as const;

interface MomentContent {
  canonical_uid: string;
  /** The sender. */
  user: string;
  video_url?: string;
  caption?: string;
  overlays?: unknown[];
  md5?: string;
}

/** The moment that the widget shows, with its sender, as it lies in the shared storage. */
export interface WidgetLatestMoment extends MomentContent {
  image: string;
  date: { seconds: number; nanoseconds: number };
  phone?: string;
  first_name: string;
  last_name?: string;
  profile_picture_url?: string | null;
  /** What arrived since the user last looked at the history. */
  missed_moments_count: number;
  group_id?: string | null;
}

const getLatestMomentV2 = serverFunction('getLatestMomentV2', contract.getLatestMomentV2);

type LatestMoment = z.output<typeof contract.getLatestMomentV2.reply>['data'][number];

/** Whether moments sent to groups are shown at all. */
export const areGroupMomentsVisible = () =>
  ['enabled', 'sync_enabled_no_creation'].includes(groupsFeatureMode());

/** Two refreshes at once would count the same moments twice. */
const enqueueRefresh = createQueue();

class RefreshFailure extends Error {
  constructor(
    readonly step: string,
    cause: unknown,
  ) {
    const { message, cause: reason } = cause instanceof Error ? cause : new Error(String(cause));
    super(`Failed to refresh widget: ${message}, cause: ${reason}`, { cause });
  }
}

/** One lost call would leave the widget as it was until the next push. Each further try queues anew. Never fails. */
const keepTrying = (work: () => Promise<void>) =>
  withDefaultRetry(() => enqueueRefresh(work), {
    shouldRetry: (error) => error instanceof RefreshFailure && !isRefusal(error.cause),
  }).catch((error) =>
    logger.error(error, error instanceof RefreshFailure ? `brivetWidgetRefresh-${error.step}` : undefined),
  );

/** Shows the latest moment on the home screen and counts what is new. Never fails. */
export const brivetWidgetRefresh = (): Promise<void> => keepTrying(() => refresh());

/**
 * Puts the latest moment that is left in the place of one that may no longer be seen. `seen` is the newest that the
 * user has looked at. Never fails.
 */
export const withdrawFromWidget = (
  isShown: (moment: WidgetLatestMoment) => boolean,
  seen: string | undefined,
): Promise<void> =>
  keepTrying(async () => {
    const isWithdrawn = (moment: WidgetLatestMoment | null) => moment !== null && !isShown(moment);
    if (!isWithdrawn(await readLatestMoment())) return;
    // What has come since is counted as ever.
    await refresh();
    const latest = await readLatestMoment();
    if (latest && isWithdrawn(latest)) await refresh(latest, seen);
  });

/** Counts no longer what may no longer be seen. Never fails. */
export const recountMissedMoments = (seen: string | undefined): Promise<void> =>
  enqueueRefresh(async () => {
    if (!(await readLatestMoment())?.missed_moments_count) return;
    const { missed_moments_count } = await askForLatestMoment(seen);
    await changeLatestMoment((stored) =>
      stored && stored.missed_moments_count > missed_moments_count
        ? { ...stored, missed_moments_count }
        : stored,
    );
  }).catch(logger.error);

export async function brivetWidgetClear(): Promise<void> {
  await Promise.all(Object.values(WIDGET_SHARED_STORAGE_KEYS).map((key) => sharedStorage.clear(key)));
}

const askForLatestMoment = (sync_token: string | undefined) =>
  getLatestMomentV2({
    should_count_missed_moments: true,
    last_fetch: 1,
    sync_token,
    include_group_moments: areGroupMomentsVisible(),
  });

async function refresh(withdrawn?: WidgetLatestMoment, seen?: string) {
  const uid = getCurrentUser()?.uid;
  if (!uid) return;
  let step = 'getLatestMomentV2-call';
  try {
    // The server calls the moment that it is asked with the latest, whoever may still see it.
    const sync_token = withdrawn ? undefined : (await readLatestMoment())?.canonical_uid;
    const answer = await askForLatestMoment(sync_token);
    const [moment] = answer.data;
    if (!moment && withdrawn) {
      await changeLatestMoment((stored) => (getCurrentUser()?.uid === uid ? null : stored));
    }
    if (!moment || answer.status === 304 || moment.canonical_uid === withdrawn?.canonical_uid) return;

    step = 'fetchUserByUidWithCache-call';
    const sender = await fetchUserByUidWithCache(moment.user);
    if (!sender) return;

    // Without a moment to begin with, the server counts all that there ever was.
    const left = withdrawn && seen ? (await askForLatestMoment(seen)).missed_moments_count : undefined;

    step = 'setSharedStorage';
    await changeLatestMoment((stored) => {
      // Nothing of somebody who has signed out meanwhile may come back.
      if (getCurrentUser()?.uid !== uid) return stored;
      console.log(`Widget Refreshed: ${new Date().toLocaleString()}. Sync token: ${sync_token}`);
      const latest = describeForWidget(moment, sender);
      // The history often has a moment first, and somebody may have looked at it there.
      const isSeen = momentTimestampMillis(latest.date) <= (userPreferences.getCatchUpLastSeen() ?? 0);
      const missed = stored?.missed_moments_count ?? 0;
      const count = withdrawn
        ? Math.min(missed, left ?? Math.max(0, missed - 1))
        : missed + answer.missed_moments_count;
      return { ...latest, missed_moments_count: isSeen ? 0 : count };
    });
  } catch (cause) {
    if (cause instanceof ServerRefusal) step = 'getLatestMomentV2-hasErrors';
    throw new RefreshFailure(step, cause);
  }
}

/** What the widget shows, or null. */
export async function readLatestMoment(): Promise<WidgetLatestMoment | null> {
  const text = await sharedStorage.get(WIDGET_SHARED_STORAGE_KEYS.LATEST_MOMENT, 'null');
  try {
    return JSON.parse(text);
  } catch (error) {
    console.log(`Error parsing currentLatestMoment: ${error}`);
    return null;
  }
}

/** When the newest moment was sent that the server has told this phone of, in seconds; 0 without one. */
export async function getLatestMomentTime(): Promise<number> {
  const latest = await enqueueRefresh(readLatestMoment);
  return latest?.date.seconds ?? 0;
}

/** Two changes at once would bring back what one of them replaced. */
const enqueueChange = createQueue();
const listeners = new Set<() => void>();

/** Tells whenever the widget shows something else, or counts anew what was missed. */
export function onLatestMomentChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Null leaves the widget with nothing to show. */
const changeLatestMoment = (change: (stored: WidgetLatestMoment | null) => WidgetLatestMoment | null) =>
  enqueueChange(async () => {
    const stored = await readLatestMoment();
    const latest = change(stored);
    if (latest === stored) return;
    if (latest) await sharedStorage.set(WIDGET_SHARED_STORAGE_KEYS.LATEST_MOMENT, JSON.stringify(latest));
    else await sharedStorage.clear(WIDGET_SHARED_STORAGE_KEYS.LATEST_MOMENT);
    for (const listener of listeners) listener();
  });

/** To be called once the user has seen what is new, up to a time in milliseconds. */
export const clearMissedMoments = (seenUpTo = Number.POSITIVE_INFINITY) =>
  changeLatestMoment((stored) =>
    stored?.missed_moments_count && Math.floor(momentTimestampMillis(stored.date)) <= seenUpTo
      ? { ...stored, missed_moments_count: 0 }
      : stored,
  );

const describeForWidget = (
  { thumbnail_url, date, ...moment }: LatestMoment,
  { phone, first_name, last_name, profile_picture_url }: User,
): Omit<WidgetLatestMoment, 'missed_moments_count'> => ({
  canonical_uid: moment.canonical_uid,
  video_url: moment.video_url,
  image: thumbnail_url,
  date: { seconds: date._seconds, nanoseconds: date._nanoseconds },
  caption: moment.caption,
  user: moment.user,
  phone,
  first_name,
  last_name,
  profile_picture_url,
  overlays: moment.overlays,
  md5: moment.md5,
  group_id: moment.group_id,
});
