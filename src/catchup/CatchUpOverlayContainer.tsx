// Stand-in: it never has anything to catch up on.
export const CatchUpOverlayContainer = () => null;
