import type { HistoryEntry } from '../../moments/store/historyEntry';

const TUTORIAL_UID = 'catch-up-tutorial';

export const isCatchUpTutorialMoment = ({ canonical_uid }: HistoryEntry) => canonical_uid === TUTORIAL_UID;

/** Whoever catches up for the first time finds a card on top that tells how. It looks like the first photo, blurred. */
export function buildCatchUpMoments(
  moments: readonly HistoryEntry[],
  withTutorial: boolean,
): readonly HistoryEntry[] {
  const [first] = moments;
  return withTutorial && first ? [{ ...first, canonical_uid: TUTORIAL_UID }, ...moments] : moments;
}

/** The card in front, held by its photo, since others may come or go before it. */
export interface ActiveCard {
  id: string | undefined;
  index: number;
}

/** Once the photo itself is gone, the one that took its place is in front, or the last. */
export function resolveActiveCatchUpIndex(cards: readonly HistoryEntry[], { id, index }: ActiveCard): number {
  const found = cards.findIndex(({ canonical_uid }) => canonical_uid === id);
  return found >= 0 ? found : Math.max(0, Math.min(index, cards.length - 1));
}
