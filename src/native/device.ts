/*
 * Tells the app's version and the phone's make from Expo's constants. Texts that Expo does not
 * know become empty, while a missing API level stays null.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { manufacturer, modelName, platformApiLevel, osVersion as systemVersion } from 'expo-device';

export const versionName = nativeApplicationVersion ?? '';
export const buildNumber = nativeBuildVersion ?? '';
export const osVersion = systemVersion ?? '';

export const getMaker = () => manufacturer ?? '';
export const getModel = () => modelName ?? '';
/** The Android API level, or null where there is none. */
export const getApiLevel = (): number | null => platformApiLevel;
