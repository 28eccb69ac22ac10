/** The room that screens keep free for the floating nav bar. */
export const NAV_BAR_HEIGHT = 54;
export const NAV_BAR_VERTICAL_MARGIN = 12;
export const NAV_BAR_RESERVED_HEIGHT = 78;
export const REACTION_BAR_NAV_GAP = 24;

/** How long the floating chrome takes to follow a moment that is zoomed. */
export const HISTORY_ZOOM_DURATION = 300;
