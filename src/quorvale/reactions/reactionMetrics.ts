/** The box of an emoji in the row, and of the button opposite. */
export const REACTION_EMOJI_SIZE = 60;
/** How much of an emoji its neighbour covers. */
export const OVERLAP = 24;
export const FEED_CONTAINER_PADDING = 8;
export const STICKER_EMOJI_PICKER_CONTAINER_SIZE = 42;
/** Of an emoji in the middle of the photo. */
export const FLIGHT_SIZE = 115;

export const ANIMATION_TO_CENTER_DURATION = 300;
export const SLEEP_TIME_BEFORE_BOTTOM_LEFT_ANIMATION = 500;
export const ANIMATION_TO_BOTTOM_LEFT_DURATION = 300;
export const LANDING_DELAY = ANIMATION_TO_CENTER_DURATION + SLEEP_TIME_BEFORE_BOTTOM_LEFT_ANIMATION;
