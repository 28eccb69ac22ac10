import { captureException } from '../../native/sentry';
import { tryPinWidget } from '../../native/widgetPinner';
import { logWidgetPinCompleted, logWidgetPinStarted } from '../../telemetry/events/app';

/** Asks the launcher to place the widget. Offer it only where `isPinWidgetSupported` says so. */
export function showPinWidgetPrompt(source: 'profile_menu' | 'onboarding', onPinned?: () => void) {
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
