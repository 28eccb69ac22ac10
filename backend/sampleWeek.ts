/*
 * Adds a shared week of six photos for one person, with a comment on the last. The week comes from
 * getPickingWeek, and the stored post that add returns supplies the item id for the comment.
 */
import { DateTime } from 'luxon';
import { getPickingWeek } from '../src/quorvale/store/pickingWeek';
import type { Backend } from './backend';
import { quorvaleIn } from './quorvale';

const HOUR = 60 * 60 * 1000;

/** Lets somebody have shared the week in photos. */
export function addSampleWeek(backend: Backend, user: string) {
  const { pickingStart, isoYear, isoWeek } = getPickingWeek(DateTime.now());
  // Day 0 gives photo 500, taken 9 hours after pickingStart; day 5 gives photo 535, taken 5 * 24 +
  // 14 = 134 hours after it.
  const items = Array.from({ length: 6 }, (_, day) => {
    const address = `${backend.url}/photos/${500 + 7 * day}.jpg`;
    return {
      main_url: address,
      thumbnail_url: address,
      creation_date: pickingStart + day * 24 * HOUR + (9 + day) * HOUR,
      width: 540,
      height: 540,
    };
  });
  const week = { year: isoYear, week_of_year: isoWeek, tagged_users: [] };
  const quorvale = quorvaleIn(backend);
  const { post } = quorvale.add(user, { ...week, items }, Date.now() - 2 * HOUR);
  const last = post.items.at(-1)?.uid ?? '';
  quorvale.addComment(post, { user, body: 'Best Saturday in ages', post_item_uid: last });
}
