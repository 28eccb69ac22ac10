import Constants from 'expo-constants';
import { phone } from './browser/phone';

export const versionName = Constants.expoConfig?.version ?? '';
// Only phone builds are counted.
export const buildNumber = '1';
export const { osVersion } = phone;

export const getMaker = () => phone.maker;
export const getModel = () => phone.model;
/** The Android API level, or null where there is none. */
export const getApiLevel = (): number | null => phone.apiLevel;
