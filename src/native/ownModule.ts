import { requireOptionalNativeModule } from 'expo';
import { NativeModules } from 'react-native';

/**
 * One of the phone app's own native modules, or null in a build without it, so that the app also
 * runs in a plain build.
 */
export function ownModule<Operations extends object>(name: string): Partial<Operations> | null {
  const module: Partial<Operations> | undefined = NativeModules[name];
  return module ?? requireOptionalNativeModule<Partial<Operations>>(name);
}
