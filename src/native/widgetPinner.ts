/*
 * Asks the native module to place the home-screen widget. A build without the module counts as
 * unsupported, and a request there ends in onError instead of throwing.
 */
import { ownModule } from './ownModule';

interface WidgetPinner {
  isPinWidgetSupported(): Promise<boolean>;
  tryPinWidget(onSuccess: () => void, onError: (error: unknown) => void): void;
}

/**
 * Looked up at each call, not once at import.
 */
const module = () => ownModule<WidgetPinner>('WidgetPinner');

/** Whether the launcher places a widget when an app asks for it. */
export const isPinWidgetSupported = async () => (await module()?.isPinWidgetSupported?.()) ?? false;

export function tryPinWidget(onSuccess: () => void, onError: (error: unknown) => void) {
  const pinner = module();
  if (pinner?.tryPinWidget) pinner.tryPinWidget(onSuccess, onError);
  else onError(new Error('This build has no widget to place.'));
}
