import { atom, useStore } from 'jotai';
import { useCallback, useSyncExternalStore } from 'react';
import { type Capture, initialCapture } from './capture';

/** The one capture of the camera page. */
export const captureAtom = atom(initialCapture);

/**
 * A part of the capture, for the component that shows it: nothing above it has to draw again when a photo is taken
 * or a letter is typed.
 */
export function useCaptureSelector<Part>(select: (capture: Capture) => Part): Part {
  const store = useStore();
  const subscribe = useCallback((onChange: () => void) => store.sub(captureAtom, onChange), [store]);
  return useSyncExternalStore(subscribe, () => select(store.get(captureAtom)));
}
