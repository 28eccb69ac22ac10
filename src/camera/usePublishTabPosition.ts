/*
 * Hands the position of the tab pager to a Jotai atom and to the chrome.
 */
import { useSetAtom } from 'jotai';
import { useEffect } from 'react';
import { useTabAnimation } from '../native/tabPager';
import { useSetHorizontalScrollOffset } from '../navigation/HomeTabsChrome';
import { horizontalScrollOffsetAtom } from '../navigation/pagerAtoms';

/** The chrome lies outside the tabs and can't ask their pager itself. */
export function usePublishTabPosition() {
  const { position } = useTabAnimation();
  const publishToAtom = useSetAtom(horizontalScrollOffsetAtom);
  const publishToChrome = useSetHorizontalScrollOffset();
  // Done in an effect because React doesn't allow other components to be updated during rendering.
  // It runs again only when the position or a setter is replaced.
  useEffect(() => {
    publishToAtom(position);
    publishToChrome(position);
  }, [position, publishToAtom, publishToChrome]);
}
