/** Between the messages of a chat and the sides of the screen. */
export const CELL_PADDING = 8;
