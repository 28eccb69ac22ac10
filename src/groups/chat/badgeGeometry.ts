/** The ring around a badge, in the colour behind it: those that overlap look cut out of one another. */
export const BORDER_WIDTH = 4;
export const BADGE_TOTAL = 40;
export const BADGE_STEP = 32;
export const OVERFLOW_TOTAL = 28;
/** How far the row reaches beyond the message's side. */
export const OFFSET_H = 15.5;
/** Of the disc that stands for further reactions, so much lies under the last badge. */
export const PEEK_HIDDEN = 18;
const MAX_VISIBLE_BADGES = 3;

export const getRowWidth = (shown: number, hasOverflow: boolean) =>
  (shown - 1) * BADGE_STEP + BADGE_TOTAL + (hasOverflow ? OVERFLOW_TOTAL - PEEK_HIDDEN : 0);

/** How many badges fit on a message; a single reaction always does. */
export function computeMaxFit(width: number, count: number): number {
  const fits = (shown: number) => getRowWidth(shown, count > shown) - BORDER_WIDTH <= width + OFFSET_H;
  let fit = Math.min(count, MAX_VISIBLE_BADGES);
  while (fit > 1 && !fits(fit)) fit -= 1;
  return fit;
}

/** Of the row that a message carries. */
export function getReactionRowWidth(count: number, bubbleWidth: number): number {
  const fit = computeMaxFit(bubbleWidth, count);
  return fit === 0 ? 0 : getRowWidth(fit, count > fit);
}
