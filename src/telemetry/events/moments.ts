/*
 * Defines the events in the life of a moment: failed uploads and retries, history screens,
 * viewing, sharing, reactions, and the prompts and advertisements around them. Most builders
 * rename or fill in values, while a few hand the caller's object on unchanged, so there the type
 * itself fixes the parameter names. Upload failures take a path of their own through a switch on
 * the media type. The friend card is the one event with state: a module-wide time that holds back
 * repeats.
 */
import { logger } from '../../core/logger';
import { type MediaType, MediaTypes } from '../../core/mediaTypes';
import { both, listed, readOperations } from '../delivery';
import { event } from '../event';

type Maybe<Value> = Value | null | undefined;
type MomentOrigin = 'friend' | 'group_history' | 'group_conversation_only';

/**
 * Turns the single positional string into a named parameter for events that tell nothing but the
 * moment. It is passed by value at load time, so it must be defined before them.
 */
const aboutMoment = (moment: string) => ({ moment });

// Taking and sending; `logSentPhoto` has a file of its own
export const logCapturedBeforeFriends = event('captured_before_friends', listed);
export const logPickedRecipients = event('picked_recipients', listed);

/**
 * Only the media is required. The other fields may be left out when the failure happened before
 * they were known, and they then go out as undefined, except for the ambiguity flag.
 */
export interface UploadFailure {
  mediaToUpload: { type: MediaType; fileSize?: Maybe<number> };
  uploadDuration?: number;
  /** The server may have the moment all the same. */
  wasStatusAmbiguous?: boolean;
  errorCode?: string | number;
  errorMessage?: string;
  errorName?: string;
  persistedCount?: number;
  retryAttempts?: number;
}

/**
 * A missing wasStatusAmbiguous is sent as false, so ambiguous_status is present on each failure.
 * failedMedia can be defined further down because function declarations are hoisted.
 */
export const logUploadFailure = event('upload_failure', both, (failure: UploadFailure) => ({
  ambiguous_status: failure.wasStatusAmbiguous ?? false,
  persisted_count: failure.persistedCount,
  error_name: failure.errorName,
  error_desc: failure.errorMessage,
  error_code: failure.errorCode,
  duration: failure.uploadDuration,
  retry_attempts: failure.retryAttempts,
  ...failedMedia(failure.mediaToUpload),
}));

/**
 * The file size is reported for videos alone; an image's fileSize is dropped even when the caller
 * gives it.
 */
function failedMedia({ type, fileSize }: UploadFailure['mediaToUpload']) {
  switch (type) {
    case MediaTypes.cameraRollImage:
    case MediaTypes.capturedImage:
      return { content_type: 'image' };
    case MediaTypes.capturedVideo:
      return { content_type: 'video', video_file_size: fileSize };
    // A media type added without a case here fails to compile at satisfies never. A value that
    // slips past the types at runtime is logged and then throws, so no parameters are built for
    // that failure.
    default:
      logger.error(new Error('Media type is not supported'));
      throw new Error(`Exhaustive check failed for media type ${type satisfies never}`);
  }
}

export const logUploadRetry = event('upload_failure_retry', both, (attempt: number) => ({ attempt }));
export const logSuccessfulReconciliation = event(
  'successful_reconciliation',
  both,
  (status_before_reconciliation: string, action: string) => ({ status_before_reconciliation, action }),
);

// History
export const logOpenedHistory = event('opened_history', listed);
export const logOpenedHistoryToday = event('opened_history_today', listed);
export const logOpenedHistoryGrid = event('opened_history_grid', listed);
export const logOpenedMomentFromGrid = event('opened_moment_from_grid', both);

/**
 * The shortest time between two counted showings. After one at 1000 ms, a call at 1400 is dropped
 * and a call at 1500 counts, since the comparison is strict.
 */
