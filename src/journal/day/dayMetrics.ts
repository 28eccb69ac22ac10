import { getScreenSize } from '../../native/screen';

const { width, height } = getScreenSize();

export const PAGE_SPACING = 16;
const PAGE_HORIZONTAL_INSET = 49;
export const PAGE_BORDER_RADIUS = 56;
/** The photo stands a little above the middle, since the strip of thumbnails lies below it. */
const PAGE_TOP_OFFSET = 28;
/** In wide windows the photo leaves room for what stands above and below it. */
const TALLEST_PAGE = 0.6 * height;

export const PAGE_SIDE = Math.min(width - PAGE_HORIZONTAL_INSET, TALLEST_PAGE);
/** From the middle of a photo to that of the next one. */
export const PAGE_PITCH = PAGE_SIDE + PAGE_SPACING;
export const PAGE_TOP = height / 2 - PAGE_SIDE / 2 - PAGE_TOP_OFFSET;
export const PAGE_LAYOUT = {
  x: (width - PAGE_SIDE) / 2,
  y: PAGE_TOP,
  width: PAGE_SIDE,
  height: PAGE_SIDE,
};

export const THUMB_SIZE = 48;
const THUMB_SPACING = 24;
export const THUMB_PITCH = THUMB_SIZE + THUMB_SPACING;

export const SCREEN_WIDTH = width;
