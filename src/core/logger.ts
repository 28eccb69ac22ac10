import * as crashlytics from '../native/crashlytics';
import * as sentry from '../native/sentry';
import { reportDroppedRecords } from './records';

let hasReportedOutage = false;

/** Diagnostics never stop the work they tell of, even when a service that takes them is out of order. */
function attempt(send: () => void) {
  try {
    send();
  } catch (error) {
    if (!hasReportedOutage) console.warn(error);
    hasReportedOutage = true;
  }
}

/** Writes diagnostics. It masks nothing: personal data has to go through `mask` first. */
export const logger = {
  log(message: string) {
    attempt(() => crashlytics.log(message));
    attempt(() => sentry.addBreadcrumb({ message, level: 'log', type: 'debug' }));
  },

  warn(message: string) {
    attempt(() => crashlytics.log(message));
    attempt(() => sentry.addBreadcrumb({ message, level: 'warning', type: 'debug' }));
  },

  /** `tag` names the component or step that failed. */
  error(error: unknown, tag?: string) {
    const failure = error instanceof Error ? error : new Error(String(error));
    attempt(() => crashlytics.recordError(failure, tag));
    attempt(() => sentry.captureException(error));
    console.error(error);
  },
};

reportDroppedRecords((error) => logger.error(error));
