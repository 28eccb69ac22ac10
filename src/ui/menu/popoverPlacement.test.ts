import { placePopover } from './popoverPlacement';

const screen = { appWidth: 400, appHeight: 800, insets: { bottom: 24 } };

test.each([
  ['under its button, down to the navigation bar', 576, 624, 'top right'],
  ['over it when it would reach a point further', 577, 417, 'bottom right'],
])('a menu opens %s', (_place, y, top, transformOrigin) => {
  const button = { x: 340, y, width: 40, height: 40 };
  expect(placePopover(button, 3, screen)).toEqual({ top, right: 20, transformOrigin });
});
