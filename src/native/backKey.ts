import { BackHandler } from 'react-native';

/** Handlers are asked newest first until one answers true. Returns the way to stop listening. */
export function addBackKeyListener(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const leaveApp = () => BackHandler.exitApp();
