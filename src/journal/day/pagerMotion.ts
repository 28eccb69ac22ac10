import { THUMB_PITCH, THUMB_SIZE } from './dayMetrics';

// A position of 2.5 stands halfway between the third and the fourth newest photo. Velocities are those
// of the finger, in points a second; photos get older to the left, so it moves to the right for them.

const FLING_VELOCITY_THRESHOLD = 100;
/** For how many seconds of travel a flicked strip goes on. */
const SCRUBBER_PROJECTION_FACTOR = 0.099;
/** How near the position has to be to a photo for it to take the focus. */
const FOCUS_BAND = THUMB_SIZE / THUMB_PITCH / 2;

const getLast = (count: number) => {
  'worklet';
  return Math.max(count - 1, 0);
};

const clamp = (position: number, count: number) => {
  'worklet';
  return Math.min(Math.max(position, 0), getLast(count));
};

/** Beyond either end the photos follow the finger a third of the way. */
export function rubberBand(position: number, count: number): number {
  'worklet';
  const inside = clamp(position, count);
  return inside + (position - inside) / 3;
}

/** Where the photos come to rest: one further after a flick, else at the nearest one. */
export function pagerSnapTarget(position: number, velocity: number, count: number): number {
  'worklet';
  if (velocity > FLING_VELOCITY_THRESHOLD) return clamp(Math.ceil(position), count);
  if (velocity < -FLING_VELOCITY_THRESHOLD) return clamp(Math.floor(position), count);
  return clamp(Math.round(position), count);
}

/** Where the strip comes to rest: as far as its speed carries it. */
export function scrubberSnapTarget(position: number, velocity: number, count: number): number {
  'worklet';
  return clamp(Math.round(position + (velocity / THUMB_PITCH) * SCRUBBER_PROJECTION_FACTOR), count);
}

/** The photo that the position focuses, or null between two of them. */
export function focusCandidate(position: number, count: number): number | null {
  'worklet';
  if (count <= 0) return null;
  const nearest = Math.round(clamp(position, count));
  return Math.abs(clamp(position, count) - nearest) < FOCUS_BAND ? nearest : null;
}

/** Whether a drag downwards closes the day. */
export function shouldCommitDismiss(distance: number, velocity: number): boolean {
  'worklet';
  return distance > 75 || velocity > 500;
}
