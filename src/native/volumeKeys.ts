/*
 * Switches the native capture of the volume keys and passes on what they do as device events. The
 * two parts are separate: listening does not switch the capture on, and ending the subscription
 * does not switch it off.
 */
import { DeviceEventEmitter } from 'react-native';
import type { VolumeKeyHandlers } from './deviceTypes';
import { ownModule } from './ownModule';

export type { VolumeKeyHandlers } from './deviceTypes';

/** While on, the volume keys reach the app and leave the volume alone. */
export function captureVolumeKeys(on: boolean) {
  // Does nothing in a build without the module.
  ownModule<{ setCaptureEnabled(on: boolean): void }>('VolumeKeys')?.setCaptureEnabled?.(on);
}

export function onVolumeKeys(handlers: VolumeKeyHandlers): () => void {
  const subscriptions = [
    DeviceEventEmitter.addListener('volume-key-press', handlers.onPress),
    DeviceEventEmitter.addListener('volume-key-long-press-start', handlers.onLongPressStart),
    DeviceEventEmitter.addListener('volume-key-long-press-end', handlers.onLongPressEnd),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
