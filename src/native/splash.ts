import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the splash screen until `hideSplash`. */
export const holdSplash = () => preventAutoHideAsync();

/** May be called again when the splash screen is gone. */
export const hideSplash = () => hideAsync();
