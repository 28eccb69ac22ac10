/** Milliseconds that the camera page's controls take to change. */
export const UI_TRANSITION_DURATION = 200;

/** The capture button's width as a part of the page's height. */
export const CAPTURE_BUTTON_WIDTH_RATIO = 0.12;
