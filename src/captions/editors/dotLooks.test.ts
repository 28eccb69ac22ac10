/*
 * Checks the looks of whole rows of dots at once, at rest and halfway through a swipe, and where
 * the window stops near the ends.
 */
import { getDotLooks, getWindowCenter } from './dotLooks';

const getRow = (progress: number, total: number) =>
  Array.from({ length: total }, (_, index) => {
    // Rounded, so that floating point noise doesn't fail the exact comparison.
    const { scale, opacity } = getDotLooks(index, progress, total);
    return [Number(scale.toFixed(2)), Number(opacity.toFixed(2))];
  });
const hidden = [0, 0];

test('five dots are in view, smaller towards a row that goes on, and the active one is lit', () => {
  expect(getRow(0, 1)).toEqual([[1, 1]]);
  expect(getRow(1, 5)).toEqual([
    [1, 0.3],
    [1, 1],
    [1, 0.3],
    [1, 0.3],
    [1, 0.3],
  ]);
  expect(getRow(5, 10)).toEqual([
    hidden,
    hidden,
    hidden,
    [0.6, 0.3],
    [1, 0.3],
    [1, 1],
    [1, 0.3],
    [0.6, 0.3],
    hidden,
    hidden,
  ]);
  // Dot 1 is 1.5 from the middle: half shrunk, 1 - 0.4 × 0.5 = 0.8. Dot 0 ends the list and only
  // fades.
  expect(getRow(2.5, 10).slice(0, 6)).toEqual([
    [0.5, 0.15],
    [0.8, 0.3],
    [1, 0.65],
    [1, 0.65],
    [0.8, 0.3],
    [0.3, 0.15],
  ]);
});

test('the row stands still at its ends', () => {
  expect([0, 2, 5, 7, 9].map((progress) => getWindowCenter(progress, 10))).toEqual([2, 2, 5, 7, 7]);
  expect(getWindowCenter(3, 4)).toBe(1.5);
});
