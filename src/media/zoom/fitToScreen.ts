import type { MeasuredLayout } from '../../ui/useViewLayout';

interface Screen {
  appWidth: number;
  appHeight: number;
  insets: { top: number; bottom: number };
}

/** The largest rectangle of the picture's shape in the middle of the screen, `margin` away from its safe edges. */
export function fitToScreen(
  { width, height }: Pick<MeasuredLayout, 'width' | 'height'>,
  { appWidth, appHeight, insets }: Screen,
  margin = 32,
) {
  const widest = appWidth - 2 * margin;
  const tallest = appHeight - insets.top - insets.bottom - 2 * margin;
  const ratio = width > 0 ? height / width : 0;
  const isTooTall = widest * ratio > tallest;
  const fit = isTooTall
    ? { width: tallest / ratio, height: tallest }
    : { width: widest, height: widest * ratio };
  const top = insets.top + (tallest - fit.height) / 2 + margin;
  return { ...fit, top, left: (widest - fit.width) / 2 + margin, bottom: top + fit.height };
}
