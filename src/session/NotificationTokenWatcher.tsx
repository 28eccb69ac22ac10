import { useEffect } from 'react';
import { logger } from '../core/logger';
import { getToken, onTokenRefresh } from '../native/messaging';
import { useCurrentUser } from './CurrentUserProvider';
import { saveCurrentUserNotificationToken } from './pushToken';

const reportFailure = (cause: unknown) =>
  logger.error(new Error('Error getting notification token', { cause }));

/** Keeps the server's copy of the push token current while somebody is signed in. */
export function NotificationTokenWatcher() {
  const { currentUser } = useCurrentUser();

  useEffect(() => {
    if (!currentUser) return;
    const save = (token: string) =>
      saveCurrentUserNotificationToken(currentUser.uid, token).catch(reportFailure);
    let isCurrent = true;
    getToken().then((token) => {
      if (isCurrent) save(token);
    }, reportFailure);
    const stopListening = onTokenRefresh(save);
    return () => {
      isCurrent = false;
      stopListening();
    };
  }, [currentUser]);

  return null;
}
