/*
 * Forwards calls to the AppsFlyer SDK; `start` and `logEvent` wait for its promises and drop what
 * they resolve to.
 */
import appsFlyer from 'react-native-appsflyer';

export function setSharingFilterForPartners(partners: string[]) {
  appsFlyer.setSharingFilterForPartners(partners);
}

export async function start(options: { devKey: string }): Promise<void> {
  await appsFlyer.initSdk(options);
}

export async function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  await appsFlyer.logEvent(name, params);
}
