/*
 * Checks the fitted rectangle for shapes limited by width, by height, and without any size.
 */
import { fitToScreen } from './fitToScreen';

/**
 * With the default margin of 32, 336 by 676 remain. A 1:3 picture would be 1008 high at full
 * width, so its width becomes 676 / 3 = 225.33.
 */
const screen = { appWidth: 400, appHeight: 800, insets: { top: 40, bottom: 20 } };

test.each([
  ['upright', { width: 100, height: 150 }, { width: 336, height: 504, left: 32, top: 158, bottom: 662 }],
  [
    'very tall',
    { width: 100, height: 300 },
    { width: 225.33, height: 676, left: 87.33, top: 72, bottom: 748 },
  ],
  ['square', { width: 80, height: 80 }, { width: 336, height: 336, left: 32, top: 242, bottom: 578 }],
  ['not laid out', { width: 0, height: 0 }, { width: 336, height: 0, left: 32, top: 410, bottom: 410 }],
])('puts a picture that is %s in the middle between the safe edges', (_, picture, expected) => {
  const fit = fitToScreen(picture, screen);
  for (const [side, length] of Object.entries(expected)) {
    expect(fit[side as keyof typeof fit]).toBeCloseTo(length, 2);
  }
});
