import { useSyncExternalStore } from 'react';
import { onTimePassed } from '../../../core/onTimePassed';
import {
  androidQuorvaleBannerHomeEnabledNow,
  type QuorvaleBannerConfig,
} from '../../../quorvale/bannerSchedule';

/** Whether people are invited right now to add their post of the week. */
export const useAddPostWindowActive = (config: QuorvaleBannerConfig): boolean =>
  useSyncExternalStore(onTimePassed, () => androidQuorvaleBannerHomeEnabledNow(config));
