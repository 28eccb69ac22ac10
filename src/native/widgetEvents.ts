import { DeviceEventEmitter } from 'react-native';

/** Calls back whenever a tap on the home-screen widget brings the app to the front. */
export function onOpenedFromWidget(listener: (link?: string) => void): () => void {
  const subscription = DeviceEventEmitter.addListener('opened-from-widget', (event?: { url?: string }) =>
    listener(event?.url),
  );
  return () => subscription.remove();
}
