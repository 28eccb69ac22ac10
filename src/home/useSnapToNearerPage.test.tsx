/*
 * Plays finger and pager through two shared values under fake timers, and records in `snapTo`
 * which page the hook asks for. Each part differs in what happens after the finger lets go between
 * the pages.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { initialMetrics } from '../native/windowMetrics';
import { useVerticalScrollOffset } from '../navigation/HomeTabsChrome';
import { useDimensions } from '../ui/useDimensions';
import { useSnapToNearerPage } from './useSnapToNearerPage';

const WithInsets = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>{children}</SafeAreaProvider>
);

test('brings a pager that stands between its pages to the nearer one, but lets one that moves go on', () => {
  jest.useFakeTimers();
  const isDragging = makeMutable(false);
  const snapTo = jest.fn();
  const { result } = renderHook(
    () => {
      useSnapToNearerPage(isDragging, snapTo);
      // Gives the test the very offset that the hook watches, and the height to scale it by.
      return { offset: useVerticalScrollOffset(), height: useDimensions().appHeight };
    },
    { wrapper: WithInsets },
  );
  const { offset, height } = result.current;
  // `place` is counted in pages: 0 is the camera, 1 the history, and 0.8 lies between them, nearer
  // to the history.
  const letGoAt = (place: number) => {
    isDragging.value = true;
    jest.advanceTimersByTime(50);
    offset.value = place * height;
    isDragging.value = false;
    jest.advanceTimersByTime(50);
  };

  letGoAt(1);
  // The pager passes 0.8 and reaches 0 by itself 150 ms later, so there is nothing to correct.
  offset.value = 0.8 * height;
  jest.advanceTimersByTime(150);
  offset.value = 0;
  jest.runAllTimers();
  expect(snapTo).not.toHaveBeenCalled();

  letGoAt(0.8);
  // The next finger comes between the pause and the frame after it, and then lies still.
  jest.advanceTimersByTime(100);
  isDragging.value = true;
  // The offset is still 0.8, yet a finger that rests on the pager keeps it from being moved.
  jest.runAllTimers();
  expect(snapTo).not.toHaveBeenCalled();

  letGoAt(0.8);
  jest.runAllTimers();
  // Left alone at 0.8, it is sent to the history, and just once.
  expect(snapTo.mock.calls).toEqual([['history']]);
  jest.useRealTimers();
});
