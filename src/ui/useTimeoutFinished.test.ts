/*
 * Drives the countdown hook with fake timers, so that a test can stop one millisecond short of the
 * deadline and then step onto it. Time moves inside `act`, so what the timer sets has rendered
 * before the flag is read.
 */
import { act, renderHook } from '@testing-library/react';
import { useTimeoutFinished } from './useTimeoutFinished';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('counts from the last start', () => {
  const { result } = renderHook(() => useTimeoutFinished({ timeout: 1500 }));
  pass(5000);
  act(() => result.current.startTimeout());
  pass(1000);
  act(() => result.current.startTimeout());
  // The first start, at 5000, would have ended at 6500. The second, at 6000, moves the end to
  // 7500, and this stops at 7499.
  pass(1499);
  expect(result.current.timeoutFinished).toBe(false);
  pass(1);
  expect(result.current.timeoutFinished).toBe(true);
});

test('an automatic countdown is called off and starts over whole', () => {
  const { result, rerender } = renderHook(
    ({ autoStart }) => useTimeoutFinished({ timeout: 100, autoStart }),
    { initialProps: { autoStart: true } },
  );
  pass(99);
  rerender({ autoStart: false });
  pass(100);
  expect(result.current.timeoutFinished).toBe(false);
  rerender({ autoStart: true });
  pass(99);
  expect(result.current.timeoutFinished).toBe(false);
  pass(1);
  expect(result.current.timeoutFinished).toBe(true);
  // Without `autoStart` a raised flag comes down again.
  rerender({ autoStart: false });
  expect(result.current.timeoutFinished).toBe(false);
});
