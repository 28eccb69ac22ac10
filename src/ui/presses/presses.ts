import { atom, getDefaultStore, useAtomValue } from 'jotai';

/** Presses belong together when no more than 400 ms lie between them; each takes some time itself. */
export const HASTE_MS = 500;

const areHeldAtom = atom(false);
const store = getDefaultStore();

let lastTouch = Number.NEGATIVE_INFINITY;
let lastPress = Number.NEGATIVE_INFINITY;
let heldUntil = Number.NEGATIVE_INFINITY;
/** Something has come up or gone away since the last touch began. */
let isAnswered = false;
let release: ReturnType<typeof setTimeout>;

function holdUntil(time: number) {
  const now = performance.now();
  if (time <= Math.max(heldUntil, now)) return;
  heldUntil = time;
  clearTimeout(release);
  release = setTimeout(() => store.set(areHeldAtom, false), time - now);
  store.set(areHeldAtom, true);
}

/**
 * For everything that comes up or goes away under people's fingers, as it begins to. What stands there then takes
 * no press that began before it rested, nor one that quickly follows such a press: both were meant for what stood
 * there before. Who taps fast on the same thing is never slowed down.
 */
export function holdPresses(movementMs = 0) {
  isAnswered = true;
  holdUntil(Math.max(performance.now() + movementMs, lastPress + HASTE_MS));
}

/** Something is pressed or touched. */
export function notePress() {
  lastTouch = performance.now();
  isAnswered = false;
  countPress();
}

/** The finger or the mouse is up again, and only now does most of what is pressed answer. */
export function noteRelease() {
  // What a long press has opened takes the next tap, however soon the finger was up.
  if (!isAnswered) countPress();
}

function countPress() {
  lastPress = performance.now();
  if (lastPress < heldUntil) holdUntil(lastPress + HASTE_MS);
}

/** When anything was last pressed or touched, on the clock of `performance.now()`. */
export const getLastPress = () => lastTouch;

export const arePressesHeld = () => store.get(areHeldAtom);
export const useArePressesHeld = () => useAtomValue(areHeldAtom, { store });
