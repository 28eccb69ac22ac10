import { isRefusal } from '../core/ensureDone';
import { ServerRefusal } from '../core/serverFunction';
import { t } from '../i18n/t';

/** What to tell of a failed call: the server's own words, or, when it was out of reach, to look at the connection. */
export function getFailureMessage(error: unknown): string {
  if (error instanceof ServerRefusal) return error.text ?? t('connectivity');
  return t(isRefusal(error) ? 'something_went_wrong' : 'connectivity');
}
