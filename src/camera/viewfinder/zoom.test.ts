/*
 * Checks the zoom levels, the pinch and the zoom button on one camera with a wide range below 1
 * and one without.
 */
import { getNextZoom, getPinchedZoom, getZoomLevels } from './zoom';

const wide = getZoomLevels({ minZoom: 0.5, maxZoom: 8 });
const plain = getZoomLevels({ minZoom: 1, maxZoom: 10 });

test('the neutral zoom is 1, or the nearest that the camera has', () => {
  expect(wide.neutralZoom).toBe(1);
  expect(getZoomLevels({ minZoom: 2, maxZoom: 4 }).neutralZoom).toBe(2);
  expect(getZoomLevels({ minZoom: 0.2, maxZoom: 0.8 }).neutralZoom).toBe(0.8);
});

test.each([
  [3, 1, plain, 10],
  [9, 1, plain, 10],
  [2, 1, plain, 5.5],
  [1, 4, plain, 4],
  [2 / 3, 4, plain, 1],
  [0.1, 4, plain, 1],
  [5 / 6, 1, wide, 0.75],
])('fingers at %d times their distance, from zoom %d', (scale, start, levels, zoom) => {
  // For scale 2 from zoom 1 on plain, the fingers are halfway to 3, so the zoom goes half of the
  // way from 1 to 10: 5.5.
  expect(getPinchedZoom(scale, start, levels)).toBeCloseTo(zoom);
});

test('the zoom button goes wide from neutral, and to neutral from everywhere else', () => {
  // 0.7 lies between the widest and neutral, so it goes wide as well.
  expect([1, 0.7, 0.5, 3.2].map((zoom) => getNextZoom(zoom, wide))).toEqual([0.5, 0.5, 1, 1]);
});
