/** How a control gives way under the finger and comes back, without bouncing. */
export const PRESS_SPRING = { damping: 100, stiffness: 1000, mass: 1 };
export const PRESSED_SCALE = 0.94;
