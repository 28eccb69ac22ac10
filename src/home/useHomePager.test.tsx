/*
 * Runs the pager against a bare element whose position and events the test sets itself. `scrollTo`
 * does nothing, so a movement ends just where and when the test says. The current screen is read
 * from the same provider that the pager writes to.
 */
import { act, renderHook } from '@testing-library/react';
import { createRef, type ReactNode } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { HistoryStackHandle } from '../history/HistoryStack';
import { initialMetrics } from '../native/windowMetrics';
import { HomeTabsChrome } from '../navigation/HomeTabsChrome';
import { ScreenProvider, useCurrentScreen } from '../navigation/ScreenProvider';
import { useHomePager } from './useHomePager';

// There is no navigator here, so the scrolling on focus is left out.
jest.mock('@react-navigation/native', () => ({ useFocusEffect: () => {} }));

const Home = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>
    <ScreenProvider>
      <HomeTabsChrome historyOverflow={{ openHistoryOverflow() {}, historyOverflowLoading: false }}>
        {children}
      </HomeTabsChrome>
    </ScreenProvider>
  </SafeAreaProvider>
);

test('whoever goes back just as the history has come is on the camera, until a hand moves the pager', () => {
  const { result } = renderHook(
    () => ({ ...useHomePager(createRef<HistoryStackHandle>()), ...useCurrentScreen() }),
    { wrapper: Home },
  );
  const element = document.createElement('div');
  const { ref, onLayout } = result.current.scrollViewProps;
  ref.current = { scrollTo() {} } as unknown as ScrollView;
  // Hands the hook the element whose scroll events it is to follow.
  onLayout?.({ nativeEvent: { target: element } } as unknown as LayoutChangeEvent);
  const endMovementAt = (y: number) => {
    element.scrollTop = y;
    act(() => void element.dispatchEvent(new Event('scrollend')));
  };

  // The way back begins before the end of the first movement is told. That end lies on the history
  // while the target is already the camera, so it is passed over and the screen stays 'camera'.
  act(() => result.current.scrollToHistory());
  act(() => result.current.scrollToCamera());
  endMovementAt(window.innerHeight);
  expect(result.current.currentScreen).toBe('camera');

  act(() => result.current.scrollToCamera());
  // The wheel counts as a hand on the pager and clears the target. The same end at the full height
  // now settles on the history.
  element.dispatchEvent(new Event('wheel'));
  element.dispatchEvent(new Event('scroll'));
  endMovementAt(window.innerHeight);
  expect(result.current.currentScreen).toBe('history');
});
