/** What ended a catch-up. */
export type CatchUpFinishAction = 'tap' | 'swipe' | 'button' | 'backgroundTap' | 'vertical_drag';

interface Finish {
  action: CatchUpFinishAction;
  cardCount: number;
  activeIndex: number;
  /** How many of the cards before went with a swipe. */
  swipeCount: number;
  durationMs: number;
  showedTutorial: boolean;
}

/** A catch-up that is over, for the statistics. */
export const describeFinish = ({ action, cardCount, activeIndex, swipeCount, ...finish }: Finish) => ({
  action,
  moments_count: cardCount,
  viewed_count: activeIndex + 1,
  remaining_count: cardCount - activeIndex - 1,
  viewed_all_moments: activeIndex + 1 === cardCount,
  swipe_percentage: swipeCount / Math.max(activeIndex, 1),
  duration: Math.max(0, finish.durationMs / 1000),
  showed_tutorial: finish.showedTutorial,
  completed_tutorial: finish.showedTutorial && activeIndex > 0,
});
