import { DateTime } from 'luxon';
import { useCaptureStage } from '../../navigation/captureStage';
import { useStreak } from '../../widget/StreakProvider';
import { getStreakCaptionCount } from '../../widget/streak';

/** The number on a streak caption. It counts again with each photo: the page may have stayed open past midnight. */
export function useStreakCaptionCount(): number {
  useCaptureStage();
  return getStreakCaptionCount(useStreak(), DateTime.now());
}
