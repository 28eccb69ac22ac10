/** How far things sink on their way out, in card sizes, and how small they are then. */
export const SUNK_TRAVEL = 0.9;
export const SUNK_SCALE = 0.35;
