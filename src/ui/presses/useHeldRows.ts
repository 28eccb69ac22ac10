import { useLayoutEffect, useRef } from 'react';
import { holdPresses } from '../../ui/presses/presses';

/** Milliseconds until all that lay below a row has moved up, the button of a long list last. */
const MOVEMENT = 600;

/** Keeps the second of two taps from the next person, who moves up under the finger when a row leaves the list. */
export function useHeldPresses(rows: readonly string[]) {
  const last = useRef(rows);
  useLayoutEffect(() => {
    if (last.current.some((row) => !rows.includes(row))) holdPresses(MOVEMENT);
    last.current = rows;
  });
}
