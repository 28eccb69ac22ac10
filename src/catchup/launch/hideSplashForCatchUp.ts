import { logger } from '../../core/logger';
import { endTrace, endTraceOnFlag } from '../../core/traces';
import { hideSplash } from '../../native/splash';

/** Ends a start that the app left to the cards. Calls after the first change nothing. */
export function hideSplashForCatchUp() {
  hideSplash().catch(logger.error);
  endTrace('app_startup');
  endTraceOnFlag('app_startup_', 1);
}
