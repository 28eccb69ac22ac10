export const COLUMNS_GAP = 23;
export const NUMBER_OF_COLUMNS = 3;
/** Of the coloured band. */
export const BORDER_WIDTH = 3;
export const BORDER_RADIUS = 24;
/** Of what lies inside the band. */
export const NESTED_BORDER = 22.56;
/** A cell's frame is this much lower than it is wide. */
export const HEIGHT_OFFSET = 1.5;
