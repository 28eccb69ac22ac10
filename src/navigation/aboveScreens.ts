/** The portal for what lies over a screen and its header, and beneath the sheets that it opens. */
export const ABOVE_SCREENS = 'above-screens';
