import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { useKeyboardHandler } from 'react-native-keyboard-controller';

type MovementHandlers = Parameters<typeof useKeyboardHandler>[0];
type MovementEvent = Parameters<NonNullable<MovementHandlers['onMove']>>[0];

// A browser has no keyboard on the screen. Screens still wait for it to come and go, so a text field
// with focus plays one that is hardly there.
const HEIGHT = 1;
const DURATION = 200;

const listeners = { show: new Set<(height: number) => void>(), hide: new Set<(height: number) => void>() };
const movementHandlers = new Set<() => MovementHandlers>();
let shown = false;

/** Fields that people have been in: the cursor stands there where they left it. */
const left = new WeakSet<EventTarget>();

export const isTextField = (target: EventTarget | null): target is HTMLElement =>
  target instanceof HTMLElement &&
  target.matches(
    'textarea, [contenteditable], input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range])',
  );

export const PRESSED_BY_SPACE = ['checkbox', 'radio', 'switch', 'tab', 'menuitem']
  .map((role) => `[role=${role}]`)
  .join();

function move(phase: keyof MovementHandlers, progress: number) {
  const event: MovementEvent = { progress, height: progress * HEIGHT, duration: DURATION, target: -1 };
  for (const handlers of movementHandlers) handlers()[phase]?.(event);
}

function setShown(next: boolean) {
  if (shown === next) return;
  shown = next;
  const target = next ? 1 : 0;
  const start = performance.now();
  const drawFrame = () => {
    if (shown !== next) return;
    const passed = Math.min((performance.now() - start) / DURATION, 1);
    move('onMove', next ? passed : 1 - passed);
    if (passed < 1) {
      requestAnimationFrame(drawFrame);
      return;
    }
    move('onEnd', target);
    for (const listener of listeners[next ? 'show' : 'hide']) listener(target * HEIGHT);
  };
  move('onStart', target);
  requestAnimationFrame(drawFrame);
}

document.addEventListener('focusin', ({ target }) => setShown(isTextField(target)));
document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (target) left.add(target);
  if (!isTextField(relatedTarget)) setShown(false);
});

// As on a phone, a button that is pressed leaves the keyboard open; a browser would move the focus to it.
document.addEventListener('mousedown', (event) => {
  const isButton = event.target instanceof Element && event.target.closest('[role=button], [role=link]');
  if (isButton && isTextField(document.activeElement)) event.preventDefault();
});

// Phones press whatever has the focus with this key, react-native-web only buttons.
document.addEventListener('keydown', (event) => {
  const { key, target, defaultPrevented, repeat } = event;
  const isSwitch = target instanceof HTMLElement && target.matches(PRESSED_BY_SPACE);
  if (key !== ' ' || defaultPrevented || !isSwitch) return;
  // It would scroll the page.
  event.preventDefault();
  if (!repeat) target.click();
});

export function addKeyboardListener(event: 'show' | 'hide', listener: (height: number) => void): () => void {
  listeners[event].add(listener);
  return () => {
    listeners[event].delete(listener);
  };
}

/** The text field that somebody writes in. */
export const getFocusedField = (): object | null =>
  isTextField(document.activeElement) ? document.activeElement : null;

/**
 * Gives a field the cursor, also one that is still sliding into view: a browser would move all that lies around
 * it, and leave a sheet standing too high.
 */
export function focusField(input: TextInput | null | undefined) {
  const field = input as unknown as HTMLInputElement | HTMLTextAreaElement | null | undefined;
  if (!field || field === document.activeElement) return;
  field.focus({ preventScroll: true });
  // Phones write on behind what stands there, browsers in front of it. Fields for addresses know no such place.
  if (!left.has(field) && field.selectionEnd === 0)
    field.setSelectionRange(field.value.length, field.value.length);
}

/** Answers whether there was a keyboard to dismiss. */
export function dismissKeyboard(): boolean {
  const field = document.activeElement;
  if (!isTextField(field)) return false;
  field.blur();
  return true;
}

/** Follows the keyboard frame by frame; the handlers run on the interface thread. */
export function useKeyboardMovement(handlers: MovementHandlers, _deps?: unknown[]) {
  const latest = useRef(handlers);
  latest.current = handlers;
  useEffect(() => {
    const read = () => latest.current;
    movementHandlers.add(read);
    return () => {
      movementHandlers.delete(read);
    };
  }, []);
}
