// A mouse wheel moves a view by small steps, and snapping takes each of them back at once.

import { findScroller } from './mouseDrag';

/** Lets one notch of the wheel turn one page of a view that snaps to pages from top to bottom. */
export function turnPagesByWheel(element: HTMLElement) {
  let turning = false;
  element.addEventListener('scrollend', () => {
    turning = false;
  });
  const turn = (event: WheelEvent) => {
    const direction = Math.sign(event.deltaY);
    if (!isNotch(event) || findScroller(event.target as Element, 'y', direction) !== element) return;
    event.preventDefault();
    if (turning) return;
    turning = true;
    const page = Math.round(element.scrollTop / element.clientHeight) + direction;
    // React Native has put a `scrollTo` of its own in place of the browser's.
    element.scroll({ top: page * element.clientHeight, behavior: 'smooth' });
  };
  element.addEventListener('wheel', turn, { passive: false });
}

/** Mice report whole notches; touchpads send many fine steps, which browsers snap well by themselves. */
const isNotch = (event: WheelEvent) =>
  event.deltaY !== 0 && 'wheelDeltaY' in event && Number(event.wheelDeltaY) % 120 === 0;
