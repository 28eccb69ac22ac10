import type { ReactNode } from 'react';
import { HomeTabsChrome } from '../../navigation/HomeTabsChrome';
import { useHistoryOverflow } from '../historyOverflow/useHistoryOverflow';

/** What the screens and the chrome above them share, with the menu of the history. */
export const HomeTabsChromeProvider = ({ children }: { children: ReactNode }) => (
  <HomeTabsChrome historyOverflow={useHistoryOverflow()}>{children}</HomeTabsChrome>
);
