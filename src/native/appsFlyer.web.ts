/*
 * Records AppsFlyer calls by name and arguments; `start` and `logEvent` return the recording's
 * promise, the sharing filter returns nothing to wait for.
 */
import { record } from './browser/sentRecord';

export function setSharingFilterForPartners(partners: string[]) {
  record('appsFlyer', 'setSharingFilterForPartners', [partners]);
}

export function start(options: { devKey: string }): Promise<void> {
  return record('appsFlyer', 'start', [options]);
}

export function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  return record('appsFlyer', 'logEvent', [name, params]);
}
