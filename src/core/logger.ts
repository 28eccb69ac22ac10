import * as crashlytics from '../native/crashlytics';
import * as sentry from '../native/sentry';

/** Writes diagnostics. It masks nothing: personal data has to go through `mask` first. */
export const logger = {
  log(message: string) {
    crashlytics.log(message);
    sentry.addBreadcrumb({ message, level: 'log', type: 'debug' });
  },

  warn(message: string) {
    crashlytics.log(message);
    sentry.addBreadcrumb({ message, level: 'warning', type: 'debug' });
  },

  /** `tag` names the component or step that failed. */
  error(error: unknown, tag?: string) {
    crashlytics.recordError(error instanceof Error ? error : new Error(String(error)), tag);
    sentry.captureException(error);
    console.error(error);
  },
};
