/*
 * Checks the square cut from a wide and a tall picture, with the part in view inside the picture,
 * beyond its edges or not square.
 */
import { getSquareInside } from './getSquareInside';

const wide = { width: 400, height: 300 };
const tall = { width: 300, height: 400 };

// Each row holds the part in view and then the expected x, y and side. In the fifth, the centre is
// 10 + 375 / 2 = 197.5 and the side 300, so x is 197.5 - 150 = 47.5.
test.each([
  ['at rest', wide, [50, 0, 300, 300], [50, 0, 300]],
  ['zoomed in', tall, [20.5, 30, 100, 100], [20.5, 30, 100]],
  ['dragged beyond the left and upper edge', wide, [-40, -25, 300, 300], [0, 0, 300]],
  ['dragged beyond the right and lower edge', tall, [250, 350, 100, 100], [200, 300, 100]],
  ['made smaller than its frame', wide, [10, 0, 375, 300], [47.5, 0, 300]],
  ['made smaller and dragged away', tall, [90, -30, 300, 375], [0, 7.5, 300]],
  ['cut to whole pixels', wide, [100, 0, 300, 299], [100.5, 0, 299]],
])('a picture %s is cut to a square that it fills', (_, picture, part, square) => {
  const [originX = 0, originY = 0, width = 0, height = 0] = part;
  const [x, y, side] = square;
  expect(getSquareInside({ originX, originY, width, height }, picture)).toEqual({
    originX: x,
    originY: y,
    width: side,
    height: side,
  });
});
