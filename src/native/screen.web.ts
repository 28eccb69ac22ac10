/** The window: the page is the phone's whole screen, wherever the browser stands on the monitor. */
export const getScreenSize = () => ({ width: window.innerWidth, height: window.innerHeight });
