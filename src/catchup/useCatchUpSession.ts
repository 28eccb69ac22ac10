/*
 * Builds the cards from the given moments, works out which one is in front, and hands the page
 * `advance` and `finish` to move through them. Going on from the last card leads into `finish`,
 * which logs a summary and calls `onDismiss`, at most once for each session. Alongside, effects
 * report the moment in front as seen and preload the ones behind it.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { MMKVStorage } from '../core/MMKVStorage';
import { reportSeenMoment } from '../moments/activity/reportSeenMoment';
import { preloadMoments } from '../moments/cell/preloadMoments';
import { useReplacedPhoto } from '../moments/feed/useReplacedPhoto';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import type { HistoryEntry } from '../moments/store/historyEntry';
import { useAuthState } from '../session/AuthProvider';
import { logBeganCatchUp, logFinishedCatchUp, logPagedCatchUp } from '../telemetry/events/catchUp';
import {
  type ActiveCard,
  buildCatchUpMoments,
  isCatchUpTutorialMoment,
  resolveActiveCatchUpIndex,
} from './cards/cards';
import type { CatchUpExitKind } from './cards/useCardGesture';
import { type CatchUpFinishAction, describeFinish } from './describeFinish';

const PRELOADED = 4;

/** Goes through the new photos, which may still come and go, and tells once that somebody is done. */
export function useCatchUpSession(moments: readonly HistoryEntry[], onDismiss: () => void) {
  const { authUserId } = useAuthState();
  const uid = authUserId ?? '';
  // Read once for the whole session. `advance` sets this flag while the cards are in use, and a
  // fresh reading would then take the tutorial out from under the active index.
  const [showsTutorial] = useState(() => !MMKVStorage.userPreferences.getSeenCatchUpTutorial(uid));
  const cards = useMemo(() => buildCatchUpMoments(moments, showsTutorial), [moments, showsTutorial]);
  // Both uid and position are kept because the cards can be rebuilt while somebody pages. The
  // index in use is worked out from them and the current cards on each render.
  const [active, setActive] = useState<ActiveCard>({ id: cards[0]?.canonical_uid, index: 0 });
  const activeIndex = resolveActiveCatchUpIndex(cards, active);
  const activeMoment = cards[activeIndex];
  useReplacedPhoto(cards, activeIndex);
  const isTutorialActive = activeMoment !== undefined && isCatchUpTutorialMoment(activeMoment);

  const [startedAt] = useState(Date.now);
  const swipeCount = useRef(0);
  // A ref and not state, so that a second call before the next render already sees it and neither
  // logs nor dismisses again.
  const isFinished = useRef(false);

  useEffect(() => logBeganCatchUp({ tutorial: showsTutorial }), [showsTutorial]);
  useSeenReport(isTutorialActive ? undefined : activeMoment);
  useEffect(() => {
    // With index 2 in front this takes cards 3 to 6. Near the end the slice is shorter, and behind
    // the last card it is empty.
    preloadMoments(cards.slice(activeIndex + 1, activeIndex + 1 + PRELOADED));
  }, [cards, activeIndex]);

  const finish = (action: CatchUpFinishAction) => {
    if (isFinished.current) return;
    isFinished.current = true;
    logFinishedCatchUp(
      describeFinish({
        action,
        cardCount: cards.length,
        activeIndex,
        swipeCount: swipeCount.current,
        durationMs: Date.now() - startedAt,
        showedTutorial: showsTutorial,
      }),
    );
    onDismiss();
  };
  return {
    cards,
    activeIndex,
    activeMoment,
    isTutorialActive,
    finish,
    advance(action: CatchUpExitKind) {
      const next = cards[activeIndex + 1];
      // The photo behind was deleted while the one in front left, which so was the last.
      if (!next) return finish(action);
      if (isTutorialActive) MMKVStorage.userPreferences.setSeenCatchUpTutorial(uid);
      if (action === 'swipe') swipeCount.current += 1;
      setActive({ id: next.canonical_uid, index: activeIndex + 1 });
      logPagedCatchUp({ action });
    },
  };
}

function useSeenReport(moment: HistoryEntry | undefined) {
  const dispatch = useHistorySelector((history) => history.historyDispatchV2);
  const uid = moment?.canonical_uid;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each photo, whatever else changes in it.
  useEffect(() => {
    if (moment) reportSeenMoment({ moment, source: 'catch_up', dispatch });
  }, [uid, dispatch]);
}
