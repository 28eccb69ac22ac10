import { createContext, memo, type ReactNode, useCallback, useContext, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { GestureType } from 'react-native-gesture-handler';
import type { AnimatedStyle, SharedValue } from 'react-native-reanimated';
import { addBackKeyListener, leaveApp } from '../native/backKey';
import { useGetCurrentScreen } from '../navigation/ScreenProvider';

/** What the history's screens need of the home screen that holds them. */
export interface HistoryStackSurroundings {
  /** `silent` keeps the opening out of the analytics. */
  presentFriendsSheet: (silent?: boolean) => void;
  scrollToHistory: (animated?: boolean) => void;
  /** True while a finger moves the home pager or the feed. */
  isDragging?: SharedValue<boolean>;
  /** 1 at rest, 0 while a moment is zoomed. */
  historyZoomOpacity?: SharedValue<number>;
  /** Fades what surrounds a zoomed moment. */
  historyZoomStyle?: AnimatedStyle<ViewStyle>;
  /** The home pager's scroll gesture. */
  presentScrollGesture?: GestureType;
}

/** Where back leads from a screen that was opened from the other one. */
export interface BackNavOverrides {
  doHistoryBackNav?: () => void;
  doGalleryBackNav?: () => void;
}

interface HistoryStackContextValue extends HistoryStackSurroundings {
  /** Handles the back key while a screen has focus. Returns the way to stop. */
  backButtonFocusEffect: (overrides?: BackNavOverrides) => () => void;
}

const HistoryStackContext = createContext<HistoryStackContextValue>({
  presentFriendsSheet: () => {},
  scrollToHistory: () => {},
  backButtonFocusEffect: () => () => {},
});

interface Props extends HistoryStackSurroundings {
  scrollToTop: () => void;
  children: ReactNode;
}

export const HistoryStackProvider = memo(function HistoryStackProvider({
  scrollToTop,
  presentFriendsSheet,
  scrollToHistory,
  isDragging,
  historyZoomOpacity,
  historyZoomStyle,
  presentScrollGesture,
  children,
}: Props) {
  const getCurrentScreen = useGetCurrentScreen();

  const backButtonFocusEffect = useCallback(
    ({ doHistoryBackNav = scrollToTop, doGalleryBackNav = scrollToTop }: BackNavOverrides = {}) =>
      addBackKeyListener(() => {
        const currentScreen = getCurrentScreen();
        // A photo that is being looked over has a back handling of its own.
        if (currentScreen === 'capture') return false;
        if (currentScreen === 'camera') leaveApp();
        else if (currentScreen === 'history') doHistoryBackNav();
        else if (currentScreen === 'gallery') doGalleryBackNav();
        else scrollToTop();
        return true;
      }),
    [getCurrentScreen, scrollToTop],
  );

  const value = useMemo(
    () => ({
      presentFriendsSheet,
      scrollToHistory,
      isDragging,
      historyZoomOpacity,
      historyZoomStyle,
      presentScrollGesture,
      backButtonFocusEffect,
    }),
    [
      presentFriendsSheet,
      scrollToHistory,
      isDragging,
      historyZoomOpacity,
      historyZoomStyle,
      presentScrollGesture,
      backButtonFocusEffect,
    ],
  );
  return <HistoryStackContext.Provider value={value}>{children}</HistoryStackContext.Provider>;
});

export const useHistoryStackProvider = () => useContext(HistoryStackContext);
