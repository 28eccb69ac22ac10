import { useEffect } from 'react';
import { useMMKVBoolean } from 'react-native-mmkv';
import { appConfigMMKV, LEAVING_KEY } from '../core/stores/appConfig';
import { onTokenRefresh } from '../native/messaging';
import { useCurrentUser } from './CurrentUserProvider';
import { registerForPushes } from './pushToken';

/** Keeps the server's copy of the push token current while somebody is signed in, and not about to leave. */
export function NotificationTokenWatcher() {
  const { currentUser } = useCurrentUser();
  const [isLeaving] = useMMKVBoolean(LEAVING_KEY, appConfigMMKV);

  useEffect(() => {
    if (!currentUser || isLeaving) return;
    const stay = new AbortController();
    const register = () => registerForPushes(currentUser.uid, stay.signal);
    register();
    const stopListening = onTokenRefresh(register);
    return () => {
      stay.abort();
      stopListening();
    };
  }, [currentUser, isLeaving]);

  return null;
}
