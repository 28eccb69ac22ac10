import { useLayoutEffect, useRef } from 'react';
import { holdPresses } from '../../ui/presses/presses';
import { findItem } from './feedPlace';
import type { HistoryItem } from './historyItems';

/** Milliseconds in which people see that another photo has come. */
const TIME_TO_SEE = 300;

/**
 * Keeps what was pressed for a photo that its sender has just deleted from the one that takes its place.
 * `isInReach` tells whether fingers reach the photo in view, and none is turning the page.
 */
export function useReplacedPhoto(items: readonly HistoryItem[], index: number, isInReach = () => true) {
  const inView = items[index];
  const last = useRef(inView);
  useLayoutEffect(() => {
    const before = last.current;
    last.current = inView;
    // Whoever turns the page leaves the other one where it was.
    if (before !== inView && findItem(items, before) < 0 && isInReach()) holdPresses(TIME_TO_SEE);
  });
}
