/**
 * Bounds of a selection: `goOn` checks the lower, `toggle` the upper.
 */
export const FEWEST_PHOTOS = 2;
export const MOST_PHOTOS = 10;
