/*
 * Checks that presses are held only when the photo in view has vanished from the list, not when it
 * merely moved or the page was turned.
 */
import { act, renderHook } from '@testing-library/react';
import { arePressesHeld } from '../../ui/presses/presses';
import type { HistoryEntry } from '../store/historyEntry';
import { useReplacedPhoto } from './useReplacedPhoto';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const [newest, middle, oldest] = ['newest', 'middle', 'oldest'].map(
  (canonical_uid) => ({ canonical_uid, date: { seconds: 0, nanoseconds: 0 } }) as HistoryEntry,
) as [HistoryEntry, HistoryEntry, HistoryEntry];

// All start at `newest`. In the second case it stays in view; in the third it leaves the view but
// is still in the list.
test.each([
  ['its sender deletes it', { items: [middle, oldest], index: 0 }, true],
  ['another one is deleted', { items: [newest, oldest], index: 0 }, false],
  ['somebody turns the page', { items: [newest, middle, oldest], index: 1 }, false],
])('what is pressed for a photo is kept from the next when %s', (_change, next, isHeld) => {
  const { rerender } = renderHook(({ items, index }) => useReplacedPhoto(items, index), {
    initialProps: { items: [newest, middle, oldest], index: 0 },
  });
  rerender(next);
  expect(arePressesHeld()).toBe(isHeld);
  // Runs out the whole hold, which also keeps it from reaching the next case.
  act(() => jest.advanceTimersByTime(300));
  expect(arePressesHeld()).toBe(false);
});