const FRIEND_CARD_PAUSE_MILLIS = 500;
const friendCardShown = event('history_friend_card_shown', listed);
/**
 * Shared by all callers in the module, not kept per card. Starting at 0 lets the first call
 * through, because the current time in milliseconds is far above the pause.
 */
let friendCardShownAt = 0;

/** The card draws itself many times over while it is on screen; that counts as once. */
export function logHistoryFriendCardShown() {
  const now = Date.now();
  if (now - friendCardShownAt < FRIEND_CARD_PAUSE_MILLIS) return;
  // Set only for a counted showing; dropped calls don't move it, so the pause runs from the last
  // event sent.
  friendCardShownAt = now;
  friendCardShown();
}

export const logAndroidHistoryV4FirstPage = event(
  'android_history_v4_first_snapshot',
  readOperations,
  (status: 'success' | 'error', has_window: boolean, returned_moments?: number, response_time?: number) => ({
    status,
    has_window,
    returned_moments,
    response_time,
  }),
);
export const logAndroidHistoryV4Paginated = event(
  'android_history_v4_paginated',
  readOperations,
  (status: 'success' | 'error', returned_moments?: number, reached_end?: boolean) => ({
    status,
    returned_moments,
    reached_end,
  }),
);

// One moment
export const logViewedMoment = event(
  'viewed_moment',
  listed,
  (viewed: {
    /**
     * The object is sent as it stands, so renaming one of these fields renames the event's
     * parameter too.
     */
    source: 'history' | 'gallery' | 'catch_up' | 'conversation';
    origin: MomentOrigin;
    moment: string;
    group?: Maybe<string>;
  }) => viewed,
);
export const logDeletedMoment = event('deleted_moment', both, (moment: string, delete_globally: boolean) => ({
  moment,
  delete_globally,
}));
export const logSharedMoment = event('shared_moment', both);
export const logReportedMoment = event('report_moment', both);
export const logSharedMemory = event(
  'shared_memory',
  listed,
  (shared: { contentType: string; destination: string; moment: string; activityType?: Maybe<string> }) => ({
    content_type: shared.contentType,
    destination: shared.destination,
    moment: shared.moment,
    activity_type: shared.activityType,
  }),
);
export const logOpenedMomentActivity = event(
  'opened_moment_activity',
  listed,
  (activity_count: string | number) => ({ activity_count }),
);
export const logOpenedChat = event('opened_chat', both, aboutMoment);

// Reactions
export const logExpandedReactions = event('expanded_reactions', both, aboutMoment);
/**
 * A missing intensity is sent as 0 and makes is_super false; any value above 0, such as 0.5, makes
 * it true. Several neighbouring arguments are strings, so check their order at the call.
 */
export const logSentReaction = event(
  'sent_reaction',
  listed,
  (
    reaction: string,
    source: 'quick_picker' | 'expanded_picker',
    intensity: Maybe<number>,
    moment: string,
    origin: MomentOrigin,
    group?: Maybe<string>,
    location?: Maybe<string>,
  ) => ({
    reaction,
    moment,
    source,
    intensity: intensity ?? 0,
    is_super: (intensity ?? 0) > 0,
    origin,
    group,
    location,
  }),
);
export const logViewedReactions = event(
  'viewed_reaction',
  listed,
  (moment: string, reactions_count: number, from_notification: boolean) => ({
    reactions_count,
    moment,
    from_notification,
  }),
);

// Store review and advertisements
export const logPromptedForStoreReview = event(
  'prompted_for_store_review',
  listed,
  ({ momentsCount }: { momentsCount: number }) => ({ moments_count: momentsCount }),
);
export const logReportedAd = event(
  'reported_ad',
  both,
  (ad: {
    /**
     * These names go out unchanged as parameters, unlike the renamed fields of logSharedMemory.
     */
    reason: string;
    network?: Maybe<string>;
    placementId?: Maybe<string>;
    crid?: Maybe<string>;
    auctionId?: Maybe<string>;
  }) => ad,
);
