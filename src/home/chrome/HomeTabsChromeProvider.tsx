import type { ReactNode } from 'react';
import { useHistoryOverflow } from '../../history/menu/useHistoryOverflow';
import { HomeTabsChrome } from '../../navigation/HomeTabsChrome';

/** What the screens and the chrome above them share, with the menu of the history. */
export const HomeTabsChromeProvider = ({ children }: { children: ReactNode }) => (
  <HomeTabsChrome historyOverflow={useHistoryOverflow()}>{children}</HomeTabsChrome>
);
