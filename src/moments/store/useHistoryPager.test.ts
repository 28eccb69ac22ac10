/*
 * Follows one pager from opening an empty history, through the first load, to a new arrival, and
 * checks which index stays in view.
 */
import { act, renderHook } from '@testing-library/react';
import { Timestamp } from '../../native/documents';
import { sharedStorage } from '../../native/sharedStorage';
import type { HistoryItem } from '../feed/historyItems';
import { useHistoryPager } from './useHistoryPager';

const moment = (user: string, seconds: number): HistoryItem => ({
  canonical_uid: `${user} ${seconds}`,
  user,
  date: new Timestamp(seconds, 0),
  thumbnail_url: '',
});

test('a history that was opened before it had loaded shows the newest photo, though the widget knows of none so new', async () => {
  // The widget's 5 is below the 10 that the server has listed, so the higher one, 10, becomes the
  // limit.
  await sharedStorage.set('appData', JSON.stringify({ date: { seconds: 5 } }));
  const before: { items: HistoryItem[]; loadedUpTo?: number } = { items: [] };
  const { result, rerender } = renderHook(({ items, loadedUpTo }) => useHistoryPager(items, loadedUpTo), {
    initialProps: before,
  });
  // The limit is set after an awaited read, which needs a turn of the event loop.
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)));
  act(() => result.current.enterHistory());
  await settle();
  const items = [moment('ada', 10), moment('ben', 5)];
  rerender({ items, loadedUpTo: 10 });
  await settle();
  expect(result.current.currentMomentIndex).toBe(0);

  rerender({ items: [moment('ben', 11), ...items], loadedUpTo: 10 });
  // The photo of second 11 is newer than the limit of 10, so it goes in front and ada's moves from
  // index 0 to 1.
  expect(result.current.currentMomentIndex).toBe(1);
});
