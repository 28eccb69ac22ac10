import { isTextField } from '../keyboard';
import { findScroller } from './mouseDrag';

const DIRECTIONS: Partial<Record<string, 1 | -1>> = {
  ' ': 1,
  PageDown: 1,
  End: 1,
  PageUp: -1,
  Home: -1,
};

/** Keys scroll what lies around the focus, or else around the last press. Browsers move a locked view, too. */
export function keepKeysFromLockedViews() {
  let pressed: Element | null = null;
  window.addEventListener('pointerdown', ({ target }) => {
    pressed = target as Element;
  });
  window.addEventListener('keydown', (event) => {
    const direction = DIRECTIONS[event.key];
    const focused = event.target === document.body ? null : (event.target as Element);
    // It moves the cursor in a field, and the space bar presses a button.
    if (!direction || isTextField(focused) || (focused && event.key === ' ')) return;
    if (!findScroller(focused ?? pressed, 'y', direction)) event.preventDefault();
  });
}
