import { useStore } from 'jotai';
import { DateTime } from 'luxon';
import { useCallback, useSyncExternalStore } from 'react';
import { captureStageAtom } from '../../navigation/captureStage';
import { useStreak } from '../../widget/StreakProvider';
import { getStreakCaptionCount } from '../../widget/streak';

/** The number on a streak caption. It counts again with each photo: the page may have stayed open past midnight. */
export function useStreakCaptionCount(): number {
  const store = useStore();
  const streak = useStreak();
  const onPhoto = useCallback((count: () => void) => store.sub(captureStageAtom, count), [store]);
  return useSyncExternalStore(onPhoto, () => getStreakCaptionCount(streak, DateTime.now()));
}
