const PAGE_MIN_SCALE = 0.78;

/** Photos are at full size in the middle fifth of the screen and smallest at its edges. */
export function pageScaleForMidX(midX: number, screenWidth: number): number {
  'worklet';
  const distance = Math.abs(midX - screenWidth / 2) / screenWidth;
  return 1 - Math.min(Math.max((distance - 0.1) / 0.4, 0), 1) * (1 - PAGE_MIN_SCALE);
}

export function captionOpacityForMidX(midX: number, screenWidth: number): number {
  'worklet';
  return Math.max(0, 1 - Math.abs(midX - screenWidth / 2) / 20);
}

/** How far a photo follows a finger that draws it down: less and less. */
export function dismissOffsetForDy(dy: number): number {
  'worklet';
  return dy <= 0 ? 0 : Math.max(0, 10 * Math.log2(dy + 5) - 39);
}

export function dismissScaleForOffset(offset: number): number {
  'worklet';
  return Math.min(Math.max((150 - offset) / 150, 0), 1);
}

export function thumbScaleOpacityForMidX(midX: number, screenWidth: number): number {
  'worklet';
  return Math.max(0.5, 1 - Math.abs(midX - screenWidth / 2) / screenWidth);
}
