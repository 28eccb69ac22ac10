/*
 * Pins the rounding of both gestures: a slide may end at zero, while a tap gives half a star at
 * least.
 */
import { calculateRating, calculateRatingFromStarIndex } from './ratings';

// In stars from the beginning of the row.
test.each([
  [0.1, 0, 0.5],
  [0.2, 0.5, 0.5],
  [0.7, 1, 1],
  [2.2, 2.5, 2.5],
  [2.6, 2.5, 3],
  [4.9, 5, 5],
  [-2, 0, 0.5],
  [7, 5, 5],
])('a finger at %d leaves %d stars after a slide, %d after a tap', (stars, slid, tapped) => {
  expect(calculateRating(stars / 5)).toBe(slid);
  expect(calculateRatingFromStarIndex(stars / 5)).toBe(tapped);
});
