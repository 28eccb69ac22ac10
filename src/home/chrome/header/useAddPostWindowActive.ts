import { useEffect, useState } from 'react';
import { useAppState } from '../../../core/useAppState';
import {
  androidQuorvaleBannerHomeEnabledNow,
  type QuorvaleBannerConfig,
} from '../../../quorvale/bannerSchedule';

/** Whether people are invited right now to add their post of the week; looked up once a minute. */
export function useAddPostWindowActive(config: QuorvaleBannerConfig): boolean {
  const appState = useAppState();
  const [isOpen, setOpen] = useState(() => androidQuorvaleBannerHomeEnabledNow(config));
  useEffect(() => {
    const update = () => setOpen(androidQuorvaleBannerHomeEnabledNow(config));
    update();
    if (appState !== 'active') return;
    const timer = setInterval(update, 60_000);
    return () => clearInterval(timer);
  }, [config, appState]);
  return isOpen;
}
