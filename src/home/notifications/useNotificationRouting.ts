import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { logger } from '../../core/logger';
import { endTrace, endTraceOnFlag } from '../../core/traces';
import type { HistoryStackHandle } from '../../history/HistoryStack';
import { useIsGroupsBootstrapped, useIsGroupsUIAvailable } from '../../messaging/groups/GroupsProvider';
import { hideSplash } from '../../native/splash';
import { getLastPress } from '../../ui/presses/presses';
import { useNotificationProvider } from './NotificationProvider';
import { isGroupNotification, type NotificationAction } from './notificationAction';
import { MAX_ROUTING_MS, useRouteNotification } from './useRouteNotification';

/**
 * Takes people to what they tapped on. Whatever happens on the way, after ten seconds the splash screen
 * is gone and the notification counts as handled.
 */
export function useNotificationRouting(historyStack: RefObject<HistoryStackHandle | null>) {
  const { pendingNotification: action, clearPendingNotification } = useNotificationProvider();
  const isWaiting = useIsWaitingForGroups(action);
  const routeNotification = useRouteNotification(historyStack);
  const route = useRef(routeNotification);
  route.current = routeNotification;
  const newest = useRef<NotificationAction>(null);
  const openedAt = useRef(0);

  const finish = useCallback(
    (handled: NotificationAction) => {
      clearPendingNotification(handled);
      hideSplash().catch(logger.error);
      endTrace('app_startup');
      endTraceOnFlag('app_startup_', 1);
    },
    [clearPendingNotification],
  );

  useEffect(() => {
    if (!action) return;
    newest.current = action;
    openedAt.current = performance.now();
    const limit = setTimeout(() => finish(action), MAX_ROUTING_MS);
    return () => clearTimeout(limit);
  }, [action, finish]);

  useEffect(() => {
    if (!action || isWaiting) return;
    const isWanted = () => newest.current === action && getLastPress() <= openedAt.current;
    // At a start the navigators above this screen take their place right after it.
    Promise.resolve()
      .then(() => route.current(action, isWanted))
      .catch((cause) => logger.error(new Error('Failed to handle push notification', { cause })))
      .finally(() => finish(action));
  }, [action, isWaiting, finish]);

  useEffect(
    () => () => {
      newest.current = null;
    },
    [],
  );
}

/** Which groups this phone holds is known a moment after the start, and never where groups are off. */
function useIsWaitingForGroups(action: NotificationAction | null) {
  const isGroupsUIAvailable = useIsGroupsUIAvailable();
  const isGroupsBootstrapped = useIsGroupsBootstrapped();
  return action !== null && isGroupNotification(action) && isGroupsUIAvailable && !isGroupsBootstrapped;
}
