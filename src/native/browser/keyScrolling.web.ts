import { isTextField, PRESSED_BY_SPACE } from '../keyboard';
import { findScroller } from './mouseDrag';

const MOVES: Partial<Record<string, ['x' | 'y', 1 | -1]>> = {
  ' ': ['y', 1],
  PageDown: ['y', 1],
  End: ['y', 1],
  ArrowDown: ['y', 1],
  PageUp: ['y', -1],
  Home: ['y', -1],
  ArrowUp: ['y', -1],
  ArrowRight: ['x', 1],
  ArrowLeft: ['x', -1],
};

const TAKES_SPACE = `button, [role=button], ${PRESSED_BY_SPACE}`;

/** Keys scroll what lies around the focus, or else around the last press. Browsers move a locked view, too. */
export function keepKeysFromLockedViews() {
  let pressed: Element | null = null;
  window.addEventListener('pointerdown', ({ target }) => {
    pressed = target as Element;
  });
  window.addEventListener('keydown', (event) => {
    const move = MOVES[event.key];
    const focused = event.target === document.body ? null : (event.target as Element);
    // It moves the cursor in a field, and the space bar presses a button.
    if (!move || isTextField(focused) || (event.key === ' ' && focused?.matches(TAKES_SPACE))) return;
    const scroller = findScroller(focused ?? pressed, ...move, false);
    if (scroller) scroller.dispatchEvent(new Event('keyscroll'));
    else event.preventDefault();
  });
}
