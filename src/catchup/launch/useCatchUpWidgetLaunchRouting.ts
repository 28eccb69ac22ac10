import { useCallback, useEffect, useRef } from 'react';
import { logger } from '../../core/logger';
import { androidCatchUpEnabled } from '../../core/remoteConfig/values';
import { useHistoryGetter, useHistorySelector } from '../../moments/store/HistoryProvider';
import { getInitialURL } from '../../native/links';
import { onOpenedFromWidget } from '../../native/widgetEvents';
import { logOpenedFromWidget } from '../../telemetry/events/catchUp';
import { hideSplashForCatchUp } from './hideSplashForCatchUp';
import { isCatchUpWidgetLaunchViable, parseCatchUpWidgetLaunch } from './widgetLaunch';

/** Turns taps on the widget into requests to catch up, unless they are for something else. */
export function useCatchUpWidgetLaunchRouting(isTapTaken: () => boolean) {
  const getHistory = useHistoryGetter();
  const latest = useRef(isTapTaken);
  latest.current = isTapTaken;
  /** The request of which the statistics have yet to hear. */
  const unreported = useRef<number>(undefined);

  /** Tells whether the user will see something of it. */
  const route = useCallback(
    (link: string, coldStart: boolean): boolean => {
      const launch = androidCatchUpEnabled() && !latest.current() ? parseCatchUpWidgetLaunch(link) : null;
      if (!launch) return false;
      const { catchUp, requestCatchUp, missedMomentsCount } = getHistory();
      const { requestSeq, phase } = catchUp;
      const isOpen = phase.status === 'ready' && phase.resolution.shouldOpenCatchUp;
      if (isOpen || phase.status === 'preparing' || !isCatchUpWidgetLaunchViable(launch)) {
        reportLaunch(isOpen, missedMomentsCount);
        return false;
      }
      unreported.current = requestSeq + 1;
      requestCatchUp(coldStart, launch.momentDateMs);
      return true;
    },
    [getHistory],
  );

  useEffect(
    () =>
      onOpenedFromWidget(async (link) => {
        // The page in front may close its sheets at the same tap, and hear of it later.
        await Promise.resolve();
        if (link) route(link, false);
      }),
    [route],
  );
  useEffect(() => {
    let isCurrent = true;
    getInitialURL()
      .catch(logger.error)
      .then((link) => {
        if (isCurrent && !(link && route(link, true))) hideSplashForCatchUp();
      });
    return () => {
      isCurrent = false;
    };
  }, [route]);

  const { requestSeq, phase } = useHistorySelector((history) => history.catchUp);
  useEffect(() => {
    if (phase.status !== 'ready' || unreported.current !== requestSeq) return;
    unreported.current = undefined;
    reportLaunch(phase.resolution.shouldOpenCatchUp, getHistory().missedMomentsCount);
  }, [phase, requestSeq, getHistory]);
}

/** `badge`: the number on the widget, as far as it is known. */
function reportLaunch(catch_up: boolean, badge: number | null) {
  if (badge === null) logOpenedFromWidget({ catch_up });
  else if (badge > 0) logOpenedFromWidget({ catch_up, badge_visible: true, badge_count: badge });
  else logOpenedFromWidget({ catch_up, badge_visible: false });
}
