import { getId, getInstallations } from '@react-native-firebase/installations';
import * as firebase from '@react-native-firebase/messaging';

export type PushMessage = { messageId?: string; data?: Record<string, unknown> };

export type PushPermission = 'authorized' | 'provisional' | 'denied' | 'notDetermined';

const messaging = () => firebase.getMessaging();

function toPermission(status: firebase.FirebaseMessagingTypes.AuthorizationStatus): PushPermission {
  switch (status) {
    case firebase.AuthorizationStatus.AUTHORIZED:
      return 'authorized';
    case firebase.AuthorizationStatus.PROVISIONAL:
      return 'provisional';
    case firebase.AuthorizationStatus.NOT_DETERMINED:
      return 'notDetermined';
    default:
      return 'denied';
  }
}

export const getToken = (): Promise<string> => firebase.getToken(messaging());

/** After this the next token is a new one. */
export const deleteToken = (): Promise<void> => firebase.deleteToken(messaging());

export const onTokenRefresh = (listener: (token: string) => void) =>
  firebase.onTokenRefresh(messaging(), listener);

export const getPermission = async () => toPermission(await firebase.hasPermission(messaging()));

export const requestPermission = async () => toPermission(await firebase.requestPermission(messaging()));

/** The push whose notification launched the app. */
export const getInitialNotification = (): Promise<PushMessage | null> =>
  firebase.getInitialNotification(messaging());

/** A notification opened while the app was in the background. */
export const onNotificationOpened = (listener: (message: PushMessage) => void) =>
  firebase.onNotificationOpenedApp(messaging(), listener);

/** A push that arrives while the app is in the foreground. */
export const onMessage = (listener: (message: PushMessage) => void) =>
  firebase.onMessage(messaging(), listener);

export const getInstallationId = (): Promise<string> => getId(getInstallations());
