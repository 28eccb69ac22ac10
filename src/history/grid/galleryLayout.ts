import { IMAGE_BORDER_RADIUS_DIVISOR } from '../../ui/useDimensions';

export const COLUMNS = 3;
export const CELL_MARGIN = 2;

export function getCellMetrics(appWidth: number) {
  const side = appWidth / COLUMNS - 2 * CELL_MARGIN;
  return { side, borderRadius: side / IMAGE_BORDER_RADIUS_DIVISOR };
}

interface View {
  /** The position of the moment that has to be in view. */
  index: number;
  /** How far the grid is scrolled. */
  offset: number;
  /** The height of a row with its margins. */
  pitch: number;
  screenHeight: number;
  /** What the header covers, and the room above the first row. */
  header: number;
  top: number;
  bottom: number;
}

/** Where to scroll so that a moment is in the middle; null when some of it shows already. */
export function getRevealingOffset({ index, offset, pitch, screenHeight, header, top, bottom }: View) {
  const y = top + pitch * Math.floor(index / COLUMNS);
  const shows = y + pitch > offset + header && y < offset + screenHeight - bottom;
  return shows ? null : Math.max(y - (screenHeight - pitch) / 2, 0);
}
