import { record } from './sentRecord';

export function setUserId(uid: string | null) {
  record('analyticsModule', 'setUserId', [uid]);
}
