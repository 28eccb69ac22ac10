import type { MeasuredLayout } from '../../ui/useViewLayout';

export const BAR_HEIGHT = 64;
export const BUTTON_SIZE = 44;
export const BUTTON_GAP = 2;
export const BAR_PADDING = 16;

const GAP = 8;

interface Screen {
  appWidth: number;
  appHeight: number;
  insets: { top: number; bottom: number };
}

interface Sizes {
  buttonCount: number;
  cardHeight: number;
}

/**
 * Puts the emojis above a message and the actions below it. The message stays where it is; next to the screen's
 * edges, and around a message taller than the screen, they lie over it: a way out must always be in reach.
 */
export function placeReactionMenu(
  message: MeasuredLayout,
  { buttonCount, cardHeight }: Sizes,
  { appWidth, appHeight, insets }: Screen,
) {
  const barWidth = buttonCount * (BUTTON_SIZE + BUTTON_GAP) - BUTTON_GAP + 2 * BAR_PADDING;
  const toRight = appWidth - message.x - message.width;
  // A long message of one's own begins on the left half, too.
  const isOnRight = toRight < message.x;
  const edge = isOnRight ? toRight : message.x;
  const farthest = Math.max(0, appWidth - barWidth - GAP);
  const side = isOnRight ? 'right' : 'left';
  const highest = insets.top;
  const lowestCard = appHeight - insets.bottom - GAP - cardHeight;
  const cardTop = Math.max(highest, Math.min(message.y + message.height + GAP, lowestCard));
  const barTop = Math.max(highest, Math.min(message.y - BAR_HEIGHT - GAP, cardTop - BAR_HEIGHT - GAP));
  return {
    bar: { top: barTop, [side]: Math.min(edge, farthest), transformOrigin: `bottom ${side}` },
    card: { top: cardTop, [side]: edge },
    cardOrigin: `top ${side}`,
  };
}
