import { useSyncExternalStore } from 'react';
import { onAppStateChange } from '../../../core/useAppState';
import {
  androidQuorvaleBannerHomeEnabledNow,
  type QuorvaleBannerConfig,
} from '../../../quorvale/bannerSchedule';

/** Each minute, and at once when people come back. */
function onTimePassed(run: () => void) {
  const timer = setInterval(run, 60_000);
  const stopFollowing = onAppStateChange(run);
  return () => {
    clearInterval(timer);
    stopFollowing();
  };
}

/** Whether people are invited right now to add their post of the week. */
export const useAddPostWindowActive = (config: QuorvaleBannerConfig): boolean =>
  useSyncExternalStore(onTimePassed, () => androidQuorvaleBannerHomeEnabledNow(config));
