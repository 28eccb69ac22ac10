export const MULTILINE_MAX_LINES = 4;
/** Of a comment on a rating. */
export const MAX_CHARS = 36;

/** Most texts run out of lines first. Counted as the length of the text, in which most emoji count twice or more. */
export const MULTILINE_MAX_CHARS = 200;

export const MIN_WIDTH = 28;
/** Lines are counted at this width. */
export const MAX_WIDTH = 276.1;
