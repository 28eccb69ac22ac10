/*
 * Checks the zoom's geometry with plain numbers: the resting square, the square taken out of a
 * measured box, the way between them, and the test for being in sight.
 */
import { getExpandedRect, getSourceTransform, isRectOnScreen, pinToSourceSize } from './zoomGeometry';

const insets = { top: 40, bottom: 20 };

test('a picture fills the room between the safe edges', () => {
  expect(getExpandedRect({ appWidth: 400, appHeight: 860, insets })).toEqual({
    left: 0,
    top: 240,
    size: 400,
  });
  // Here the height binds: 460 - 40 - 20 leaves 400, and the spare width of 500 is split evenly.
  expect(getExpandedRect({ appWidth: 900, appHeight: 460, insets })).toEqual({
    left: 250,
    top: 40,
    size: 400,
  });
});

test('it comes out of the picture in the chat, also of one that hangs askew', () => {
  const measured = { x: 95, y: 195, width: 70, height: 70 };
  expect(pinToSourceSize(measured, undefined)).toBe(measured);
  const picture = pinToSourceSize(measured, 60);
  expect(picture).toEqual({ x: 100, y: 200, width: 60, height: 60 });
  expect(getSourceTransform(picture, { left: 0, top: 240, size: 400 })).toEqual({
    translateX: -70,
    translateY: -210,
    scale: 0.15,
  });
});

// The picture's middle decides, with both bounds excluded: -30 puts it at 0 and 770 at 800.
test.each([
  [-30, false],
  [-29, true],
  [770, false],
])('a picture at %d is back in sight: %s', (y, isInSight) => {
  expect(isRectOnScreen({ x: 0, y, width: 60, height: 60 }, 800)).toBe(isInSight);
});
