/*
 * Records the user id, or null, instead of calling a native module.
 */
import { record } from './browser/sentRecord';

export function setUserId(uid: string | null) {
  record('analyticsModule', 'setUserId', [uid]);
}
