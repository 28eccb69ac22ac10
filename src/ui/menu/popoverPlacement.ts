import type { MeasuredLayout } from '../useViewLayout';

export const ROW_HEIGHT = 48;
export const VERTICAL_PADDING = 4;
const GAP = 8;

interface Screen {
  appWidth: number;
  appHeight: number;
  insets: { bottom: number };
}

/**
 * Puts a menu under its button, or over it where it would reach the navigation bar. Their right edges
 * line up, and the menu grows out of the corner next to the button.
 */
export function placePopover(button: MeasuredLayout, rowCount: number, screen: Screen) {
  const height = ROW_HEIGHT * rowCount + 2 * VERTICAL_PADDING;
  const right = screen.appWidth - button.x - button.width;
  const below = button.y + button.height + GAP;
  return below + height > screen.appHeight - screen.insets.bottom
    ? { top: button.y - GAP - height, right, transformOrigin: 'bottom right' }
    : { top: below, right, transformOrigin: 'top right' };
}
