/** Milliseconds that the camera page's controls take to change. */
export const UI_TRANSITION_DURATION = 200;

/** The capture button's width as a part of the page's height. */
export const CAPTURE_BUTTON_WIDTH_RATIO = 0.12;

/** The width of its ring as a part of its own. */
export const CAPTURE_BUTTON_BORDER_RATIO = 0.0055 / CAPTURE_BUTTON_WIDTH_RATIO;

/** The send arrow's side as a part of the button's. */
export const SEND_ICON_RATIO = 0.05 / CAPTURE_BUTTON_WIDTH_RATIO;
