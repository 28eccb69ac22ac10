/*
 * Takes the place of Firebase Analytics in the browser: events and user details go to `record`
 * with the function's name and its arguments in order.
 */
import { record } from './browser/sentRecord';

export function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  return record('googleAnalytics', 'logEvent', [name, params]);
}

export function setUserId(uid: string | null): Promise<void> {
  return record('googleAnalytics', 'setUserId', [uid]);
}

export function setUserProperty(name: string, value: string): Promise<void> {
  return record('googleAnalytics', 'setUserProperty', [name, value]);
}

export async function getAppInstanceId(): Promise<string | null> {
  return 'browser';
}
