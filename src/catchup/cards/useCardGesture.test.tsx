/*
 * Runs the hook with real waiting times and calls the end handler of the tap directly, to check
 * the pause of 500 ms that follows the tutorial card.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { delay } from '../../core/async';
import { useCardGesture } from './useCardGesture';
import { useCardMotion } from './useCardMotion';

test('a hasty second tap on the card that tells how to go on leaves the photo behind it where it is', async () => {
  const onAdvance = jest.fn();
  const reports = { onAdvance, onCompleteRequested() {}, onCompleteLanded() {}, onDismiss() {} };
  const { result, rerender } = renderHook(
    ({ activeIndex }) =>
      useCardGesture({
        motion: useCardMotion(),
        activeIndex,
        isTutorial: activeIndex === 0,
        hasNextCard: true,
        isLocked: false,
        ...reports,
      }),
    {
      initialProps: { activeIndex: 0 },
      wrapper: ({ children }) => (
        <SafeAreaProvider initialMetrics={safeAreaMetrics}>{children}</SafeAreaProvider>
      ),
    },
  );
  const tap = () => {
    // The tap is second in the exclusive pair, after the drag. It is read anew each time because a
    // new `activeIndex` builds new gestures.
    const [, gesture] = result.current.toGestureArray();
    act(() => gesture?.handlers.onEnd?.({} as never, true));
  };
  tap();
  await waitFor(() => expect(onAdvance).toHaveBeenCalledTimes(1));
  // This tap comes before the render with the new index and the next one after it; the pause has
  // to swallow both.
  tap();
  rerender({ activeIndex: 1 });
  tap();
  // Longer than the 300 ms of an advance, so a tap wrongly taken would have been reported by now,
  // yet still within the pause. Another 100 ms brings it past 500.
  await act(() => delay(450));
  expect(onAdvance).toHaveBeenCalledTimes(1);
  await act(() => delay(100));
  tap();
  await waitFor(() => expect(onAdvance).toHaveBeenCalledTimes(2));
});
