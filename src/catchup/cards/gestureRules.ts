const MIN_TRAVEL = 10;
const DISMISS_DISTANCE = 100;
const DISMISS_VELOCITY = 1000;
/** How far ahead a release is thought on. */
const PROJECTION_SECONDS = 0.4995;

/** What a drag does, once that is clear: the last card goes to the side like the others, and ends the catch-up. */
export type DragDirection = 'page' | 'pageDismiss' | 'dismiss';

export function lockCatchUpDragDirection(x: number, y: number, hasNextCard: boolean): DragDirection | null {
  'worklet';
  if (Math.hypot(x, y) < MIN_TRAVEL) return null;
  if (Math.abs(x) <= Math.abs(y)) return 'dismiss';
  return hasNextCard ? 'page' : 'pageDismiss';
}

interface Release {
  translationX: number;
  translationY: number;
  velocityX: number;
  velocityY: number;
}

/** The side to which a card flies that is let go of: -1 left, 1 right, 0 back to its place. */
export function getPageExit(
  { translationX, velocityX }: Pick<Release, 'translationX' | 'velocityX'>,
  screenWidth: number,
): -1 | 0 | 1 {
  'worklet';
  const projected = translationX + velocityX * PROJECTION_SECONDS;
  if (Math.abs(projected) <= screenWidth / 2) return 0;
  return projected < 0 ? -1 : 1;
}

export function shouldCommitCatchUpDismiss({
  translationX,
  translationY,
  velocityY,
}: Omit<Release, 'velocityX'>): boolean {
  'worklet';
  if (Math.hypot(translationX, translationY) > DISMISS_DISTANCE) return true;
  return Math.abs(velocityY) > DISMISS_VELOCITY && velocityY * translationY > 0;
}
