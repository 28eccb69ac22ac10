import { phone } from './browser/phone';
import { notePhoneAction } from './browser/phoneActions';

/** Whether the launcher places a widget when an app asks for it. */
export const isPinWidgetSupported = async () => phone.canPinWidget;

export function tryPinWidget(onSuccess: () => void, onError: (error: unknown) => void) {
  notePhoneAction('tryPinWidget');
  if (phone.pinsWidget) onSuccess();
  else onError(new Error('The launcher did not place the widget.'));
}
