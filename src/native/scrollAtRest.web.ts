import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewProps } from 'react-native';
import type { ScrollAtRestOptions } from './deviceTypes';
import { isDragged } from './mouseDrag';
import { turnPagesByWheel } from './wheelPaging';

export type { ScrollAtRestOptions } from './deviceTypes';

/** Browsers without the event "scrollend" are at rest when nothing has moved for this long. */
const QUIET = 120;

/**
 * Snapping, and news of a scroll view's beginning and end of movement. Spread the result on a
 * `ScrollView` or `FlatList`: `<ScrollView {...useScrollAtRest({ snapInterval, onRest })}>`.
 */
export function useScrollAtRest(options: ScrollAtRestOptions): ScrollViewProps {
  const latest = useRef(options);
  latest.current = options;
  const watched = useRef<HTMLElement>(null);

  return {
    // The only event of react-native-web that tells the element, and that no screen's own `ref` gets
    // in the way of.
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const { target: element } = nativeEvent as typeof nativeEvent & { target: HTMLElement };
      if (element === watched.current) return;
      watched.current = element;
      watch(element, () => latest.current);
      if (options.snapInterval) snap(element, options.horizontal ?? false);
    },
  };
}

function watch(element: HTMLElement, getOptions: () => ScrollAtRestOptions) {
  let touched = false;
  let held = false;
  let moving = false;
  let quiet: ReturnType<typeof setTimeout> | undefined;

  const rest = () => {
    moving = false;
    // A finger may come back before the last swipe is at rest; what it moves next is a drag as well.
    touched = held;
    getOptions().onRest?.({ x: element.scrollLeft, y: element.scrollTop });
  };
  const touch = () => {
    touched = true;
  };
  for (const event of ['touchstart', 'pointerdown', 'wheel'] as const) {
    element.addEventListener(event, touch, { passive: true });
  }
  const hold = ({ touches }: TouchEvent) => {
    held = touches.length > 0;
  };
  for (const event of ['touchstart', 'touchend', 'touchcancel'] as const) {
    element.addEventListener(event, hold, { passive: true });
  }
  element.addEventListener('scroll', ({ target }) => {
    if (target !== element) return;
    if (!moving && touched) getOptions().onDragStart?.();
    moving = true;
    if ('onscrollend' in window) return;
    clearTimeout(quiet);
    quiet = setTimeout(rest, QUIET);
  });
  element.addEventListener('scrollend', ({ target }) => {
    if (target === element && !isDragged(element)) rest();
  });
}

const SNAP_STYLES = `
  [data-snap] > * > * { scroll-snap-align: start; scroll-snap-stop: always; }
`;

function snap(element: HTMLElement, horizontal: boolean) {
  if (!document.getElementById('snap-styles')) {
    const styles = document.createElement('style');
    styles.id = 'snap-styles';
    styles.textContent = SNAP_STYLES;
    document.head.append(styles);
  }
  element.dataset.snap = '';
  element.style.scrollSnapType = `${horizontal ? 'x' : 'y'} mandatory`;
  if (!horizontal) turnPagesByWheel(element);
}
