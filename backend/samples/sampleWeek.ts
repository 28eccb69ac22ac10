/*
 * Shares six chosen photos as one person's current week and comments on the last of them. The
 * place of a number in PHOTOS is its day, which sets both the date and the hour of the item.
 */
import { DateTime } from 'luxon';
import { getPickingWeek } from '../../src/quorvale/store/pickingWeek';
import type { Backend } from '../backend';
import { quorvaleIn } from '../quorvale';

const HOUR = 60 * 60 * 1000;
/** Of `/photos`, one for each day until Saturday. */
const PHOTOS = [520, 532, 517, 514, 511, 562];

/** Lets somebody have shared the week in photos. */
export function addSampleWeek(backend: Backend, user: string) {
  const { pickingStart, isoYear, isoWeek } = getPickingWeek(DateTime.now());
  // Each photo comes a day and an hour after the one before: photo 520 at 9 hours past
  // pickingStart, photo 532 at 34, and photo 562 at 134.
  const items = PHOTOS.map((photo, day) => {
    const address = `${backend.url}/photos/${photo}.jpg`;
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
  // The items built above have no uid, so it is read from the post that add returns.
  const last = post.items.at(-1)?.uid ?? '';
  quorvale.addComment(post, { user, body: 'Best Saturday in ages', post_item_uid: last });
}
