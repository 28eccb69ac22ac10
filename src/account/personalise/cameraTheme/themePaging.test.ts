/*
 * Checks how a drag and its release speed choose the page, and that this page stays within the
 * list.
 */
import { clampIndex, getDraggedPosition, getSnapIndex } from './themePaging';

const WIDTH = 260;

// In the third case a travel of -1300 moves the row from 780 to 1560, which is page 6; the limit
// of one page makes it 4.
test.each([
  ['a flick turns one page, even after a drag the other way', 3, -200, 150, 2],
  ['a release at no more than 100 units a second goes to the nearest', 3, 200, 100, 3],
  ['a long slow drag turns one page only', 3, -5 * WIDTH, 0, 4],
  ['the first page has none before it', 0, 300, 500, 0],
  ['a drag far past the first page comes back', 2, 9 * WIDTH, 0, 1],
  ['the last page has none after it', 13, -300, -500, 13],
])('%s', (_, page, travel, velocity, expected) => {
  const start = page * WIDTH;
  expect(getSnapIndex(start, getDraggedPosition(start, travel), WIDTH, velocity)).toBe(expected);
});

test('the row may be dragged past its ends, its middle stays within', () => {
  expect(getDraggedPosition(0, WIDTH)).toBeLessThan(0);
  expect([clampIndex(-3), clampIndex(20)]).toEqual([0, 13]);
});
