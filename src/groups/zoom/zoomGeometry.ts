import type { MeasuredLayout } from '../../ui/useViewLayout';

interface Screen {
  appWidth: number;
  appHeight: number;
  insets: { top: number; bottom: number };
}

/** The largest square between the screen's safe edges. */
export function getExpandedRect({ appWidth, appHeight, insets }: Screen) {
  const height = appHeight - insets.top - insets.bottom;
  const size = Math.min(appWidth, height);
  return { left: (appWidth - size) / 2, top: insets.top + (height - size) / 2, size };
}

/** The square inside the box that was measured around a picture that hangs askew. */
export function pinToSourceSize(rect: MeasuredLayout, sourceSize: number | undefined): MeasuredLayout {
  if (!sourceSize) return rect;
  const { x, y, width, height } = rect;
  return {
    x: x + (width - sourceSize) / 2,
    y: y + (height - sourceSize) / 2,
    width: sourceSize,
    height: sourceSize,
  };
}

/** Lays the expanded square onto the picture that it grew out of. */
export const getSourceTransform = (
  { x, y, width, height }: MeasuredLayout,
  { left, top, size }: ReturnType<typeof getExpandedRect>,
) => ({
  translateX: x + width / 2 - (left + size / 2),
  translateY: y + height / 2 - (top + size / 2),
  scale: width / size,
});

export function isRectOnScreen({ y, height }: MeasuredLayout, appHeight: number) {
  const middle = y + height / 2;
  return middle > 0 && middle < appHeight;
}
