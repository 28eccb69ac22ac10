import { useCallback, useRef, useState } from 'react';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { impact } from '../../native/haptics';

/** Where a photo stands by now. When it is deleted, the next older one takes its place. */
export function findPlace(
  seed: readonly HistoryEntry[],
  uid: string | undefined,
  formerIndex: number,
): number {
  const found = seed.findIndex(({ canonical_uid }) => canonical_uid === uid);
  return found >= 0 ? found : Math.min(formerIndex, seed.length - 1);
}

/** The photo in view, wherever it stands in the list by now. */
export function useFocusedMoment(seed: readonly HistoryEntry[], firstUid: string) {
  const [uid, setUid] = useState(firstUid);
  const held = useRef({ index: 0, seed });
  const focusedIndex = findPlace(seed, uid, held.current.index);
  held.current = { index: focusedIndex, seed };

  const focusOn = useCallback((index: number) => {
    const moment = held.current.seed[index];
    // The same photo can have moved because a newer one came.
    if (!moment || index === held.current.index) return;
    setUid(moment.canonical_uid);
    if (androidHapticsEnabled()) impact('light');
  }, []);

  return { focusedIndex, focused: seed[focusedIndex], focusOn };
}
