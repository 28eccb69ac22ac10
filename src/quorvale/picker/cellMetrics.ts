import type { ViewRectangle } from '../../native/deviceTypes';

export const PHOTO_GRID_GAP = 4;
/** Width over height, of the cells in the picker and of the photos on the pile. */
export const PHOTO_ASPECT_RATIO = 130 / 167;
/** How large a picked photo is drawn in its cell. */
export const SELECTED_SCALE = 0.7;

/** Where a picked photo stands that fills this much of its cell. */
export const getSelectedLayout = ({ x, y, width, height }: ViewRectangle): ViewRectangle => ({
  x: x + ((1 - SELECTED_SCALE) / 2) * width,
  y: y + ((1 - SELECTED_SCALE) / 2) * height,
  width: SELECTED_SCALE * width,
  height: SELECTED_SCALE * height,
});
