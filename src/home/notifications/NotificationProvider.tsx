import { useQueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { delay } from '../../core/async';
import { logger } from '../../core/logger';
import { endTrace, startTrace } from '../../core/traces';
import { onLink } from '../../native/links';
import {
  getInitialNotification,
  onMessage,
  onNotificationOpened,
  type PushMessage,
} from '../../native/messaging';
import { quorvalePostsKeyPrefix } from '../../quorvale/quorvalePosts';
import { logOpenedNotification } from '../../telemetry/events/app';
import { brivetWidgetRefresh } from '../../widget/widgetBridge';
import {
  getRemoteMessageStringValue,
  type NotificationAction,
  parseNotificationAction,
} from './notificationAction';
import { parseNotificationUrl } from './parseNotificationUrl';

const MAX_SEARCH_MS = 10_000;

/** Whether a notification started the app; then its routing hides the splash screen. */
export type NotificationReadiness = 'initial_notification' | 'ready';

interface PendingNotification {
  /** The last one opened, until the home screen has led there. It outlives a sign-in. */
  pendingNotification: NotificationAction | null;
  /** Leaves a newer one alone. */
  clearPendingNotification: (handled: NotificationAction) => void;
}

const PendingNotificationContext = createContext<PendingNotification | null>(null);

export function useNotificationProvider(): PendingNotification {
  const value = useContext(PendingNotificationContext);
  if (!value) throw new Error('useNotificationProvider must be used within a NotificationProvider');
  return value;
}

interface Props {
  initialURLPromise: Promise<string | null>;
  onReady?: (readiness: NotificationReadiness) => void;
  children: ReactNode;
}

export function NotificationProvider({ initialURLPromise, onReady, children }: Props) {
  const [pendingNotification, setPending] = useState<NotificationAction | null>(null);
  const clearPendingNotification = useCallback(
    (handled: NotificationAction) => setPending((pending) => (pending === handled ? null : pending)),
    [],
  );
  useForegroundMessages();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the app starts once.
  useEffect(() => {
    const open = (message: PushMessage) => {
      logOpenedNotification(
        getRemoteMessageStringValue(message, 'type'),
        getRemoteMessageStringValue(message, 'campaign'),
      );
      setPending(parseNotificationAction(message));
    };
    const openLink = (link: string) => {
      const data = parseNotificationUrl(link);
      if (data) open({ data });
      return data !== null;
    };

    const findWhatStartedTheApp = async (): Promise<NotificationReadiness> => {
      startTrace('notification_provider_process_initial_notification');
      try {
        const notification = await getInitialNotification();
        if (notification) {
          open(notification);
          return 'initial_notification';
        }
        const link = await initialURLPromise;
        return link && openLink(link) ? 'initial_notification' : 'ready';
      } catch (cause) {
        logger.error(new Error('Failed to process initial notification', { cause }));
        return 'ready';
      } finally {
        endTrace('notification_provider_process_initial_notification');
      }
    };
    const giveUp = delay(MAX_SEARCH_MS).then(() => 'ready' as const);
    Promise.race([findWhatStartedTheApp(), giveUp]).then(onReady);

    const stops = [onNotificationOpened(open), onLink((link) => void (link && openLink(link)))];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  const value = useMemo(
    () => ({ pendingNotification, clearPendingNotification }),
    [pendingNotification, clearPendingNotification],
  );
  return <PendingNotificationContext.Provider value={value}>{children}</PendingNotificationContext.Provider>;
}

const POST_MESSAGES = ['quorvale-post', 'quorvale-comment', 'quorvale-comment-like', 'quorvale-reaction'];

/** Nobody is interrupted by a push while using the app; it only brings the data up to date. */
function useForegroundMessages() {
  const queryClient = useQueryClient();
  useEffect(
    () =>
      onMessage((message) => {
        if (POST_MESSAGES.includes(getRemoteMessageStringValue(message, 'type') ?? '')) {
          queryClient.invalidateQueries({ queryKey: quorvalePostsKeyPrefix() });
        } else {
          brivetWidgetRefresh();
        }
      }),
    [queryClient],
  );
}
