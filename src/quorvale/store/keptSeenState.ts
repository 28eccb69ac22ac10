/*
 * Carries the user's seen times from one run of the app to the next. readSeenState gives the start
 * values for the state, and useKeptSeenState writes them back whenever they change. Posts and
 * reactions are stored with their week and count only within it; the last seen comment has no
 * week.
 */
import { useEffect } from 'react';
import { z } from 'zod';
import { logger } from '../../core/logger';
import { cache } from '../../core/stores/cache';
import { isSameWeek, type PickingWeek } from './pickingWeek';
import type { KeptSeenState, QuorvaleState } from './quorvaleState';

const SeenTimesSchema = z.record(z.string(), z.number());

/** What the last run knew the user to have seen. In a new week, everything is new. */
export function readSeenState(week: PickingWeek): KeptSeenState {
  const posts = cache.getQuorvaleSeenPosts();
  const reactions = cache.getQuorvaleLastSeenReactions();
  const isOfWeek = (record: { isoWeek: number; isoYear: number } | null) =>
    record && isSameWeek(record, week);
  // For `seenPosts`, null and empty differ. Null, for no record or a damaged one, makes the first
  // load count all posts as seen; empty, for a record of another week, leaves them all new.
  return {
    lastSeenComment: cache.getQuorvaleLastSeenComment() ?? null,
    lastSeenReactions: (isOfWeek(reactions) && readTimes(reactions?.lastSeenReactions)) || {},
    seenPosts: posts && (isOfWeek(posts) ? readTimes(posts.seenPosts) : {}),
  };
}

/**
 * The stored value is checked as a whole: one time that isn't a number discards all of them.
 */
function readTimes(stored: unknown) {
  const { success, data, error } = SeenTimesSchema.safeParse(stored);
  if (success) return data;
  logger.error(new Error('Error parsing quorvale seen posts cache', { cause: error }));
  return null;
}

/** Keeps what the user has seen for the next run. */
export function useKeptSeenState({ week, lastSeenComment, lastSeenReactions, seenPosts }: QuorvaleState) {
  // The effects depend on the two numbers, so a new week object with the same week causes no
  // write.
  const { isoWeek, isoYear } = week;
  useEffect(() => {
    if (lastSeenComment !== null) cache.setQuorvaleLastSeenComment(lastSeenComment);
  }, [lastSeenComment]);
  useEffect(
    () => cache.setQuorvaleLastSeenReactions({ isoWeek, isoYear, lastSeenReactions }),
    [isoWeek, isoYear, lastSeenReactions],
  );
  useEffect(() => {
    // Null is not written, so that the next run can still tell that nothing was known.
    if (seenPosts) cache.setQuorvaleSeenPosts({ isoWeek, isoYear, seenPosts });
  }, [isoWeek, isoYear, seenPosts]);
}
