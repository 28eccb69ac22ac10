/*
 * Checks the card size against screens of different heights, and poses at and between the places
 * of the pile.
 */
import { getCatchUpCardSize, getCatchUpTransformForOffset } from './geometry';

// 407.18 of height goes to everything but the card: first the width limits it, then the height
// with 300.82, and last nothing is left.
test.each([
  [{ appWidth: 412, appHeight: 915, insets: { top: 24, bottom: 48 } }, 379],
  [{ appWidth: 412, appHeight: 780, insets: { top: 24, bottom: 48 } }, 301],
  [{ appWidth: 412, appHeight: 450, insets: { top: 24, bottom: 48 } }, 0],
])('a card is as large as %p allows', (screen, size) => {
  expect(getCatchUpCardSize(screen)).toBe(size);
});

// Halfway values are means, as (7.81 + 4.01) / 2 = 5.91. An offset of 40 counts as 3.
test.each([
  [-0.2, 28.18, 0, 0, 0],
  [0, 28.18, 0, 1, 0],
  [0.5, 17.995, -2.5, 1, 0.35],
  [1.5, 5.91, 0, 1, 0.73],
  [2.5, 4.01, 5, 0.5, 0.76],
  [40, 4.01, 5, 0, 0.76],
])('a card %p places behind the front', (offset, top, rotationDeg, opacity, dimOpacity) => {
  const pose = getCatchUpTransformForOffset(offset);
  expect(pose.top).toBeCloseTo(top);
  expect(pose.rotationDeg).toBeCloseTo(rotationDeg);
  expect(pose.opacity).toBeCloseTo(opacity);
  expect(pose.dimOpacity).toBeCloseTo(dimOpacity);
});
