/*
 * Pins down the arithmetic behind paging, scrubbing and dismissing with plain numbers, without
 * rendering anything. Positions are fractional indexes into the photos, where 0 is the newest and
 * count - 1 the oldest.
 */
import {
  captionOpacityForMidX,
  dismissOffsetForDy,
  dismissScaleForOffset,
  pageScaleForMidX,
  thumbScaleOpacityForMidX,
} from './pageMotion';
import { focusCandidate, pagerSnapTarget, rubberBand, scrubberSnapTarget } from './pagerMotion';

// Positive velocity leads to higher indexes. A flick outweighs the nearer photo: 2.9 at -150 rests
// at 2, not 3. Targets stay within the photos, and an empty list gives 0.
test.each([
  ['slowly before the middle', pagerSnapTarget, 2.49, 0, 10, 2],
  ['slowly from the middle on', pagerSnapTarget, 2.5, 100, 10, 3],
  ['flicked to older photos', pagerSnapTarget, 2.1, 150, 10, 3],
  ['flicked to newer photos', pagerSnapTarget, 2.9, -150, 10, 2],
  ['flicked beyond the oldest', pagerSnapTarget, 9.4, 900, 10, 9],
  ['flicked beyond the newest', pagerSnapTarget, -0.2, -900, 10, 0],
  ['without any photo', pagerSnapTarget, 0.6, 0, 0, 0],
  ['a flicked strip', scrubberSnapTarget, 3, 1455, 10, 5],
  ['a strip flicked beyond its end', scrubberSnapTarget, 8, 3000, 10, 9],
])('photos released %s come to rest at a whole one', (_, snap, position, velocity, count, target) => {
  expect(snap(position, velocity, count)).toBe(target);
});

// With ten photos the last index is 9, so 10.5 is 1.5 too far and becomes 9 + 1.5 / 3 = 9.5.
test('beyond the ends photos follow the finger a third of the way', () => {
  expect([-1.5, 0, 4.2, 9, 10.5].map((position) => rubberBand(position, 10))).toEqual([-0.5, 0, 4.2, 9, 9.5]);
  expect([-0.9, 0.9].map((position) => rubberBand(position, 1))).toEqual([-0.3, 0.3]);
});

// Between 2.33 and 2.7 neither neighbour is near enough, so 2.34 gives null, as does an empty
// list.
test('a photo takes the focus when it is a third away, and at both ends at once', () => {
  const positions = [2.34, 2.33, 2.7, -1, 12];
  expect(positions.map((position) => focusCandidate(position, 10))).toEqual([null, 2, 3, 0, 9]);
  expect(focusCandidate(0, 0)).toBeNull();
});

// On a width of 400, 383.5 is 0.45875 of the width from the middle, so the scale is 1 - 0.35875 /
// 0.4 * 0.22 = 0.8027.
test('photos shrink to the sides and under a finger that draws them down', () => {
  expect([200, 567, -167, 383.5, 120].map((midX) => pageScaleForMidX(midX, 400))).toEqual(
    [1, 0.78, 0.78, 0.8027, 0.945].map((scale) => expect.closeTo(scale, 4)),
  );
  expect([200, 210, 220].map((midX) => captionOpacityForMidX(midX, 400))).toEqual([1, 0.5, 0]);
  expect([200, 100, 700].map((midX) => thumbScaleOpacityForMidX(midX, 400))).toEqual([1, 0.75, 0.5]);
  // A drag of 5 is still held at 0, because 10 * log2(10) is below 39; a drag of 20 gives 46.44 -
  // 39 = 7.44.
  const offsets = [5, 20, 75, 1000].map(dismissOffsetForDy);
  expect(offsets).toEqual([0, 7.44, 24.22, 60.73].map((offset) => expect.closeTo(offset, 2)));
  expect(offsets.map(dismissScaleForOffset)).toEqual(
    [1, 0.95, 0.839, 0.595].map((scale) => expect.closeTo(scale, 3)),
  );
});
