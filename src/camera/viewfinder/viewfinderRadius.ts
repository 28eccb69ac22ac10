/** The corners of the square that shows the viewfinder and the captured media. */
export const VIEWFINDER_RADIUS = 60;
