const TAP = 400;
const FULL = 2500;

/** What the length of a press says, from 0 for a tap to 1 for somebody who couldn't let go. */
export const getIntensity = (heldMillis: number) =>
  Math.min(Math.max((heldMillis - TAP) / (FULL - TAP), 0), 1);
