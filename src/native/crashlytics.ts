/*
 * Passes log lines and errors on to Firebase Crashlytics, fetching its instance at each call.
 */
import {
  getCrashlytics,
  log as logLine,
  recordError as reportError,
} from '@react-native-firebase/crashlytics';

export function log(message: string) {
  logLine(getCrashlytics(), message);
}

export function recordError(error: Error, name?: string) {
  reportError(getCrashlytics(), error, name);
}
