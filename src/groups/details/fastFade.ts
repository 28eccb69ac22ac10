/**
 * Gives fades one shared duration, so that they keep pace.
 */
export const FAST_FADE_DURATION = 200;
