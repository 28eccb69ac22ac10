import { createContext } from 'react';
import type { NativeGesture } from 'react-native-gesture-handler';

/** The swipe from caption to caption, for those that have a movement of their own. */
export const CarouselGesture = createContext<NativeGesture | undefined>(undefined);
