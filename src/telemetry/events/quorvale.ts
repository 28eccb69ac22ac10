/*
 * Defines the events of the weekly posts, from opening and the welcome through permissions,
 * picking and posting to the feed, reactions and comments. One factory makes them all, so each
 * event demands the same two fields about the week and goes out through the listed delivery. The
 * objects are passed on untouched, which is why the types use snake_case: they are the parameter
 * names.
 */
import { listed } from '../delivery';
import { event } from '../event';

interface Week {
  /** Where the weekly posts were opened from. */
  presentation_source: string | null;
  /**
   * Required on each event, as is presentation_source, which may be null but can't be left out.
   */
  quorvale_key: string;
}

/**
 * Details adds the fields of one event to those of the week. With the default unknown the
 * intersection is just Week, so events without details need no type argument. Nothing is filtered
 * at runtime: extra fields on an object held in a variable pass the type check and are sent.
 */
const quorvaleEvent = <Details = unknown>(name: string) =>
  event(name, listed, (params: Week & Details) => params);

export const logQuorvaleOpened = quorvaleEvent<{ picking: boolean }>('quorvale_opened');
export const logQuorvaleBeganWelcome = quorvaleEvent('quorvale_began_welcome');
export const logQuorvaleCompletedWelcome = quorvaleEvent('quorvale_completed_welcome');

export const logQuorvaleBeganPhotoLibraryPermissions = quorvaleEvent(
  'quorvale_began_photo_library_permissions',
);
/**
 * The event name is worded differently from the began event, so a query matching on the longer
 * permissions name won't find this one.
 */
export const logQuorvaleCompletedPhotoLibraryPermissions = quorvaleEvent<{
  enabled: boolean;
  status: string;
}>('quorvale_done_photo_lib_perms');

export const logQuorvaleBeganPicking = quorvaleEvent('quorvale_began_picking');
export const logQuorvaleInitialLoadedPhotos = quorvaleEvent<{
  item_count: number;
  has_next_page: boolean;
  pagination_limit: number;
}>('quorvale_initial_loaded_photos');
export const logQuorvalePickedItems = quorvaleEvent<{ item_count: number; preview_step_enabled: boolean }>(
  'quorvale_picked_items',
);
export const logQuorvaleSkippedPicking = quorvaleEvent('quorvale_skipped_picking');

/**
 * Common to the began, posted and failed events, so an attempt can be followed with the same
 * item_count and retry fields.
 */
interface Post {
  item_count: number;
  retry: boolean;
}

export const logQuorvaleBeganPosting = quorvaleEvent<Post & { preview_step_enabled: boolean }>(
  'quorvale_began_posting',
);
/** `upload_duration` is in seconds. */
export const logQuorvalePosted = quorvaleEvent<Post & { upload_duration: number }>('quorvale_posted');
/**
 * failed_step is optional, so a failure can be logged without naming a step.
 */
export const logQuorvalePostFailed = quorvaleEvent<Post & { upload_duration: number; failed_step?: string }>(
  'quorvale_post_failed',
);
export const logQuorvalePostDeleted = quorvaleEvent<{ post_uid: string }>('quorvale_post_deleted');
export const logQuorvalePostReported = quorvaleEvent<{ post_uid: string; post_user_uid: string }>(
  'quorvale_post_reported',
);

export const logQuorvaleLoadedFeed = quorvaleEvent<{ has_posted: boolean; post_count: number }>(
  'quorvale_loaded_feed',
);
export const logQuorvaleReacted = quorvaleEvent<{ emoji: string; total_reaction_count: number }>(
  'quorvale_reacted',
);
export const logQuorvaleCommented = quorvaleEvent<{
  /** Whether it is the user's own post. */
  author: boolean;
  total_comment_count: number;
  length: number;
  reply: boolean;
}>('quorvale_commented');
export const logQuorvaleLikedComment = quorvaleEvent<{ liked: boolean; author: boolean }>(
  'quorvale_liked_comment',
);
export const logQuorvaleDeletedComment = quorvaleEvent<{ author: boolean }>('quorvale_deleted_comment');
export const logQuorvaleReportedComment = quorvaleEvent<{ author: boolean }>('quorvale_reported_comment');
