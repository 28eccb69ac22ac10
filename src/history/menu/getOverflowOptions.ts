export type OverflowOption = 'share' | 'download' | 'delete' | 'report' | 'cancel';

interface Moment {
  isOwn: boolean;
  /** A celebrity's photos are not passed on. */
  isFromCelebrity: boolean;
  /** Sent from this phone and not yet known to the server. */
  isUnmatchedLocal: boolean;
}

/** What can be done with a moment of the history, in the order of the menu. */
export function getOverflowOptions({ isOwn, isFromCelebrity, isUnmatchedLocal }: Moment): OverflowOption[] {
  const offered: Record<OverflowOption, boolean> = {
    share: !isFromCelebrity,
    download: true,
    delete: !isUnmatchedLocal,
    report: !isOwn,
    cancel: true,
  };
  return (Object.keys(offered) as OverflowOption[]).filter((option) => offered[option]);
}
