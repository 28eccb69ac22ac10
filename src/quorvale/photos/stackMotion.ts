/** How long a released card would keep its speed, in seconds. */
const GLIDE = 0.18;
/** How far a card has to go to leave the pile. */
const POINT_OF_NO_RETURN = 0.25;
/** Wider than the canvas, so that a tilted card is out of sight too. */
const TRAVEL = 1.15;
const CARDS_IN_SIGHT = 3;
/** How much of its tilt the card on top keeps. */
const TOP_TILT = 0.25;

/** By how much a card grows in height when it is tilted. */
export function calculateMaxOverflowHeight(width: number, height: number, degrees: number): number {
  'worklet';
  const angle = (Math.abs(degrees) * Math.PI) / 180;
  return Math.max(0, width * Math.sin(angle) + height * Math.cos(angle) - height);
}

/** A pile that is pulled past its first or last card gives way a little. */
export function rubberBand(position: number, count: number): number {
  'worklet';
  const inside = Math.min(Math.max(position, 0), count - 1);
  return inside + (position - inside) * 0.25;
}

/** Where the pile comes to rest: at most one card from where the finger took it. */
export function getRestPosition(position: number, velocity: number, start: number, count: number): number {
  'worklet';
  const from = Math.round(start);
  const moved = position + velocity * GLIDE - from;
  const step = Math.abs(moved) < POINT_OF_NO_RETURN ? 0 : Math.sign(moved);
  return Math.min(Math.max(from + step, 0), count - 1);
}

interface Card {
  /** How many cards lie on it; negative once it was swiped away. */
  isInCenter: number;
  /** By how much the whole pile is pulled past its end, in cards. */
  pull: number;
  /** In degrees, as it lies in the pile. */
  tilt: number;
  canvasWidth: number;
  scaleDownWhenBehind: boolean;
}

/** How a card lies in the pile, or flies off it to the left. */
export function placeCard({ isInCenter, pull, tilt, canvasWidth, scaleDownWhenBehind }: Card) {
  'worklet';
  const away = Math.max(-isInCenter, 0);
  const depth = Math.max(isInCenter, 0);
  const lean = tilt * (TOP_TILT + (1 - TOP_TILT) * Math.min(depth, 1)) - 9 * away;
  return {
    // What lies deeper couldn't be told apart.
    opacity: Math.min(Math.max(CARDS_IN_SIGHT + 1 - depth, 0), 1),
    transform: [
      { translateX: -(away + pull) * canvasWidth * TRAVEL },
      { rotate: `${lean}deg` },
      { scale: scaleDownWhenBehind ? 1 - 0.03 * Math.min(depth, CARDS_IN_SIGHT) : 1 },
    ],
  };
}

/** How many cards a finger moves that goes so far to the left: the card stays under it. */
export const toCards = (distance: number, canvasWidth: number) => {
  'worklet';
  return -distance / (canvasWidth * TRAVEL);
};
