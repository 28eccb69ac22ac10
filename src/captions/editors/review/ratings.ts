import { MAX_STARS } from '../../display/review/Stars';

// `position` is that of the finger on the row of stars, from 0 at its beginning to 1 at its end.

/** A finger that slides can also take the rating back. */
export function calculateRating(position: number) {
  'worklet';
  const halves = Math.round(position * MAX_STARS * 2 + 0.2);
  return Math.min(Math.max(halves / 2, 0), MAX_STARS);
}

/** Half a star for a tap on its left half, all of it for one on its right. */
export function calculateRatingFromStarIndex(position: number) {
  'worklet';
  const halves = Math.ceil(position * MAX_STARS * 2);
  return Math.min(Math.max(halves / 2, 0.5), MAX_STARS);
}
