/** How the card behind lies against the one in front. */
export const BACK_OFFSET_X = -8;
export const BACK_OFFSET_Y = -6;
export const BACK_ROTATION_DEG = -12;
