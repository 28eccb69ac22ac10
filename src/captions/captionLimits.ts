export const MULTILINE_MAX_LINES = 4;
/** Counted as the length of the text, in which most emoji count twice or more. */
export const MULTILINE_MAX_CHARS = 200;
/** Of the comment on a star rating. */
export const MAX_CHARS = 36;

export const MIN_WIDTH = 28;
/** What an input needs beyond its text for the cursor. */
export const MIN_WIDTH_THRESHOLD = 4;
/** Lines are counted at this width. */
export const MAX_WIDTH = 276.1;
