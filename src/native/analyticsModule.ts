/*
 * Passes the user id to the native module, and does nothing where that is absent.
 */
import { NativeModules } from 'react-native';

export function setUserId(uid: string | null) {
  NativeModules.AnalyticsModule?.setUserId(uid);
}
