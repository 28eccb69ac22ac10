/*
 * Hands each analytics call, with its name and arguments, to `record` under "amplitude" instead of
 * using the client. Only the two getters answer by themselves, with fixed values.
 */
import { record } from './browser/sentRecord';

export interface UserPropertyChange {
  set?: Record<string, unknown>;
  add?: Record<string, number>;
}

/**
 * Taken once as the module loads, so the session stays the same until the page is loaded anew.
 */
const sessionId = Date.now();

export function init(apiKey: string): Promise<void> {
  return record('amplitude', 'init', [apiKey]);
}

export function setServerUrl(url: string): Promise<void> {
  return record('amplitude', 'setServerUrl', [url]);
}

export function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  return record('amplitude', 'logEvent', [name, params]);
}

export function identify(change: UserPropertyChange): Promise<void> {
  return record('amplitude', 'identify', [change]);
}

export function setUserId(uid: string | null) {
  record('amplitude', 'setUserId', [uid]);
}

export function getSessionId(): number | undefined {
  return sessionId;
}

export function getDeviceId(): string | undefined {
  return 'browser';
}
