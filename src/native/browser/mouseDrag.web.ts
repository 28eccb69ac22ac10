// Lets a mouse drag lists and pages as a finger does, since Brivet is made to be swiped and many try it
// at a desk. Touches scroll by themselves.

type Axis = 'x' | 'y';
const OFFSET = { x: 'scrollLeft', y: 'scrollTop' } as const;
const SIZE = { x: 'clientWidth', y: 'clientHeight' } as const;
const CONTENT = { x: 'scrollWidth', y: 'scrollHeight' } as const;

/** How far the mouse goes before a press becomes a drag. */
const SLOP = 8;
/** Milliseconds without a movement after which a hand rests. */
const REST = 80;
/** How long a released view would keep its speed, in milliseconds. */
const GLIDE = 200;

interface Drag {
  element: HTMLElement;
  axis: Axis;
  /** 1, or -1 where the offset grows against the mouse. */
  sign: number;
  start: number;
  snapType: string;
}

/** Upside-down lists, whose newest entry stands at the bottom, scroll against the mouse. */
function isMirrored(element: Element, axis: Axis): boolean {
  const { a, d } = new DOMMatrix(getComputedStyle(element).transform);
  return (axis === 'x' ? a : d) < 0;
}

/**
 * The innermost view around `from` that can still scroll in the direction: as it is seen, or else as the browser
 * counts, whose keys move an upside-down list the other way.
 */
export function findScroller(
  from: Element | null,
  axis: Axis,
  direction: number,
  isAsSeen = true,
): HTMLElement | undefined {
  for (let element = from; element; element = element.parentElement) {
    // A drawing's own elements have no size to scroll.
    if (!(element instanceof HTMLElement)) continue;
    const overflow = getComputedStyle(element)[axis === 'x' ? 'overflowX' : 'overflowY'];
    const room = element[CONTENT[axis]] - element[SIZE[axis]];
    const offset = element[OFFSET[axis]];
    const isBackwards = direction < 0 !== (isAsSeen && isMirrored(element, axis));
    const hasRoom = isBackwards ? offset > 0 : offset < room - 1;
    if (/auto|scroll/.test(overflow) && hasRoom) return element;
  }
  return undefined;
}

/** The newest drag of each view that does not lie still yet. */
const dragged = new WeakMap<EventTarget, Drag>();

/** True until a view that the mouse has dragged lies still: what it reports until then is no rest. */
export const isDragged = (element: EventTarget) => dragged.has(element);

function begin(element: HTMLElement, axis: Axis): Drag {
  // A view that is caught while it glides doesn't snap at the moment.
  const snapType = dragged.get(element)?.snapType ?? element.style.scrollSnapType;
  const sign = isMirrored(element, axis) ? -1 : 1;
  const drag = { element, axis, sign, start: element[OFFSET[axis]], snapType };
  dragged.set(element, drag);
  // Snapping would undo every step of the drag.
  element.style.scrollSnapType = 'none';
  return drag;
}

/** Lets the view glide on, by one page at most where it snaps to pages. */
async function release(drag: Drag, speed: number) {
  const { element, axis, start, snapType } = drag;
  const isCaught = () => dragged.get(element) !== drag;
  const offset = OFFSET[axis];
  const from = element[offset];
  const page = element[SIZE[axis]];
  const glided = from + speed * GLIDE;
  element.style.scrollSnapType = snapType;
  element[offset] = snapType ? Math.min(Math.max(glided, start - page), start + page) : glided;
  // The browser has snapped to the page where this leads; show the way there.
  const to = element[offset];
  element.style.scrollSnapType = 'none';
  element[offset] = from;

  // The steps of the drag end with a "scrollend" of their own, two frames later.
  await nextFrame();
  await nextFrame();
  if (isCaught()) return;
  if (to !== from) {
    const arrived = new Promise((resolve) => element.addEventListener('scrollend', resolve, { once: true }));
    element.scroll({ [axis === 'x' ? 'left' : 'top']: to, behavior: 'smooth' });
    await arrived;
    if (isCaught()) return;
  }
  element.style.scrollSnapType = snapType;
  dragged.delete(element);
  element.dispatchEvent(new Event('scrollend'));
}

const nextFrame = () => new Promise(requestAnimationFrame);

const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

window.addEventListener('pointerdown', (down) => {
  const { target, pointerId } = down;
  if (down.pointerType !== 'mouse' || down.button !== 0 || !(target instanceof Element)) return;
  if (target.closest('input, textarea, [contenteditable], [role=slider]')) return;

  const listening = new AbortController();
  const { signal } = listening;
  let hasMoved = false;
  let drag: Drag | undefined;
  let last = { x: down.clientX, y: down.clientY, time: down.timeStamp };
  let speed = 0;

  const onMove = (event: PointerEvent) => {
    const before = last;
    last = { x: event.clientX, y: event.clientY, time: event.timeStamp };
    const moved = { x: down.clientX - last.x, y: down.clientY - last.y };
    if (!hasMoved) {
      if (Math.hypot(moved.x, moved.y) < SLOP) return;
      hasMoved = true;
      const axis = Math.abs(moved.x) > Math.abs(moved.y) ? 'x' : 'y';
      const element = findScroller(target, axis, moved[axis]);
      if (!element) return;
      drag = begin(element, axis);
      // So a browser takes a touch that scrolls away from the page: presses and gestures end.
      target.dispatchEvent(
        new PointerEvent('pointercancel', { pointerId, pointerType: 'mouse', bubbles: true }),
      );
    }
    if (!drag) return;
    const { element, axis, sign, start } = drag;
    element[OFFSET[axis]] = start + sign * moved[axis];
    speed = (sign * (before[axis] - last[axis])) / Math.max(last.time - before.time, 1);
  };
  // Gestures, too, go by the last movement: a hand that rested before it let go would still throw.
  const noteRest = (event: PointerEvent) => {
    if (event.timeStamp - last.time > REST) target.dispatchEvent(new PointerEvent('pointermove', event));
  };
  const onUp = () => {
    listening.abort();
    if (drag) release(drag, speed);
    if (!hasMoved) return;
    // A finger that has moved presses nothing, whether it has scrolled a view, pulled a sheet or turned a card.
    window.addEventListener('click', stop, { capture: true, once: true });
    setTimeout(() => window.removeEventListener('click', stop, { capture: true }));
  };

  window.addEventListener('pointermove', onMove, { signal });
  window.addEventListener('pointerup', noteRest, { signal, capture: true });
  window.addEventListener('pointerup', onUp, { signal });
  window.addEventListener('selectstart', stop, { signal });
  window.addEventListener('dragstart', stop, { signal });
});
