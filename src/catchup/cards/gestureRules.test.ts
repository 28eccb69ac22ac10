/*
 * Checks the gesture decisions on both sides of their limits, without a gesture running.
 */
import { getPageExit, lockCatchUpDragDirection, shouldCommitCatchUpDismiss } from './gestureRules';

// (9, 4) is 9.85 long, short of 10; (8, 6) is exactly 10 and counts. A tie between the axes goes
// to `dismiss`.
test.each([
  [9, 4, true, null],
  [8, 6, true, 'page'],
  [-8, 6, false, 'pageDismiss'],
  [6, 8, true, 'dismiss'],
  [10, 10, true, 'dismiss'],
])('a drag by (%p, %p) with a next card: %p', (x, y, hasNext, direction) => {
  expect(lockCatchUpDragDirection(x, y, hasNext)).toBe(direction);
});

// On a width of 400 the projection must pass 200: 150 + 200 * 0.4995 = 249.9 does, 199.95 doesn't.
test.each([
  [150, 200, 1],
  [150, 100, 0],
  [200, 0, 0],
  // Flicked back against the drag.
  [150, -1000, -1],
])('a card let go of at %p with speed %p leaves to %p', (translationX, velocityX, side) => {
  expect(getPageExit({ translationX, velocityX }, 400)).toBe(side);
});

test.each([
  [0, 100, 0, false],
  [80, 70, 0, true],
  [0, 30, 1200, true],
  [0, -30, -1200, true],
  [0, 30, -1200, false],
])(
  'a vertical drag by (%p, %p) with speed %p closes: %p',
  (translationX, translationY, velocityY, closes) => {
    expect(shouldCommitCatchUpDismiss({ translationX, translationY, velocityY })).toBe(closes);
  },
);
