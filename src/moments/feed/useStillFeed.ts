import { useEffect, useRef, useState } from 'react';

/** Longer than a swipe takes. A finger's end that nobody hears of must not keep new photos away. */
const LONGEST_HOLD = 3000;

/**
 * The feed as it was before somebody began to turn a page, until that page lies still. What came or went
 * above it meanwhile would otherwise throw them back to the page before.
 */
export function useStillFeed<Feed>(feed: Feed) {
  const [isPageTurning, setPageTurning] = useState(false);
  const still = useRef(feed);
  if (!isPageTurning) still.current = feed;

  useEffect(() => {
    if (!isPageTurning) return;
    const timer = setTimeout(setPageTurning, LONGEST_HOLD, false);
    return () => clearTimeout(timer);
  }, [isPageTurning]);

  return { feed: still.current, setPageTurning };
}
