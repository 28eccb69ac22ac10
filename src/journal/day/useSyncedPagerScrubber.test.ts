/*
 * Drives the pager gesture by calling its handlers directly, while the list of photos is replaced
 * under it. The focus hook and the pager hook are joined as in use: the first gives the focused
 * index, the second reports a new focus back. The cases cover a list that changes during a snap
 * and one that changes while the finger is down.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { makeMutable } from 'react-native-reanimated';
import { delay } from '../../core/async';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { Timestamp } from '../../native/documents';
import { PAGE_PITCH } from './dayMetrics';
import { useFocusedMoment } from './useFocusedMoment';
import { useSyncedPagerScrubber } from './useSyncedPagerScrubber';

/** One photo for each letter. */
const toSeed = (uids: string) =>
  [...uids].map(
    (uid): HistoryEntry => ({
      canonical_uid: uid,
      user: 'ada',
      date: new Timestamp(0, 0),
      thumbnail_url: '',
    }),
  );

/** Opened at the second of three photos. */
function open() {
  const isOpen = makeMutable(true);
  const { result, rerender } = renderHook(
    ({ seed }) => {
      const { focusedIndex, focusOn } = useFocusedMoment(seed, 'b');
      return useSyncedPagerScrubber({ seed, focusedIndex, isOpen, onFocusChange: focusOn });
    },
    { initialProps: { seed: toSeed('abc') } },
  );
  const { position } = result.current;
  return {
    position,
    // Read anew at each call, because the gestures are built again when the number of photos
    // changes.
    pan: () => result.current.pagerPanGesture.handlers,
    bring: (uids: string) => rerender({ seed: toSeed(uids) }),
  };
}

test.each([
  ['older ones load', 'abcde', 'c'],
  ['a newer one arrives', 'nabc', 'c'],
  ['a newer one is deleted', 'bcd', 'c'],
  ['the photo itself is deleted', 'abd', 'd'],
])('flicked photos come to rest at a whole one when %s on the way', async (_, uids, uid) => {
  // The drag leads from 1 to 1.2, and the flick to the right then rounds up to 2, which is photo
  // c.
  const { position, pan, bring } = open();
  act(() => {
    pan().onStart?.({ translationX: 0 } as never);
    pan().onUpdate?.({ translationX: 0.2 * PAGE_PITCH } as never);
    pan().onEnd?.({ velocityX: 900 } as never, true);
  });
  // Past 1.2 the snap is surely running, so the new list arrives in the middle of it.
  await waitFor(() => expect(position.value).toBeGreaterThan(1.3));
  bring(uids);
  // Longer than the 300 ms of a snap.
  await act(() => delay(400));
  expect(position.value).toBe(uids.indexOf(uid));
});

test('a photo stays under the finger when a newer one arrives', () => {
  const { position, pan, bring } = open();
  const drag = (pages: number) => act(() => pan().onUpdate?.({ translationX: pages * PAGE_PITCH } as never));
  act(() => pan().onStart?.({ translationX: 0 } as never));
  drag(0.2);
  bring('nabc');
  expect(position.value).toBeCloseTo(2.2);
  drag(0.3);
  expect(position.value).toBeCloseTo(2.3);
});
