import { captureException } from '../../native/sentry';
import { tryPinWidget } from '../../native/widgetPinner';
import { logWidgetPinCompleted, logWidgetPinStarted } from '../../telemetry/events/app';

/** The launcher takes a moment to show its question, and a second tap until then would ask again. */
const QUESTION_APPEARS_WITHIN_MS = 1000;
let askedAt = Number.NEGATIVE_INFINITY;

/** Asks the launcher to place the widget. Offer it only where `isPinWidgetSupported` says so. */
export function showPinWidgetPrompt(source: 'profile_menu' | 'onboarding', onPinned?: () => void) {
  if (performance.now() - askedAt < QUESTION_APPEARS_WITHIN_MS) return;
  askedAt = performance.now();
  logWidgetPinStarted(source);
  tryPinWidget(
    () => {
      logWidgetPinCompleted(source, true);
      onPinned?.();
    },
    (error) => {
      logWidgetPinCompleted(source, false);
      captureException(error);
    },
  );
}
