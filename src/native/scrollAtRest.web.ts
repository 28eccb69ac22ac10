import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewProps } from 'react-native';
import { closeHiddenPages } from './browser/closeHiddenPages';
import { followFingers } from './browser/fingers';
import { keepKeysFromLockedViews } from './browser/keyScrolling';
import { isDragged } from './browser/mouseDrag';
import { turnPagesByWheel } from './browser/wheelPaging';
import type { ScrollAtRestOptions } from './deviceTypes';

export type { ScrollAtRestOptions } from './deviceTypes';

/** Browsers without the event "scrollend" are at rest when nothing has moved for this long. */
const QUIET = 120;
/** The scrolling of a flick or a wheel begins at most this long after it. */
const FOLLOWS_WITHIN = 300;
/** Where code has begun the next movement by the end of one, the frame after so long a time shows it. */
const GOES_ON_WITHIN = 50;

keepKeysFromLockedViews();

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
      if (options.snapInterval) preparePages(element, options.horizontal ?? false);
    },
  };
}

function watch(element: HTMLElement, getOptions: () => ScrollAtRestOptions) {
  let held = false;
  let letGoAt = Number.NEGATIVE_INFINITY;
  let dragging = false;
  let quiet: ReturnType<typeof setTimeout> | undefined;

  // Only a hand's movements end on a page by snapping. After a jump to one that isn't drawn yet, a browser
  // has snapped to the empty space in its place, and goes to where that begins as soon as the pages are drawn.
  const setSnapping = (snaps: boolean) => {
    const { snapInterval, horizontal } = getOptions();
    if (snapInterval) element.style.scrollSnapType = snaps ? `${horizontal ? 'x' : 'y'} mandatory` : '';
  };
  const hold = () => {
    held = true;
    setSnapping(true);
  };
  const letGo = () => {
    held = false;
    letGoAt = performance.now();
  };
  const push = () => {
    letGo();
    setSnapping(true);
  };
  followFingers(element, (fingers) => {
    if (fingers) hold();
    else letGo();
  });
  element.addEventListener('pointerdown', ({ pointerType }) => {
    if (pointerType !== 'mouse') return;
    hold();
    for (const event of ['pointerup', 'pointercancel']) window.addEventListener(event, letGo, { once: true });
  });
  element.addEventListener('wheel', push, { passive: true });
  element.addEventListener('keyscroll', push);
  // What scrolls after a press, code has moved.
  element.addEventListener('click', () => {
    letGoAt = Number.NEGATIVE_INFINITY;
  });

  /** A wheel's small steps end anywhere, and so does a turn during which a page was added. */
  const goToNearestPage = (restedAt: number) => {
    const { snapInterval, horizontal } = getOptions();
    if (!snapInterval || held || getOffset() !== restedAt) return;
    const page = Math.round(restedAt / snapInterval) * snapInterval;
    if (Math.abs(page - restedAt) <= 1) return;
    element.scroll({ [horizontal ? 'left' : 'top']: page, behavior: 'smooth' });
  };
  const getOffset = () => (getOptions().horizontal ? element.scrollLeft : element.scrollTop);
  const rest = () => {
    const restedAt = getOffset();
    setTimeout(() => requestAnimationFrame(() => goToNearestPage(restedAt)), GOES_ON_WITHIN);
    dragging = false;
    letGoAt = Number.NEGATIVE_INFINITY;
    if (!held) setSnapping(false);
    getOptions().onRest?.({ x: element.scrollLeft, y: element.scrollTop });
  };
  element.addEventListener('scroll', ({ target }) => {
    if (target !== element) return;
    if (!dragging && (held || performance.now() - letGoAt < FOLLOWS_WITHIN)) {
      dragging = true;
      getOptions().onDragStart?.();
    }
    // A view also scrolls by code, and when something above is added: neither follows on a hand.
    if (!dragging) setSnapping(false);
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

function preparePages(element: HTMLElement, horizontal: boolean) {
  if (!document.getElementById('snap-styles')) {
    const styles = document.createElement('style');
    styles.id = 'snap-styles';
    styles.textContent = SNAP_STYLES;
    document.head.append(styles);
  }
  element.dataset.snap = '';
  if (!horizontal) turnPagesByWheel(element);
  closeHiddenPages(element);
}
