/** From the top of the screen to its bottom, in the order in which things stand there. */
export const CHEVRON_TOP_SPACING = 28;
export const CHEVRON_HEIGHT = 40;
export const CHEVRON_TO_STACK = 24;
/** Above the front card, where the next ones show. */
const FRONT_TOP = 28.18;
export const CARD_TO_BYLINE = 16;
export const BYLINE_HEIGHT = 44;
export const BYLINE_TO_REACTIONS = 24;
export const REACTION_HEIGHT = 45;
export const REACTION_ROW_GAP = 17;
export const REACTIONS_TO_REPLY = 32;
export const REPLY_HEIGHT = 54;
export const REPLY_BOTTOM_GAP = 10;

const CARD_SIDE_MARGIN = 16.26;

const HEIGHT_AROUND_CARD =
  CHEVRON_TOP_SPACING +
  CHEVRON_HEIGHT +
  CHEVRON_TO_STACK +
  FRONT_TOP +
  CARD_TO_BYLINE +
  BYLINE_HEIGHT +
  BYLINE_TO_REACTIONS +
  2 * REACTION_HEIGHT +
  REACTION_ROW_GAP +
  REACTIONS_TO_REPLY +
  REPLY_HEIGHT +
  REPLY_BOTTOM_GAP;

interface Screen {
  appWidth: number;
  appHeight: number;
  insets: { top: number; bottom: number };
}

/** The side of the largest card that leaves room for everything else. */
export function getCatchUpCardSize({ appWidth, appHeight, insets }: Screen): number {
  const room = appHeight - insets.top - insets.bottom - HEIGHT_AROUND_CARD;
  return Math.max(0, Math.round(Math.min(appWidth - 2 * CARD_SIDE_MARGIN, room)));
}

export const getCatchUpStackHeight = (cardSize: number) => FRONT_TOP + cardSize;

/** How a card lies on the pile. */
export interface CardPose {
  /** Below the top of the pile. */
  top: number;
  rotationDeg: number;
  opacity: number;
  /** Of the black over the card. */
  dimOpacity: number;
}

export const FRONT_POSE: CardPose = { top: FRONT_TOP, rotationDeg: 0, opacity: 1, dimOpacity: 0 };

/** From the front card to the one that waits unseen to join the pile. */
export const REST_POSES = [
  FRONT_POSE,
  { top: 7.81, rotationDeg: -5, opacity: 1, dimOpacity: 0.7 },
  { top: 4.01, rotationDeg: 5, opacity: 1, dimOpacity: 0.76 },
  { top: 4.01, rotationDeg: 5, opacity: 0, dimOpacity: 0.76 },
] as const satisfies CardPose[];

export const CARDS_BEHIND = REST_POSES.length - 1;

/** The pose of a card that is `offset` places behind the front: between two places while the pile moves up. */
export function getCatchUpTransformForOffset(offset: number): CardPose {
  'worklet';
  // It has left the pile.
  if (offset < 0) return { ...FRONT_POSE, opacity: 0 };
  const distance = Math.min(offset, CARDS_BEHIND);
  const near = REST_POSES[Math.floor(distance)] ?? FRONT_POSE;
  const far = REST_POSES[Math.ceil(distance)] ?? FRONT_POSE;
  const progress = distance % 1;
  const between = (from: number, to: number) => from + (to - from) * progress;
  return {
    top: between(near.top, far.top),
    rotationDeg: between(near.rotationDeg, far.rotationDeg),
    opacity: between(near.opacity, far.opacity),
    dimOpacity: between(near.dimOpacity, far.dimOpacity),
  };
}
