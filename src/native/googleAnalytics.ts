/*
 * Passes events, the user's id and user properties on to Firebase Analytics on the phone, asking
 * for the default instance at each call and keeping no state here.
 */
import {
  getAnalytics,
  getAppInstanceId as readAppInstanceId,
  logEvent as sendEvent,
  setUserId as sendUserId,
  setUserProperty as sendUserProperty,
} from '@react-native-firebase/analytics';

export function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  return sendEvent(getAnalytics(), name, params);
}

/**
 * Null takes the id away again.
 */
export function setUserId(uid: string | null): Promise<void> {
  return sendUserId(getAnalytics(), uid);
}

export function setUserProperty(name: string, value: string): Promise<void> {
  return sendUserProperty(getAnalytics(), name, value);
}

export function getAppInstanceId(): Promise<string | null> {
  return readAppInstanceId(getAnalytics());
}
