import { CameraTheme } from '../../../ui/cameraThemes';

export const THEMES = Object.values(CameraTheme);

/** The row follows the finger by this share of its way. */
const DRAG = 0.6;
/** In units a second; a faster release turns the page whatever the distance. */
const FLICK = 100;

export const clampIndex = (index: number) => {
  'worklet';
  return Math.min(Math.max(index, 0), THEMES.length - 1);
};

export const getDraggedPosition = (start: number, travel: number) => {
  'worklet';
  return start - DRAG * travel;
};

/** Where the row comes to rest: never more than one item from where the finger took hold of it. */
export function getSnapIndex(start: number, position: number, itemWidth: number, velocity: number) {
  'worklet';
  const first = Math.round(start / itemWidth);
  const target = Math.abs(velocity) > FLICK ? first - Math.sign(velocity) : Math.round(position / itemWidth);
  return clampIndex(Math.min(first + 1, Math.max(first - 1, target)));
}
