import { atom } from 'jotai';
import type { SharedValue } from 'react-native-reanimated';
import type { PagerValue } from './HomeTabsChrome';

/** The pagers' positions for what is drawn outside them, as the camera theme's gradient is. */
export const horizontalScrollOffsetAtom = atom<PagerValue | null>(null);
export const verticalScrollOffsetAtom = atom<SharedValue<number> | null>(null);
