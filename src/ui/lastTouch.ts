let touchedAt = Number.NEGATIVE_INFINITY;

/** For the outermost view, which is asked first whether it takes a touch, and never does. */
export function noteTouch() {
  touchedAt = performance.now();
  return false;
}

/** When a finger last came down anywhere, on the clock of `performance.now()`. */
export const getLastTouch = () => touchedAt;
