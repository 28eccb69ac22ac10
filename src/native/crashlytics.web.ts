/*
 * Keeps log lines and errors in the page's own record, without an absent name.
 */
import { record } from './browser/sentRecord';

export function log(message: string) {
  record('crashlytics', 'log', [message]);
}

export function recordError(error: Error, name?: string) {
  record('crashlytics', 'recordError', name === undefined ? [error] : [error, name]);
}
